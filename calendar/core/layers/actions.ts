import type { FormCallbacks } from "../events/actions.ts";
import type { LayerId } from "../events/EventData.ts";
import { actions, emptyPayload, none, offline, payload } from "../store/actions.ts";
import type { LayerFields } from "./LayerRecord.ts";

export type LayerData = Partial<LayerFields>;

/** What a form sends of a layer: it holds the length of new events as text. */
export type LayerFormData = Omit<LayerData, "defaultEventsDurationMinutes"> & {
  defaultEventsDurationMinutes?: number | string | null;
};

/** Events of another program: files, of which the first is read, or an address. */
export interface LayerImport {
  ics?: readonly File[] | null;
  url?: string;
  /** The layer that takes them; `reference` is its id, or "new" or "feed". */
  layer: { reference: LayerId } & LayerData;
}

const variants = actions("Layers", {
  getLayersNetwork: emptyPayload,
  getLayerNetwork: payload<{ id: string }>(),
});

export const layersActions = {
  ...variants,
  ...actions("Layers", {
    getLayers: () => offline(variants.getLayersNetwork()),
    getLayersSuccess: (reply: {
      layers: readonly LayerData[];
      lastUpdateTs?: number | undefined;
    }) => reply,
    getLayer: (id: string) => ({
      payload: { id },
      ...offline(variants.getLayerNetwork({ id })),
    }),
    getLayerSuccess: (layer: LayerData) => ({ layer }),
    getLayerFailure: (error: unknown) => ({ error }),

    createLayer: (creation: FormCallbacks & { values: LayerFormData }) => creation,
    createLayerSuccess: (values: LayerData) => ({ values }),
    updateLayer: (
      edit: FormCallbacks & {
        id: LayerId;
        /** The layer's present events take its notifications, too. */
        applyNotificationsToEvents?: boolean | undefined;
        values: LayerFormData;
      },
    ) => edit,
    updateLayerSuccess: (id: LayerId, values: LayerData) => ({ id, values }),
    /** Without a recipient the events go with the layer. */
    deleteLayer: (
      deletion: FormCallbacks & { id: LayerId; recipientLayerId?: LayerId | undefined },
    ) => deletion,
    deleteLayerSuccess: (id: LayerId, recipientLayerId?: LayerId) => ({ id, recipientLayerId }),
    deleteLayerFailure: (id: LayerId, recipientLayerId?: LayerId) => ({ id, recipientLayerId }),
    /** Whether the grids show its events. */
    toggleLayer: (id: LayerId, checked: boolean) => ({ id, checked }),
    toggleLayerSuccess: (id: LayerId, checked: boolean) => ({ id, checked }),

    /** Subscribes to another user's layer by its private link. */
    shareLayer: (share: { id: LayerId; name: string; privateToken?: string | undefined }) => share,
    shareLayerSuccess: (layer: LayerData) => ({ layer }),
    createFeed: (feed: { url: string; name?: string | undefined }) => feed,
    createFeedSuccess: (layer: LayerData) => ({ layer }),
    updateFeed: (id: LayerId) => ({ id }),
    importLayer: (layerImport: FormCallbacks & { values: LayerImport }) => layerImport,
    importLayerSuccess: (layer: LayerData) => ({ layer }),
    /** With `forceNew` the present token opens nothing any more. */
    createToken: (request: { id: LayerId; forceNew?: boolean | undefined }) => request,
    resetLayer: none,
    handleLayerInvitation: none,
  }),
};
