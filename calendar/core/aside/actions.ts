/*
 * Makes the column's actions; only the setting one names the wanted state.
 */
import { actions, none } from "../store/actions.ts";

/** The desktop's left column. */
export const asideActions = actions("Aside", {
  toggleAsideExpansion: none,
  setAsideExpansion: (isExpanded: boolean) => ({ isExpanded }),
});
