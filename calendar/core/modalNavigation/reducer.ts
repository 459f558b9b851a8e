/*
 * Keeps the stack of open modals.
 */
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { modalNavigationActions } from "./actions.ts";
import type { ModalNavigationState } from "./state.ts";

export const modalNavigationReducer = createReducer<
  ModalNavigationState,
  ActionOf<typeof modalNavigationActions>
>([], {
  // Ids aren't checked for duplicates: after a, b, a, closing a cuts at its first place and leaves
  // nothing open.
  [modalNavigationActions.openModal.type]: (ids, { id }) => [...ids, id],
  /** All that were opened after it close, too. */
  [modalNavigationActions.closeModal.type]: (ids, { id }) =>
    ids.includes(id) ? ids.slice(0, ids.indexOf(id)) : ids,
});
