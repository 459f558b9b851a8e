/*
 * Makes the actions by which cards of rooms and of people are requested and answered. A room's
 * details go back through the callback carried in the action, while a person's card reaches the
 * state through the start and done actions.
 */
import { actions, payload } from "../store/actions.ts";
import type { PersolithCard } from "./PersolithCard.ts";
import type { RoomDetails, UserOrRoom } from "./UserOrRoom.ts";

export const roomCardActions = actions("RoomCard", {
  /** Answered with nothing when it fails. */
  getRoomInfo: (room: { email: string }, resolve: (details?: RoomDetails) => void) => ({
    payload: room,
    resolve,
  }),
  getUserOrResourceInfo: payload<{ login: string; email?: string | undefined }>(),
  getUserOrResourceInfoSuccess: (info: UserOrRoom) => ({ payload: { info } }),
});

export const memberCardActions = actions("MemberCard", {
  getPersolithCard: (login: string) => ({ login }),
  getPersolithCardStart: (login: string) => ({ login }),
  /** Without a card after a failure. */
  getPersolithCardDone: (login: string, member?: PersolithCard) => ({ login, member }),
});
