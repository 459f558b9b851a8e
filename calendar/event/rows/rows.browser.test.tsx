/*
 * Draws a wrapped field in a store, fills in the user's settings and the form's values, and looks
 * whether the field is in the document.
 */
import { act } from "preact/test-utils";
import { expect, test } from "vitest";
import { makeFormValues } from "../../../host/calendar/makeFormValues.ts";
import { drawInStore } from "../../common/drawInStore.fixture.tsx";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { initialize } from "../../core/forms/actions.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { WithShowingDependingOnOrganizer } from "./WithShowingDependingOnOrganizer.tsx";

const FORM = "eventform:page:edit:1";
const me = { email: "me@example.com" };
const other = { email: "ann@example.com" };

const Own = WithShowingDependingOnOrganizer((_: { form: string; canChangeOrganizer?: boolean }) => (
  <p data-own="" />
));

/**
 * With a fixed organizer the field shows although the user isn't among the people. Once the
 * organizer can change, being organizer or attendee is enough; a missing organizer hides it.
 */
const cases: [canChangeOrganizer: boolean, values: Partial<EventFormValues>, isShown: boolean][] = [
  [false, { organizer: other }, true],
  [true, { organizer: me }, true],
  [true, { organizer: other, attendees: [me] }, true],
  [true, { organizer: other, optionalAttendees: [me] }, false],
  [true, { organizer: null }, false],
];

test.each(cases)("the user's own fields (organizer can change: %s, %j): %s", (...row) => {
  const [canChangeOrganizer, values, isShown] = row;
  const { store } = drawInStore(<Own form={FORM} canChangeOrganizer={canChangeOrganizer} />);
  // The store is filled after the first drawing, so the field has to follow the store. `act` lets
  // the renders finish before the check.
  act(() => {
    store.dispatch(settingsActions.updateSettingsSuccess({ newSettings: me, oldSettings: {} }));
    store.dispatch(initialize(FORM, makeFormValues(values)));
  });
  expect(document.querySelector("[data-own]") !== null).toBe(isShown);
});
