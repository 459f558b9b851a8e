/*
 * Checks that closing a modal cuts the stack at it, and that an id that isn't open leaves the
 * stack unchanged.
 */
import { expect, it } from "vitest";
import { modalNavigationActions } from "./actions.ts";
import { modalNavigationReducer } from "./reducer.ts";

it.each([
  ["members", ["form"]],
  ["rooms", ["form", "members"]],
  ["unknown", ["form", "members", "rooms"]],
])("closes %s with all that was opened after it", (id, left) => {
  const ids = ["form", "members", "rooms"];
  expect(modalNavigationReducer(ids, modalNavigationActions.closeModal(id))).toEqual(left);
});
