/*
 * Makes the actions that open and close modals by id.
 */
import { actions } from "../store/actions.ts";

export const modalNavigationActions = actions("ModalNavigation", {
  openModal: (id: string) => ({ id }),
  closeModal: (id: string) => ({ id }),
});
