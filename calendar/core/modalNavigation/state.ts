/** Ids of the open modals, the topmost last. */
export type ModalNavigationState = readonly string[];
