import type { LayerId } from "../../core/events/EventData.ts";
import type { LayerFormData, LayerImport } from "../../core/layers/actions.ts";
import type { ModelClient } from "../models/ModelClient.ts";

/** The server's operations on layers. */
export class LayersApi {
  constructor(private readonly api: ModelClient) {}

  getLayers() {
    return this.api.ask("get-user-layers");
  }

  getLayer(id: string) {
    return this.api.ask("get-layer", { id });
  }

  createToken(id: LayerId, { forceNew = false }: { forceNew?: boolean | undefined } = {}) {
    return this.api.ask("do-obtain-layer-private-token", { id, forceNew });
  }

  create(values: LayerFormData) {
    return this.api.ask("do-create-layer", values);
  }

  update(
    id: LayerId,
    {
      values,
      applyNotificationsToEvents,
    }: { values: LayerFormData; applyNotificationsToEvents?: boolean | undefined },
  ) {
    return this.api.ask("do-update-layer", { ...values, id, applyNotificationsToEvents });
  }

  delete(id: LayerId, recipientLayerId?: LayerId) {
    return this.api.ask("do-delete-layer", { id, recipientLayerId });
  }

  toggle(id: LayerId, on: boolean) {
    return this.api.ask("do-toggle-layer", { id, on });
  }

  /** Public layers need no token. */
  share(id: LayerId, privateToken?: string) {
    return this.api.ask("do-share-layer", { id, private_token: privateToken });
  }

  createFeed(url: string) {
    return this.api.ask("do-create-ics-feed", { url });
  }

  updateFeed(id: LayerId) {
    return this.api.ask("do-force-feed-update", { id });
  }

  import({ ics, url = "", layer }: LayerImport) {
    const form = new FormData();
    const [file] = ics ?? [];
    if (file) {
      form.append("ics", file);
    } else {
      form.append("url", url);
    }
    form.append("layer", JSON.stringify(layer));
    return this.api.ask("do-import-ics", form);
  }
}
