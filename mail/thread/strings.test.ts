/*
 * Imports strings.ts anew for each language, because that module picks its dictionary once, while
 * it loads.
 */
import { afterEach, expect, it, vi } from "vitest";

afterEach(() => {
  // Without this the next import would return the module with the language before.
  vi.resetModules();
  globalThis.locale = undefined;
});

// The last two rows have no dictionary and get Russian; `constructor` would be found on a plain
// object.
it.each([
  ["en", "Remove label Work", " 3 recipient"],
  ["tr", "Work etiketini sil", "3 alıcı"],
  ["uk", "Видалити мітку Work", "3 одержувач"],
  ["ka", "Удалить метку Work", "3 получатель"],
  ["constructor", "Удалить метку Work", "3 получатель"],
])("speaks %s", async (language, removeLabel, recipients) => {
  globalThis.locale = language;
  const { jsI18n } = await import("./strings.ts");
  expect(jsI18n("deleteLabelButton")({ name: "Work" })).toBe(removeLabel);
  expect(jsI18n("recipientsCountSimple")({ count: 3 })).toBe(recipients);
});
