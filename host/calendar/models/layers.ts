/*
 * Keeps the calendar's layers: makes, changes, shares and deletes them, and fills them with events
 * from feeds and imported files. Layers are looked up by findLayer, which refuses unknown ids, and
 * are then changed in place, so calendar.layers holds the current state. Events refer to layers by
 * id in layerIds, so deleting or sharing a layer rewrites the events, too. Imports and
 * subscriptions both end in fill, which adds the events and marks the layer as changed.
 */
import type { LayerFormData } from "../../../calendar/core/layers/actions.ts";
import type {
  ImportTarget,
  LayerData,
  LayerModels,
} from "../../../calendar/server/models/layerModels.ts";
import { getPart } from "../sample/engagements.ts";
import { makeEvent } from "../sample/KeptEvent.ts";
import { type KeptLayer, makeFeed, makeLayer, offeredLayers } from "../sample/layers.ts";
import type { SampleCalendar } from "../sample/SampleCalendar.ts";
import { DAY, HOUR, startOfDay } from "../sample/time.ts";
import type { Handlers } from "./Handlers.ts";
import { Refusal } from "./Refusal.ts";
import { type ImportedEvent, readIcs } from "./readIcs.ts";

/** Others' layers can't be told from missing ones. */
function findLayer({ layers }: SampleCalendar, id: number | string): KeptLayer {
  // Ids come as numbers or as text, so both sides are compared as text.
  const layer = layers.find((each) => String(each.id) === String(id));
  if (!layer) {
    throw new Refusal({ name: "no-such-layer", status: 403 });
  }
  return layer;
}

/** There is always one default layer. */
function update(calendar: SampleCalendar, layer: KeptLayer, values: LayerFormData): void {
  // The id is taken out so that a form can't give the layer another one, and isDefault so that the
  // loop below alone decides on it. A duration of "30" becomes 30, an empty or zero one becomes
  // null, and a missing one leaves the kept value.
  const { id: _, isDefault, defaultEventsDurationMinutes: minutes, ...fields } = values;
  Object.assign(
    layer,
    fields,
    minutes === undefined ? {} : { defaultEventsDurationMinutes: Number(minutes) || null },
  );
  // Only a true value has an effect, by moving the mark from the former default layer to this one.
  // False is ignored, as it would leave the calendar without a default.
  if (isDefault) {
    for (const each of calendar.layers) {
      each.isDefault = each === layer;
    }
  }
}

function create(calendar: SampleCalendar, values: LayerFormData): KeptLayer {
  const layer = makeLayer({ id: calendar.makeId(), name: "" });
  // Has to be in the list before update runs: the loop there goes over calendar.layers, and a new
  // default layer outside of it would take the mark from the others without getting it.
  calendar.layers.push(layer);
  update(calendar, layer, values);
  return layer;
}

const makeToken = (calendar: SampleCalendar) => `sample-token-${calendar.makeId()}`;

/**
 * The id and layerIds come after the spread, so they win over anything read from the source.
 * Events of a feed have no organizer and leave the time available.
 */
function fill(calendar: SampleCalendar, layer: KeptLayer, events: ImportedEvent[]): void {
  for (const event of events) {
    const isFeed = layer.type === "feed";
    calendar.add(
      makeEvent({
        ...event,
        id: calendar.makeId(),
        layerIds: [layer.id],
        ...(isFeed ? { organizer: null, availability: "available" } : {}),
      }),
    );
  }
  calendar.touchLayer(layer);
}

/** What the played web has at every address. */
const readAddress = (calendar: SampleCalendar): ImportedEvent[] =>
  [1, 3, 8].map((day) => {
    // Counted from the start of the current day: the first event is tomorrow from 18:00 to 20:00,
    // the others follow in three and eight days.
    const start = startOfDay(calendar.clock.now) + day * DAY + 18 * HOUR;
    return { name: "Open evening", start, end: start + 2 * HOUR, isAllDay: false };
  });

/**
 * Both refusals come before the layer is made, so a bad address leaves nothing behind. The given
 * values may replace the host as the name, but not the id or the address, which are set after
 * them.
 */
function subscribe(calendar: SampleCalendar, url: string, { id: _, ...values }: LayerData = {}) {
  if (!URL.canParse(url)) {
    throw new Refusal({ name: "ics-feed-invalid-url" });
  }
  // Compares the exact text, so the same address with a slash added counts as another one.
  if (calendar.layers.some(({ feedUrl }) => feedUrl === url)) {
    throw new Refusal({ name: "ics-feed-already-subscribed-url" });
  }
  const layer = makeFeed({
    name: new URL(url).host,
    ...values,
    id: calendar.makeId(),
    feedUrl: url,
    feedLastUpdate: calendar.stamp(),
  });
  calendar.layers.push(layer);
  fill(calendar, layer, readAddress(calendar));
  return layer;
}

