/*
 * Ties the address feature together as a viewer plugin. While the body is processed, the addresses
 * are found and registered as widgets; afterwards the map is asked about them, so the storage must
 * be filled by then. Everything is kept in one Storage, which the widgets reach through the
 * context.
 */
import type { PluginsEngine } from "../../PluginsEngine.ts";
import { ContentType, type ViewerPlugin } from "../../plugin.ts";
import type { WidgetsEngine } from "../../WidgetsEngine.ts";
import { AddressWidget } from "./AddressWidget.tsx";
import { addressTransformer } from "./addressTransformer.ts";
import { withFactsStorageContext } from "./contexts.tsx";
import { type FactsStorageParams, Storage } from "./Storage.ts";

interface FactsParams extends FactsStorageParams {
  /** Facts of which the mail service is less sure stay unused. */
  minWeight?: number;
}

/** Makes the postal addresses of a message open on the map. */
export class Facts implements ViewerPlugin {
  readonly name = "Facts";
  readonly storage: Storage;
  readonly minWeight: number;
  readonly Widget: NonNullable<ViewerPlugin["Widget"]>;
  readonly contentType = ContentType.text;

  constructor(params: FactsParams) {
    this.storage = new Storage(params);
    // A minimum of 0 counts as not given.
    this.minWeight = params.minWeight || 40;
    this.Widget = withFactsStorageContext(this.storage, AddressWidget);
  }

  readonly processBodyAsDOMTreeSync = (body: Node, widgetsEngine: WidgetsEngine): Node => {
    addressTransformer(body, this, widgetsEngine);
    // The same node, changed in place.
    return body;
  };

  onMessageBodyProcessed(engine: PluginsEngine): void {
    // Not waited for: the message shows with plain text until the answer comes.
    this.storage.loadAddressesInfo(engine);
  }

  getContent(widgetId: string): string | undefined {
    return this.storage.getWidgetText(widgetId);
  }

  setContent(widgetId: string, content: string): void {
    this.storage.setWidgetText(widgetId, content);
  }
}
