import { Record as ImmutableRecord } from "immutable";
import type { EventNotification, LayerId } from "../events/EventData.ts";

/** Somebody with whom a layer is shared. */
export interface LayerParticipant {
  email: string;
  name?: string;
  login?: string;
  permission: "list" | "view" | "create" | "edit";
}

export interface LayerFields {
  /** A calendar of the service, or a subscription to one elsewhere. */
  type: "user" | "feed" | null;
  affectAvailability: boolean;
  canAddEvent: boolean;
  color: string;
  id: LayerId | null;
  name: string | null;
  /** Of a layer that isn't the user's. */
  owner: { login: string; name?: string; email?: string } | null;
  isOwner: boolean;
  isEventsClosedByDefault: boolean;
  isDefault: boolean;
  isToggledOn: boolean;
  /** What the layer's new events get. */
  notifications: readonly EventNotification[];
  participants: readonly LayerParticipant[];
  participantsCount: number | null;
  notifyAboutEventChanges: boolean;
  /** Opens the layer to whoever has it. */
  token: string | null;
  feedUrl: string | null;
  feedLastUpdate: number | string | null;
  perm: string | null;
  defaultEventsDurationMinutes: number | null;
}

/** One calendar of the user, or one that he subscribed to. */
export class LayerRecord extends ImmutableRecord<LayerFields>({
  type: null,
  affectAvailability: true,
  canAddEvent: true,
  color: "#AAA",
  id: null,
  name: null,
  owner: null,
  isOwner: true,
  isEventsClosedByDefault: true,
  isDefault: false,
  isToggledOn: true,
  notifications: [],
  participants: [],
  participantsCount: null,
  notifyAboutEventChanges: false,
  token: null,
  feedUrl: null,
  feedLastUpdate: null,
  perm: null,
  defaultEventsDurationMinutes: null,
}) {
  /** The owner shares it with others. */
  isUnlocked(): boolean {
    return this.isOwner && (this.participantsCount ?? 0) > 0;
  }

  hasFullRights(): boolean {
    return this.isOwner || this.perm === "edit";
  }

  canDelete(): boolean {
    return this.isOwner && this.type === "user";
  }
}
