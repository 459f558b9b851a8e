import type { LayerFields } from "../../../calendar/core/layers/LayerRecord.ts";
import { LAYER_COLORS } from "../../../calendar/core/runtime/constants.ts";
import { jonas } from "./people.ts";

export const OWN = 101;
export const FAMILY = 102;
export const RUNNING = 103;
export const COLLEAGUE = 104;
export const CONCERTS = 105;

export interface KeptLayer extends LayerFields {
  id: number;
}

const defaults: Omit<KeptLayer, "id" | "name" | "color"> = {
  type: "user",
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
};

/** `now` in milliseconds. */
export const makeLayers = (now: number): KeptLayer[] => [
  {
    ...defaults,
    id: OWN,
    name: "Nora Lind",
    color: LAYER_COLORS[0],
    isDefault: true,
    token: "sample-token-101",
  },
  {
    ...defaults,
    id: FAMILY,
    name: "Family",
    color: LAYER_COLORS[2],
    participants: [{ email: jonas.email, name: jonas.name, permission: "edit" }],
    participantsCount: 1,
    notifications: [{ channel: "display", offset: "-1h" }],
  },
  {
    ...defaults,
    id: RUNNING,
    name: "Running plan",
    color: LAYER_COLORS[1],
    isToggledOn: false,
    affectAvailability: false,
    notifications: [],
    token: "sample-token-103",
  },
  {
    ...defaults,
    id: COLLEAGUE,
    name: "Amira Nasser",
    color: LAYER_COLORS[4],
    isOwner: false,
    owner: {
      login: "amira.nasser",
      name: "Amira Nasser",
      email: "amira.nasser@staff.example.com",
    },
    perm: "view",
    canAddEvent: false,
    affectAvailability: false,
    notifications: [],
  },
  {
    ...defaults,
    id: CONCERTS,
    type: "feed",
    name: "Concerts at the Boathouse",
    color: LAYER_COLORS[8],
    canAddEvent: false,
    affectAvailability: false,
    notifications: [],
    feedUrl: "https://boathouse.example/concerts.ics",
    feedLastUpdate: now,
  },
];
