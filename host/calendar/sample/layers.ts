/*
 * Builds the layers with which the sample calendar begins, and one more that can be added by its
 * token. All of them come from `makeLayer`, whose defaults describe a layer of the owner's own
 * that takes new events and makes her busy. `makeShared` and `makeFeed` turn these defaults round
 * for layers that she can only look at.
 */
import type { LayerFields } from "../../../calendar/core/layers/LayerRecord.ts";
import { LAYER_COLORS } from "../../../calendar/core/runtime/constants.ts";
import { findPerson, jonas } from "./people.ts";

/**
 * Seeds of events name their layers by these ids in `layerIds`, so each must be different and
 * match a layer that `makeLayers` builds.
 */
export const OWN = 101;
export const FAMILY = 102;
export const RUNNING = 103;
export const COLLEAGUE = 104;
export const CONCERTS = 105;

export interface KeptLayer extends LayerFields {
  id: number;
}

type Needed = Pick<KeptLayer, "id" | "name">;

/**
 * What is given wins, as it is spread last. A field given as undefined wins too and erases its
 * default, so leave out what should stay.
 */
export const makeLayer = (fields: Needed & Partial<KeptLayer>): KeptLayer => ({
  type: "user",
  color: LAYER_COLORS[0],
  affectAvailability: true,
  canAddEvent: true,
  owner: null,
  isOwner: true,
  isEventsClosedByDefault: false,
  isDefault: false,
  isToggledOn: true,
  notifications: [{ channel: "email", offset: "-15m" }],
  participants: [],
  participantsCount: 0,
  notifyAboutEventChanges: true,
  token: null,
  feedUrl: null,
  feedLastUpdate: null,
  perm: null,
  defaultEventsDurationMinutes: 60,
  ...fields,
});

/** A colleague's, as she lets others see it. */
const makeShared = (id: number, owner: string, color: string): KeptLayer => {
  // For a login that belongs to nobody the layer is still made: the login serves as the name, and
  // the address is empty.
  const { login = owner, name = owner, email = "" } = findPerson(owner) ?? {};
  return makeLayer({
    id,
    name,
    color,
    isOwner: false,
    owner: { login, name, email },
    perm: "view",
    canAddEvent: false,
    affectAvailability: false,
    notifications: [],
  });
};

/**
 * Without an `owner` among the fields a feed keeps `isOwner` true and the owner null: it is hers,
 * though nothing can be added to it. Callers can override what a feed sets here, such as the
 * color.
 */
export const makeFeed = (fields: Needed & Partial<KeptLayer>): KeptLayer =>
  makeLayer({
    type: "feed",
    color: LAYER_COLORS[8],
    canAddEvent: false,
    affectAvailability: false,
    notifications: [],
    ...fields,
  });

/** `now` in milliseconds. */
export const makeLayers = (now: number): KeptLayer[] => [
  makeLayer({
    id: OWN,
    name: "Nora Lind",
    color: LAYER_COLORS[0],
    isDefault: true,
    token: "sample-token-101",
  }),
  makeLayer({
    id: FAMILY,
    name: "Family",
    color: LAYER_COLORS[2],
    participants: [{ email: jonas.email, name: jonas.name, permission: "edit" }],
    participantsCount: 1,
    notifications: [{ channel: "display", offset: "-60m" }],
  }),
  makeLayer({
    id: RUNNING,
    name: "Running plan",
    color: LAYER_COLORS[1],
    isToggledOn: false,
    affectAvailability: false,
    notifications: [],
    token: "sample-token-103",
  }),
  makeShared(COLLEAGUE, "amira.nasser", LAYER_COLORS[4]),
  makeFeed({
    id: CONCERTS,
    name: "Concerts at the Boathouse",
    feedUrl: "https://boathouse.example/concerts.ics",
    feedLastUpdate: now,
  }),
];

/** Layers of others that a link can add, by the token that opens them. */
export const offeredLayers: Readonly<Record<string, KeptLayer>> = {
  "sample-token-201": makeShared(201, "theo.lang", LAYER_COLORS[5]),
};
