/*
 * Folds and unfolds the left column on a page whose address names a panel, and checks the store,
 * the address and the settings that are sent.
 */
import { expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { asideActions } from "../../core/aside/actions.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { settingsSaga } from "../account/settingsSaga.ts";
import { sidebarsSaga } from "../sidebar/sidebarsSaga.ts";
import { asideSaga } from "./asideSaga.ts";

it.each([
  ["editLayer", undefined],
  ["settings", "settings"],
])("folds the left column and keeps that; the panel %s stays as %s", async (sidebar, left) => {
  const path = `/week?sidebar=${sidebar}`;
  const { dispatch, getState, getSent } = await openStore(path, [
    asideSaga,
    settingsSaga,
    sidebarsSaga,
  ]);
  dispatch(asideActions.toggleAsideExpansion());
  expect(getState().aside.isAsideExpanded).toBe(false);
  const getSidebar = () => new URLSearchParams(appHistory.location.search).get("sidebar");
  // A missing parameter reads as null, while the table has undefined for it.
  expect(getSidebar() ?? undefined).toBe(left);
  dispatch(asideActions.toggleAsideExpansion());
  // Unfolding doesn't bring back the panel that folding has closed.
  expect(getSidebar() ?? undefined).toBe(left);
  // Both requests must arrive, in the order of the clicks.
  await vi.waitFor(() =>
    expect(getSent("do-update-user-settings")).toEqual([
      { isAsideExpanded: false },
      { isAsideExpanded: true },
    ]),
  );
});
