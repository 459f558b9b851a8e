/*
 * Keeps loading state and card by login.
 */
import type { ActionOf } from "../store/actions.ts";
import { createMergeReducer } from "../store/createReducer.ts";
import { memberCardActions } from "./actions.ts";
import type { MemberCardState } from "./state.ts";

export const memberCardReducer = createMergeReducer<
  MemberCardState,
  ActionOf<typeof memberCardActions>
>(
  {},
  {
    // The old entry is spread first, so a card loaded earlier stays while it is requested again.
    [memberCardActions.getPersolithCardStart.type]: (state, { login }) => ({
      [login]: { ...state[login], isLoading: true },
    }),
    // Replaces the whole entry: without a member the earlier card goes.
    [memberCardActions.getPersolithCardDone.type]: (_, { login, member }) => ({
      [login]: { isLoading: false, member },
    }),
  },
);
