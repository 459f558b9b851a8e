import type { Room } from "../events/EventData.ts";

/** What a room can do, and where it is. */
export interface RoomDetails extends Room {
  capacity?: number;
  groupName?: string | null;
  phone?: string | number | null;
  video?: string | number | null;
  voiceConferencing?: boolean;
  lcdPanel?: number;
  projector?: number | boolean;
  markerBoard?: boolean;
  guestWifi?: boolean;
  description?: string | null;
}

/** Whose calendar a login or an address opens. */
export type UserOrRoom =
  | { type: "user"; email: string; login: string; name: string }
  | ({ type: "resource"; login?: string } & RoomDetails);
