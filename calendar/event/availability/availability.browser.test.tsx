/*
 * The widget is drawn in a form that talks to a test server, and the tests watch both the page and
 * the questions sent. openWidget waits until the opening questions are over, keeps the first of
 * them and empties the log, so a test sees only what its own steps have caused. Answers come
 * asynchronously, hence the polling.
 */
import { expect, test } from "vitest";
import { nora } from "../../../host/calendar/sample/people.ts";
import { DAY, HOUR } from "../../core/dates/dates.ts";
import { change } from "../../core/forms/actions.ts";
import { drawForm } from "../suggest/drawForm.fixture.tsx";
import { EventWidget } from "./EventWidget.tsx";

const START = Date.UTC(2026, 5, 10, 10);
const theo = { email: "theo.lang@mailbox.example", name: "Theo Lang" };
const MODEL = "get-availability-intervals";

async function openWidget(values: Parameters<typeof drawForm>[1] = {}) {
  const page = await drawForm((field) => <EventWidget {...field} />, {
    start: START,
    end: START + HOUR,
    organizer: nora,
    attendees: [theo, nora],
    resources: [],
    ...values,
  });
  const { container, store, form, getSent } = page;
  // The first question is repeated with the key that the server wants.
  await expect.poll(() => getSent(MODEL).length).toBe(2);
  // Has to be taken before the log is emptied on the next line.
  const [firstQuestion] = getSent(MODEL);
  page.server.log.length = 0;
  const find = (selector: string) => [...container.querySelectorAll<HTMLElement>(selector)];
  return {
    ...page,
    firstQuestion,
    getTitle: () => container.querySelector("[class*=WidgetSlider] [class*=title]")?.textContent,
    getDates: () => getSent(MODEL).map((params) => Object(params).date),
    /** Those that can be pressed. */
    getArrows: () =>
      find("[class*=WidgetSlider] button").filter(
        (button) => getComputedStyle(button).visibility === "visible",
      ),
    // Counted over all rows together, not for one person.
    getBands: () => find("[class*=Interval][class*=band]").length,
    getTabs: () =>
      find("[role=tab]").map(({ textContent, ariaSelected }) => [textContent, ariaSelected]),
    write: (field: string, value: unknown) => store.dispatch(change(form, field, value)),
  };
}

test("shows everybody once, and pages to other days and back", async () => {
  const page = await openWidget();
  await expect.poll(page.getBands).toBeGreaterThan(0);
  // The organizer is among the attendees as well, yet her address stands in the question once.
  expect(page.firstQuestion).toMatchObject({
    emails: [nora.email, theo.email],
    date: "2026-06-10",
    shape: "ids-only",
  });
  page.getArrows()[0]?.click();
  await expect.poll(page.getTitle).toBe("Tuesday, June 9");
  // On the event's own day two arrows can be pressed. A day away there are three, since the way
  // back to the event's day is added.
  expect(page.getArrows()).toHaveLength(3);
  page.getArrows()[2]?.click();
  await expect.poll(page.getTitle).toBe("Wednesday, June 10");
  expect(page.getArrows()).toHaveLength(2);
});

test("a late answer for a day that is left doesn't free the people of the shown one", async () => {
  // The event starts three days after START, so paging back asks about the second day after it,
  // and this is the answer held on the server.
  const page = await openWidget({ start: START + 3 * DAY, end: START + 3 * DAY + HOUR });
  const release = page.server.hold(MODEL);
  page.getArrows()[0]?.click();
  await expect.poll(page.getDates).toHaveLength(1);
  // Moves the event to START's day. The new time makes the paged day invalid, and the widget asks
  // about the new day while the former answer is still held.
  page.write("start", START);
  await expect.poll(page.getBands).toBeGreaterThan(0);
  const shown = page.getBands();
  release();
  // Nothing should change on the page, so there is no state to poll for. The pause gives the late
  // answer time to arrive and to spoil the intervals if it could.
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(page.getBands()).toBe(shown);
  expect(page.getDates()).toEqual(["2026-06-12", "2026-06-10"]);
});

test("asks again for another day or other guests, not for another hour", async () => {
  const page = await openWidget();
  page.write("start", START + HOUR);
  page.write("end", START + 3 * HOUR);
  // Both writes stay within the same day. The pause lets a needless question reach the log before
  // the guests change; it would then stand first, with two addresses instead of one.
  await new Promise((resolve) => setTimeout(resolve, 100));
  page.write("attendees", []);
  await expect.poll(page.getDates).toHaveLength(1);
  expect(page.getSent(MODEL)).toMatchObject([{ emails: [nora.email] }]);
});

test("recommends times while there is a row for a room", async () => {
  // A row without a picked room is enough for the suggestions to be offered and opened first.
  const page = await openWidget({ resources: [{ officeId: 1, resource: null }] });
  expect(page.getTabs()).toEqual([
    ["Recommended", "true"],
    ["Participant schedules", "false"],
  ]);
  page.write("resources", []);
  await expect.poll(page.getTabs).toEqual([["Participant schedules", "true"]]);
});