export const layerHandlers: Handlers<keyof LayerModels> = {
  "get-user-layers": (_, { calendar }) => ({
    layers: calendar.layers,
    lastUpdateTs: calendar.stamp(),
  }),

  "get-layer": ({ id }, { calendar }) => findLayer(calendar, id),

  "do-obtain-layer-private-token": ({ id, forceNew }, { calendar }) => {
    const layer = findLayer(calendar, id);
    // A token once given stays the same until forceNew replaces it.
    const token = (!forceNew && layer.token) || makeToken(calendar);
    layer.token = token;
    return { token };
  },

  "do-create-layer": (values, { calendar }) => ({ layerId: create(calendar, values).id }),

  "do-update-layer": ({ id, applyNotificationsToEvents, ...values }, { calendar }) => {
    const layer = findLayer(calendar, id);
    update(calendar, layer, values);
    // Runs after update, so the events get the notifications just saved. Each event gets its own
    // copy of the list, so that changing one doesn't change the others.
    if (applyNotificationsToEvents) {
      for (const event of calendar.events.filter(({ layerIds }) => layerIds.includes(layer.id))) {
        event.notifications = [...layer.notifications];
        calendar.touch(event);
      }
    }
    return {};
  },

  "do-delete-layer": ({ id, recipientLayerId }, { calendar }) => {
    const layer = findLayer(calendar, id);
    // Looked up before the layer is taken out, so an unknown recipient refuses the request while
    // nothing is deleted yet. The list holds one id or none.
    const recipient = recipientLayerId ? [findLayer(calendar, recipientLayerId).id] : [];
    calendar.layers.splice(calendar.layers.indexOf(layer), 1);
    // The default mark goes to the recipient, or else to the first layer left.
    const heir = calendar.layers.find(({ id }) => recipient.includes(id)) ?? calendar.layers[0];
    if (heir && layer.isDefault) {
      heir.isDefault = true;
    }
    for (const event of calendar.events.filter(({ layerIds }) => layerIds.includes(layer.id))) {
      // With layer 4 deleted, [4, 7] becomes [9, 7] if 9 is the recipient and [7] if there is
      // none. Events are never deleted here, even if they end up in no layer.
      event.layerIds = event.layerIds.flatMap((each) => (each === layer.id ? recipient : each));
      calendar.touch(event);
    }
    return {};
  },

  "do-toggle-layer": ({ id, on }, { calendar }) => {
    findLayer(calendar, id).isToggledOn = on;
    return {};
  },

  "do-share-layer": ({ id, private_token: token = "" }, { calendar }) => {
    const offered = offeredLayers[token];
    const isKnown = calendar.layers.some((layer) => layer.id === offered?.id);
    // The token has to belong to the layer asked for. If the layer is there already, nothing is
    // added and findLayer just returns it; with a wrong token for a layer not yet there, findLayer
    // refuses.
    if (offered && !isKnown && String(offered.id) === String(id)) {
      // A copy, so that later changes to the layer don't reach offeredLayers.
      calendar.layers.push({ ...offered });
      const { email = "" } = offered.owner ?? {};
      // The shared layer shows the events in which its owner has a part.
      for (const event of calendar.events.filter((each) => getPart(each, email) !== "no")) {
        event.layerIds = [...event.layerIds, offered.id];
      }
    }
    return findLayer(calendar, id);
  },

  "do-create-ics-feed": ({ url }, { calendar }) => subscribe(calendar, url),

  "do-force-feed-update": ({ id }, { calendar }) => {
    const layer = findLayer(calendar, id);
    // No events are read again; only the time of the update and the change mark are renewed.
    layer.feedLastUpdate = calendar.stamp();
    calendar.touchLayer(layer);
    return {};
  },

  "do-import-ics": async (form, { calendar }) => {
    const file = form.get("ics");
    const url = form.get("url");
    // The reference is "feed" for a subscription, "new" for a new layer, or else the id of an
    // existing one.
    const { reference, ...values } = JSON.parse(String(form.get("layer"))) as ImportTarget;
    if (reference === "feed") {
      return subscribe(calendar, String(url), values);
    }
    const events =
      file instanceof File
        ? readIcs(await file.text(), calendar.clock.fromClock)
        : readAddress(calendar);
    // Comes before create, so that a file without events doesn't leave an empty new layer.
    if (events.length === 0) {
      throw new Refusal({ name: "ics-parsing-error" });
    }
    const layer = reference === "new" ? create(calendar, values) : findLayer(calendar, reference);
    fill(calendar, layer, events);
    return layer;
  },
};
