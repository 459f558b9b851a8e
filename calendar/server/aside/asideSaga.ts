/*
 * Turns a click on the left column's toggle into its new state, a saved setting and, when it
 * folds, the closing of a panel that belongs to the layers.
 */
import { put } from "redux-saga/effects";
import { asideActions } from "../../core/aside/actions.ts";
import { getQuery } from "../../core/router/selectors.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { sidebarsActions } from "../../core/sidebar/actions.ts";
import { LAYER_SIDEBARS } from "../../core/sidebar/sidebars.ts";
import { select } from "../saga/effects.ts";
import { every, sagaGroup } from "../saga/sagaGroup.ts";

export const asideSaga = sagaGroup("aside", () => ({
  toggleAside: every(asideActions.toggleAsideExpansion, function* () {
    // Read before the put below, which changes the very value that is negated here.
    const isAsideExpanded = !(yield* select((state) => state.aside.isAsideExpanded));
    yield put(asideActions.setAsideExpansion(isAsideExpanded));
    yield put(settingsActions.updateSettings({ values: { isAsideExpanded } }));
    const { sidebar } = yield* select(getQuery);
    // Other panels, such as the settings, stay open without the column.
    if (!isAsideExpanded && LAYER_SIDEBARS.some((name) => name === sidebar)) {
      yield put(sidebarsActions.hideSidebar());
    }
  }),
}));
