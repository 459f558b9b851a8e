/*
 * Keeps what the plugin knows about the addresses of the current message and asks the map about
 * them. init has to come first, as it brings the facts and empties the maps; then setupAddress
 * records each place that was found, and loadAddressesInfo sends them all to the server in one go.
 * A widget id leads to an address id and that to the entry, so all pieces of an address share one
 * entry.
 */
import { createModelsApi } from "../../models/createModelsApi.ts";
import type { ModelsApi } from "../../models/ModelsApi.ts";
import { nextNumber } from "../../nextNumber.ts";
import type { PluginsEngine } from "../../PluginsEngine.ts";
import type { PluginData, PluginStorage } from "../../plugin.ts";
import type { MessageData } from "../../types.ts";
import { isDisplayableAddress } from "./isDisplayableAddress.ts";
import type { AddressEntry, AddressFact, FactWidget, MapsData } from "./types.ts";

const FactTypes = { address: "address" } as const;
const ModelNames = { mapData: "map-data" } as const;

export interface FactsStorageParams {
  openMap(query: string, mid: string, location: MapsData["addressLocation"]): void;
}

/** The addresses of one message, and what the mail server knows of them. */
export class Storage implements PluginStorage {
  mid = "0";
  facts: Partial<MessageData["facts"]> | undefined;
  /**
   * Entries by address id; widgetsMap leads there from a widget id. Both are filled together in
   * setupAddress and cleared together in init.
   */
  readonly addressMap = new Map<string, AddressEntry>();
  readonly widgetsMap = new Map<string, string>();
  readonly openMap: FactsStorageParams["openMap"];
  transport: ModelsApi | undefined;

  constructor({ openMap }: FactsStorageParams) {
    this.openMap = openMap;
  }

  init({ messageData, externals }: PluginData): void {
    this.mid = messageData.mid;
    this.facts = messageData.facts;
    this.addressMap.clear();
    this.widgetsMap.clear();
    if (externals.transportConfig) {
      this.transport = createModelsApi(externals.transportConfig);
    }
  }

  /**
   * An address that stands in two places gets two entries, so each place lights up by itself. The
   * pieces must come in reading order, since the last one carries the icon.
   */
  setupAddress(addressFact: AddressFact, widgets: readonly FactWidget[]): void {
    const addressId = `${FactTypes.address}${nextNumber()}`;
    this.addressMap.set(addressId, {
      addressFact,
      widgetIds: widgets.map(({ widgetId }) => widgetId),
      texts: new Map(widgets.map(({ widgetId, text }) => [widgetId, text])),
    });
    for (const { widgetId } of widgets) {
      this.widgetsMap.set(widgetId, addressId);
    }
  }

  getFactByWidgetId(widgetId: string): AddressEntry | undefined {
    // An unknown widget has no entry. The methods below then give undefined, false or an empty
    // list, or do nothing.
    return this.addressMap.get(this.widgetsMap.get(widgetId) ?? "");
  }

  getWidgetText(widgetId: string): string | undefined {
    return this.getFactByWidgetId(widgetId)?.texts.get(widgetId);
  }

  setWidgetText(widgetId: string, value: string): void {
    // Changes the text of this piece only; the request to the map stays that of the fact.
    this.getFactByWidgetId(widgetId)?.texts.set(widgetId, value);
  }

  isLastWidgetInGroup(widgetId: string): boolean {
    const widgetIds = this.getFactByWidgetId(widgetId)?.widgetIds ?? [];
    return widgetIds[widgetIds.length - 1] === widgetId;
  }

  /** What all pieces of the widget's address have to hear, so that they light up together. */
  getGroupState(widgetId: string, isHovered: boolean) {
    const widgetIds = this.getFactByWidgetId(widgetId)?.widgetIds ?? [];
    return widgetIds.map((id) => ({ widgetId: id, state: { isHovered } }));
  }

  /** Addresses that the map doesn't know stay plain text, as all do when it cannot be asked. */
  async loadAddressesInfo({ widgetsEngine }: PluginsEngine): Promise<void> {
    const { transport } = this;
    // Copied before the wait, because results are matched to entries by their index and init may
    // clear the map meanwhile.
    const entries = [...this.addressMap.values()];
    const models = entries.map(({ addressFact }) => ({
      name: ModelNames.mapData,
      params: { address: addressFact.geocoder_request },
    }));
    // Without a transport, or when the request fails, the list is empty and each entry goes on
    // without map data.
    const results = (await transport?.request(models).catch(() => undefined)) ?? [];

    const ready: string[] = [];
    entries.forEach((entry, index) => {
      const result = results[index];
      const mapsData = transport?.isModelResolved(result) ? result.data : undefined;
      if (isDisplayableAddress(entry.addressFact, mapsData)) {
        // Has to be set before the widgets become links, as a click without it does nothing.
        entry.mapsData = mapsData;
        ready.push(...entry.widgetIds);
      }
    });
    // All pieces change in one step. If no address qualifies, the widgets hear nothing.
    if (ready.length > 0) {
      const changes = ready.map((widgetId) => ({ widgetId, state: { isReady: true } }));
      widgetsEngine?.widgetsRoot.setWidgetsState(changes);
    }
  }

  handleAddressClick(widgetId: string): void {
    const address = this.getFactByWidgetId(widgetId);
    if (address?.mapsData) {
      const { addressFact, mapsData } = address;
      this.openMap(addressFact.geocoder_request, this.mid, mapsData.addressLocation);
    }
  }
}
