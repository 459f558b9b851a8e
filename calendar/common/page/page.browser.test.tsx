/*
 * Checks the parts of the page that draw little or nothing themselves: the question before
 * leaving, the tab's icon and the notices. Each is drawn into a test store and driven by
 * dispatched actions, and the result is read from the window or the document. The hooks for the
 * timers stand further down but hold for all tests here.
 */
import { act } from "preact/test-utils";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { datetimeActions } from "../../core/clock/actions.ts";
import { DAY, parse, setDateConfig } from "../../core/dates/dates.ts";
import { change, initialize, submitSucceeded } from "../../core/forms/actions.ts";
import {
  showErrorNotification,
  showServerNotification,
  showSuccessNotification,
} from "../../core/notifications/notifications.ts";
import { formPersistFlag } from "../../core/persistence/formPersistFlag.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornPopup } from "../../kit/wrappers/index.ts";
import { drawInStore } from "../drawInStore.fixture.tsx";
import { BeforeUnloadGuard } from "./BeforeUnloadGuard.ts";
import { Favicon } from "./Favicon.ts";
import { NotificationsContainer } from "./NotificationsContainer.tsx";

beforeAll(async () => {
  await Localizer.load("en");
  setDateConfig({});
});

test("typed text holds the page, unless it is saved, or stored on the way to the login", () => {
  const { store } = drawInStore(<BeforeUnloadGuard />);
  // Calls the handler directly, as a real attempt to leave would end the test page.
  const ask = () => window.onbeforeunload?.(new Event("beforeunload"));
  // An id that is read as an event form's, so this form is compared by values, unlike "settings".
  const page = "eventform:page:create";
  store.dispatch(initialize("settings", { name: "a" }));
  store.dispatch(initialize(page, { attendees: [], optionalAttendees: [], resources: [] }));
  expect(ask()).toBeUndefined();
  // A search for rooms is nothing that could be lost.
  store.dispatch(change(page, "resourcesFilter", { 1: "hall" }));
  expect(ask()).toBeUndefined();
  store.dispatch(change(page, "name", "Lunch"));
  expect(ask()).toMatch("not been saved");
  // The video-meeting application leaves the form there.
  store.dispatch(submitSucceeded(page, { name: "Lunch" }));
  // What was sent has become the saved state, and the form still holds the same.
  expect(ask()).toBeUndefined();
  store.dispatch(change(page, "name", "Lunch at one"));
  expect(ask()).toMatch("not been saved");
  // A late answer, to what was sent before that.
  store.dispatch(submitSucceeded(page, { name: "Lunch" }));
  // The saved name is "Lunch" again, but the form already says "Lunch at one".
  expect(ask()).toMatch("not been saved");
  formPersistFlag.persist();
  expect(ask()).toBeUndefined();
  // The flag is shared by the whole module, and the checks below need it down.
  formPersistFlag.cancelPersist();
  store.dispatch(change(page, "name", undefined));
  // This form goes by being pristine, and "b" is no longer the "a" it began with.
  store.dispatch(change("settings", "name", "b"));
  expect(ask()).toMatch("not been saved");
  // The handler sits on the window, not in the drawn tree, and would answer in later tests too.
  window.onbeforeunload = null;
});

test("the tab's icon shows today", () => {
  const icon = document.createElement("link");
  icon.rel = "icon";
  // Only the digits before the dot may change: the folder "32" has to survive.
  icon.setAttribute("href", "/favicon/png/32/23.png");
  document.head.append(icon);
  const { store } = drawInStore(<Favicon />);
  const date = parse("2027-03-05");
  // The second day is put over the first, so a day of one digit is replaced as well as "23".
  const getAddresses = [date, date + DAY].map((dateTs) => {
    // The effect has changed the icon by the time its address is read.
    act(() => void store.dispatch(datetimeActions.update({ dateTs, timeTs: dateTs })));
    return icon.getAttribute("href");
  });
  icon.remove();
  expect(getAddresses).toEqual(["/favicon/png/32/5.png", "/favicon/png/32/6.png"]);
});

// Only these two are replaced, so that waiting for a notice takes no time, while everything else
// keeps the real clock.
beforeEach(() => void vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] }));
afterEach(() => void vi.useRealTimers());

test("notices go by themselves, by their cross, or by a click anywhere", () => {
  const { store } = drawInStore(<NotificationsContainer />);
  const getTexts = () =>
    [...document.querySelectorAll("[aria-live] > *")].map((notice) => notice.textContent);
  act(() => {
    store.dispatch(showSuccessNotification({ message: "Saved" }));
    store.dispatch(showErrorNotification({ message: "Failed" }));
    store.dispatch(showErrorNotification({ message: "Again" }));
    store.dispatch(showServerNotification({ message: { en: "Tonight" } }));
  });
  const wait = (time: number) => act(() => void vi.advanceTimersByTime(time));
  // The success is gone within two seconds, while the errors take longer.
  wait(2000);
  expect(getTexts()).toEqual(["Failed", "Again", "Tonight"]);
  // The first cross belongs to the oldest notice, "Failed".
  act(() => document.querySelector<HTMLElement>("[aria-live] button")?.click());
  expect(getTexts()).toEqual(["Again", "Tonight"]);
  // The remaining error has run out by now. The server's notice has no end of its own and waits
  // for a click.
  wait(60_000);
  expect(getTexts()).toEqual(["Tonight"]);
  act(() => document.querySelector<HTMLElement>("[aria-live] > *")?.click());
  expect(getTexts()).toEqual([]);
});

test("whoever closes a notice leaves the popup open in which he writes", () => {
  const onOutsideClick = vi.fn();
  const { store } = drawInStore(
    <>
      <VornPopup autoclosable visible onOutsideClick={onOutsideClick} />
      <NotificationsContainer />
    </>,
  );
  act(() => {
    store.dispatch(showErrorNotification({ message: "Failed" }));
    store.dispatch(showServerNotification({ message: { en: "Tonight" } }));
  });
  // Both ways are tried: first the error's cross, then a click on the server's notice itself.
  act(() => document.querySelector<HTMLElement>("[aria-live] button")?.click());
  act(() => document.querySelector<HTMLElement>("[aria-live] > *")?.click());
  // Makes sure that the clicks did close the notices, and didn't simply miss them.
  expect(document.querySelectorAll("[aria-live] > *")).toHaveLength(0);
  expect(onOutsideClick).not.toHaveBeenCalled();
  // Shows that the popup does listen for clicks outside; otherwise the silence before would prove
  // nothing.
  document.body.click();
  expect(onOutsideClick).toHaveBeenCalledOnce();
});
