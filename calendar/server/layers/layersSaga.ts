import { put } from "redux-saga/effects";
import { eventActions } from "../../core/events/actions.ts";
import { type LayerData, type LayerFormData, layersActions } from "../../core/layers/actions.ts";
import { getLayer, getLayersById, getToggledLayerIds } from "../../core/layers/selectors.ts";
import {
  showErrorNotification,
  showSuccessNotification,
} from "../../core/notifications/notifications.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { takeInvitation } from "../events/takeInvitation.ts";
import { makeAttempt } from "../saga/attempt.ts";
import { Creations } from "../saga/Creations.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { every, latest, sagaGroup } from "../saga/sagaGroup.ts";
import { showFailure } from "../saga/showFailure.ts";
import { Turns } from "../saga/Turns.ts";
import { LayersApi } from "./LayersApi.ts";

const attempt = makeAttempt("layers");

const tell = (message: string) => put(showSuccessNotification({ message }));

/** Opens a list of the side column, so that the new layer is seen. */
const expand = (list: "isCalendarsListExpanded" | "isSubscriptionsListExpanded") =>
  put(settingsActions.updateSettings({ values: { [list]: true } }));

/** The grids add the length of new events to their start. */
const toLayerData = ({
  defaultEventsDurationMinutes: minutes,
  ...values
}: LayerFormData): LayerData =>
  minutes === undefined
    ? values
    : { ...values, defaultEventsDurationMinutes: Number(minutes) || null };

