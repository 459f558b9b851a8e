/*
 * Makes the actions that ask for a picture's address and store it by email.
 */
import { actions, payload } from "../store/actions.ts";

export const avatarsActions = actions("Avatars", {
  getAvatarUrl: payload<{
    email: string;
    uid?: string | undefined;
    login?: string | undefined;
  }>(),
  addAvatarUrl: payload<{ url: string; email: string }>(),
});
