/*
 * Keeps picture addresses by email in an immutable map. They come one at a time from addAvatarUrl
 * or, in the corp environment, are built from the people of a loaded event. A later address for
 * the same email replaces the earlier one.
 */
import { Map as ImmutableMap } from "immutable";
import { eventActions } from "../events/actions.ts";
import { Environment } from "../runtime/environment.ts";
import { isCorpEmail } from "../runtime/isCorpEmail.ts";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { avatarsActions } from "./actions.ts";
import { getCorpAvatarUrl } from "./getCorpAvatarUrl.ts";
import type { AvatarsState } from "./state.ts";

type Actions = ActionOf<typeof avatarsActions> | ActionOf<typeof eventActions>;

/**
 * Subscribers follow attendees in the merge, so for a person in both the subscriber's entry
 * counts.
 */
export const avatarsReducer = createReducer<AvatarsState, Actions>(ImmutableMap(), {
  [avatarsActions.addAvatarUrl.type]: (state, { payload: { email, url } }) => state.set(email, url),
  /** Colleagues' pictures are found by their names alone. */
  [eventActions.getEventSuccess.type]: (state, { event: { attendees = {}, subscribers = [] } }) =>
    Environment.isCorp
      ? state.merge(
          [...Object.values(attendees), ...subscribers]
            .filter(({ email }) => isCorpEmail(email))
            .map((person) => [person.email, getCorpAvatarUrl(person)]),
        )
      : state,
});
