import { beforeAll, expect, test } from "vitest";
import { Localizer } from "../texts/Localizer.ts";
import {
  hideNotification,
  notificationsReducer,
  showErrorNotification,
  showServerNotification,
} from "./notifications.ts";

beforeAll(() => Localizer.load("en"));

const DEFAULT = "Something went wrong. Please try again or come back later.";
const MODIFIED = "Another user has already changed the event.";

test.each([
  [undefined, DEFAULT],
  [{ name: "constructor", reqid: "r1" }, `${DEFAULT}\nError code: r1`],
  [{ name: "event-modified", reqid: "r1" }, `${MODIFIED}\nError code: r1`],
  [{ name: "event-modified", readable: { ru: "Текст", en: "Text" } }, "Text"],
  [{ name: "event-modified", readable: { ru: "Текст" } }, MODIFIED],
  [{ name: "spam-detected", reqid: "r1" }, null],
])("the failure %j says %j", (error, message) => {
  const { payload } = showErrorNotification({ error });
  expect(payload).toMatchObject({ level: "error", message, autoDismiss: 5 });
});

test("two failures at once are two notices, and one of them can be closed", () => {
  const actions = [showErrorNotification(), showErrorNotification()] as const;
  const both = actions.reduce(notificationsReducer, []);
  const left = notificationsReducer(both, hideNotification(both[0]?.uid ?? ""));
  expect(both).toHaveLength(2);
  expect(left).toEqual(both.slice(1));
});

test("what the server announces stays until it is clicked", () => {
  const message = { en: "Tonight", ru: "Ночью" };
  const { payload } = showServerNotification({ uid: "n1", level: "ERROR", message });
  expect(payload).toMatchObject({
    uid: "n1",
    level: "error",
    message: "Tonight",
    dismissible: "click",
    autoDismiss: false,
  });
  const inRussian = showServerNotification({ uid: "n2", message: { ru: "Ночью" } });
  expect(inRussian.payload).toMatchObject({ level: "warning", message: "Ночью" });
});
