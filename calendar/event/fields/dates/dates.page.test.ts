/*
 * Drives the dates of the event form in a real page and checks the request that the server gets,
 * not just what the inputs show. Each test opens its path with `openForm` and works through the
 * helpers that it returns.
 */
import { expect, it } from "vitest";
import { openCalendar } from "../../../../host/calendar/openCalendar.ts";

const START = ".qa-DatesField_Start-TimePicker input";
const START_DAY = ".qa-DatesField_Start-DatePicker-Input";
const ALL_DAY = ".qa-DatesField-AllDay input";

async function openForm(path: string) {
  const { view, site } = await openCalendar(path);
  await view.locator(START_DAY).waitFor({ timeout: 10_000 });
  // The inputs come in the order of the document: start time, start day, end time, end day.
  const getShown = () =>
    view
      .locator(".qa-DatesField-Time input, .qa-DatesField-Date input")
      .evaluateAll((fields) => fields.map((field) => Reflect.get(field, "value")));
  // The request leaves some time after the click, so the log is polled until it has one of that
  // name; the first such request is the one returned.
  const save = async (button: string, model: string) => {
    await view.locator(button).click();
    const getSent = () => site.server.log.find(({ name }) => name === model)?.params;
    await expect.poll(getSent).toBeDefined();
    return getSent();
  };
  return { view, getShown, save };
}

// The end follows the start to 00:15 of the next day, half an hour later. Switching to whole days
// and back leaves it there, since it is still after the start. The lone "7" is given up with
// Escape, so 23:45 must be both shown and sent.
it("saves a new event when it is shown to be, whatever was tried before", async () => {
  const { view, getShown, save } = await openForm("/event");
  await view.locator(START).click();
  await view.keyboard.type("2345");
  await view.locator(ALL_DAY).click();
  await view.locator(ALL_DAY).click();
  await view.locator(START).click();
  await view.keyboard.type("7");
  await view.keyboard.press("Tab");
  await view.keyboard.press("Escape");
  expect(await getShown()).toEqual(["23:45", "06/10/2026", "00:15", "06/11/2026"]);
  expect(await save(".qa-EventForm-CreateButton", "create-event")).toMatchObject({
    start: "2026-06-10T23:45:00",
    end: "2026-06-11T00:15:00",
    isAllDay: false,
  });
});

// Moving the start from Thursday to Friday takes the end along, so the hour's length stays, and
// `weeklyDays` must turn to "fri" with it. The words are waited for so that saving begins after
// the rule has followed.
it("moves a series to the weekday that its words name", async () => {
  const { view, save } = await openForm("/event/2002?event_date=2026-06-11T16:45:00");
  await view.getByText("every week (Thursday)").waitFor();
  await view.locator(START_DAY).fill("06/12/2026");
  await view.getByText("every week (Friday)").waitFor();
  await view.keyboard.press("Escape");
  expect(await save(".qa-EventForm-SaveButton", "update-event")).toMatchObject({
    start: "2026-06-12T16:45:00",
    end: "2026-06-12T17:45:00",
    repetition: { type: "weekly", each: 1, weeklyDays: "fri" },
  });
});

it("shows both ends in a narrow frame", async () => {
  const { view } = await openForm("/embed/create-event");
  await view.setViewportSize({ width: 320, height: 800 });
  const getEdges = () =>
    view
      .locator(".qa-DatesField-Date")
      .evaluateAll((fields) => fields.map((field) => field.getBoundingClientRect().right));
  // Polled because the layout may settle only after the viewport has changed; the rightmost edge
  // has to lie inside the 320 pixels.
  await expect.poll(async () => Math.max(...(await getEdges()))).toBeLessThan(320);
});