export const layersSaga = sagaGroup("layers", (client) => {
  const api = new LayersApi(client);
  const switches = new Turns();
  const creations = new Creations<object, ReturnType<typeof getLayersById>, LayerData>();

  function* getLayers(): Saga {
    yield put(layersActions.getLayersSuccess(yield* call(() => api.getLayers())));
  }

  /** Only the answer may be lost, and the work done: the list tells. */
  function* getLayersAgain(): Saga {
    const known = yield* select(getLayersById);
    yield* getLayers();
    for (const id of yield* select(getToggledLayerIds)) {
      if (!known.has(String(id))) {
        yield put(eventActions.getEventsForLayer(id));
      }
    }
  }

  /** A new layer that bears the name is the one that was to be made. */
  const make = (values: object, name: LayerData["name"], send: () => Promise<LayerData>) =>
    creations.make({
      values,
      getBefore: getLayersById,
      send: () => call(send),
      *find(tries) {
        yield* getLayersAgain();
        // Some may have been answered while the list was on its way.
        const others = new Set(tries.others.map(({ id }) => String(id)));
        const layers = yield* select(getLayersById);
        return layers
          .find((layer, id) => layer.name === name && !tries.before.has(id) && !others.has(id))
          ?.toObject();
      },
    });

  /** For what adds a layer: after a failure the user sees whether it is there before he tries again. */
  const adding = <Addition>(add: (addition: Addition) => Saga) => {
    const shown = showFailure(add);
    return function* addOrLook(addition: Addition): Saga {
      try {
        yield* shown(addition);
      } catch (failure) {
        yield* attempt("getLayersAgain", getLayersAgain);
        throw failure;
      }
    };
  };

  function* createToken({ id, forceNew }: ReturnType<typeof layersActions.createToken>): Saga {
    const { token } = yield* call(() => api.createToken(id, { forceNew }));
    yield put(layersActions.updateLayerSuccess(id, { token }));
    if (forceNew) {
      yield tell(Localizer.get("notifications", "secretUrlReset"));
    }
  }
  const resetToken = showFailure(createToken);

  return {
    getLayersNetwork: every(layersActions.getLayersNetwork, getLayers),

    /** The panel shows one layer: the answer for the one before must not fill it. */
    getLayerNetwork: latest(layersActions.getLayerNetwork, function* ({ payload: { id } }) {
      try {
        const layer = yield* call(() => api.getLayer(id));
        yield put(layersActions.getLayerSuccess(layer));
        if (layer.id && layer.isOwner && !layer.token) {
          yield put(layersActions.createToken({ id: layer.id }));
        }
      } catch (error) {
        yield put(layersActions.getLayerFailure(error));
        throw error;
      }
    }),

    createLayer: every(
      layersActions.createLayer,
      adding(function* ({ values, resolveForm }) {
        const { id } = yield* make(values, values.name, async () => {
          const { layerId } = await api.create(values);
          return { id: layerId };
        });
        yield put(layersActions.createLayerSuccess({ ...toLayerData(values), id }));
        yield tell(Localizer.get("notifications", "layerCreated"));
        yield expand("isCalendarsListExpanded");
        resolveForm?.();
      }),
    ),

    updateLayer: every(
      layersActions.updateLayer,
      showFailure(function* ({ id, values, applyNotificationsToEvents, resolveForm }) {
        yield* call(() => api.update(id, { values, applyNotificationsToEvents }));
        yield put(layersActions.updateLayerSuccess(id, toLayerData(values)));
        yield tell(Localizer.get("notifications", "changesSaved"));
        resolveForm?.();
      }),
    ),

    deleteLayer: every(
      layersActions.deleteLayer,
      showFailure(function* ({ id, recipientLayerId, resolveForm }) {
        try {
          yield* call(() => api.delete(id, recipientLayerId));
        } catch (error) {
          yield* attempt("getLayersAgain", getLayersAgain);
          // What is gone already needs no second deletion.
          if (yield* select(getLayer, id)) {
            yield put(layersActions.deleteLayerFailure(id, recipientLayerId));
            throw error;
          }
        }
        yield put(layersActions.deleteLayerSuccess(id, recipientLayerId));
        yield tell(Localizer.get("notifications", "layerDeleted"));
        resolveForm?.();
      }),
    ),

    toggleLayer: every(
      layersActions.toggleLayer,
      showFailure(function* ({ id, checked }) {
        yield* switches.take(String(id), function* () {
          yield* call(() => api.toggle(id, checked));
          yield put(layersActions.toggleLayerSuccess(id, checked));
        });
        if (checked) {
          yield put(eventActions.getEventsForLayer(id));
        }
      }),
    ),

    shareLayer: every(
      layersActions.shareLayer,
      adding(function* ({ id, name, privateToken }) {
        const layer = yield* call(() => api.share(id, privateToken));
        yield put(layersActions.shareLayerSuccess(layer));
        yield put(eventActions.getEventsForLayer(layer.id ?? id));
        yield tell(Localizer.get("notifications", "layerAdded", { layerName: name }));
        yield expand("isCalendarsListExpanded");
      }),
    ),

    createFeed: every(
      layersActions.createFeed,
      adding(function* ({ url, name = "" }) {
        yield put(layersActions.createFeedSuccess(yield* call(() => api.createFeed(url))));
        yield tell(Localizer.get("notifications", "layerAdded", { layerName: name }));
        yield expand("isSubscriptionsListExpanded");
      }),
    ),

    updateFeed: every(
      layersActions.updateFeed,
      showFailure(function* ({ id }) {
        yield* call(() => api.updateFeed(id));
        yield tell(Localizer.get("notifications", "eventsWillBeLoaded"));
      }),
    ),

    importLayer: every(
      layersActions.importLayer,
      adding(function* ({ values, resolveForm }) {
        const layer = yield* make(values, values.layer.name, () => api.import(values));
        yield put(layersActions.importLayerSuccess(layer));
        // The server reads a feed by itself, later.
        const isFeed = layer.type === "feed";
        if (!isFeed && layer.id) {
          yield put(eventActions.getEventsForLayer(layer.id));
        }
        yield tell(Localizer.get("notifications", "eventsWillBeLoaded"));
        yield expand(isFeed ? "isSubscriptionsListExpanded" : "isCalendarsListExpanded");
        resolveForm?.();
      }),
    ),

    /** Nobody has asked for the first token of a layer: only a refused reset is worth a word. */
    createToken: every(layersActions.createToken, (action) =>
      action.forceNew ? resetToken(action) : createToken(action),
    ),

    handleLayerInvitation: every(layersActions.handleLayerInvitation, function* () {
      const answer = takeInvitation("layer_invitation");
      if (answer?.error) {
        yield put(showErrorNotification({ error: answer.error }));
      } else if (answer) {
        yield tell(Localizer.find("notifications", `decision_${answer.decision}`));
        yield expand("isCalendarsListExpanded");
      }
    }),
  };
});
