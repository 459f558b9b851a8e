import type { LayerId } from "../../core/events/EventData.ts";
import type { LayerFormData } from "../../core/layers/actions.ts";
import type { LayerFields } from "../../core/layers/LayerRecord.ts";

export type LayerData = Partial<LayerFields>;

/** Where imported events go: into a new layer, a new subscription, or the layer of an id. */
export type ImportTarget = LayerData & { reference: "new" | "feed" | LayerId };

export interface LayerModels {
  "get-user-layers": { params: undefined; data: { layers: LayerData[]; lastUpdateTs: number } };
  "get-layer": { params: { id: string }; data: LayerData };
  "do-obtain-layer-private-token": {
    params: { id: LayerId; forceNew: boolean };
    data: { token: string };
  };
  "do-create-layer": { params: LayerFormData; data: { layerId: number } };
  "do-update-layer": {
    params: LayerFormData & { id: LayerId; applyNotificationsToEvents?: boolean };
    data: unknown;
  };
  "do-delete-layer": {
    /** The recipient gets the layer's events; without one they go. */
    params: { id: LayerId; recipientLayerId?: LayerId | null | undefined };
    data: unknown;
  };
  "do-toggle-layer": { params: { id: LayerId; on: boolean }; data: unknown };
  "do-share-layer": {
    params: { id: LayerId; private_token?: string | undefined };
    data: LayerData;
  };
  "do-create-ics-feed": { params: { url: string }; data: LayerData };
  "do-force-feed-update": { params: { id: LayerId }; data: unknown };
  /** Sent as a form with a file, or with the address of one. */
  "do-import-ics": { params: FormData; data: LayerData };
}
