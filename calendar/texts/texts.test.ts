/*
 * Checks the English and Russian dictionaries side by side: the word forms after a number, the
 * gender of weekdays, the controls inside sentences, and the global that the two script imports
 * fill merely by being loaded.
 */
import { expect, test } from "vitest";
import en from "./en/index.ts";
import ru from "./ru/index.ts";
import "./en/script.ts";
import "./ru/script.ts";

// In Russian the last digits decide: 21 goes with 1, 104 with 3, but 11 and 111 with 0. A count
// given as text is read as a number yet printed unchanged, spaces included, and what is no number
// takes the plural.
test.each([
  [1, "1 participant", "1 участник"],
  [" 1 ", " 1  participant", " 1  участник"],
  [0, "0 participants", "0 участников"],
  [3, "3 participants", "3 участника"],
  [11, "11 participants", "11 участников"],
  [21, "21 participants", "21 участник"],
  [104, "104 participants", "104 участника"],
  [111, "111 participants", "111 участников"],
  [1.5, "1.5 participants", "1.5 участника"],
  [-1, "-1 participants", "-1 участников"],
  ["many", "many participants", "many участников"],
  [undefined, " participants", " участников"],
])("the words agree with the number %j", (count, english, russian) => {
  expect([en.event.members({ count }), ru.event.members({ count })]).toEqual([english, russian]);
});

test("a monthly repetition names its weekday, in Russian by the day's gender", () => {
  const monday = "monthlyRepetitionEveryNthWeekDay_part1_mon";
  const friday = "monthlyRepetitionEveryNthWeekDay_part1_fri";
  const second = { day: 2, overflowStandardMonth: false };
  const last = { day: 5, overflowStandardMonth: true };
  expect([en.event[monday](second), en.event[monday](last)]).toEqual([
    "On 2 Monday",
    "On last Monday",
  ]);
  expect([ru.event[friday](second), ru.event[monday](last), ru.event[friday](last)]).toEqual([
    "Во 2-ю пятницу",
    "В последний понедельник",
    "В последнюю пятницу",
  ]);
});

test("each language embeds the same controls in its sentences", () => {
  const controls = (dictionary: typeof en) =>
    Object.entries(dictionary).flatMap(([keyset, entries]) =>
      Object.entries(entries).map(([key, entry]) => {
        // An empty object leaves the parameters undefined, which is enough, as only the controls
        // are compared.
        const sentence = typeof entry === "function" ? Reflect.apply(entry, null, [{}]) : entry;
        // Sorted, since a translation may put its controls in another order; a lost or doubled one
        // still shows.
        return [keyset, key, ...[...String(sentence).matchAll(/<x-\w+(?=>|\/>)/g)].flat().sort()];
      }),
    );
  expect(controls(ru)).toEqual(controls(en));
});

test("pages without modules find both languages in a global", () => {
  const count = (keysets: object = {}) =>
    Object.values(keysets).flatMap((entries) => Object.keys(entries)).length;
  // They know which texts there are: none may go.
  expect(count(globalThis.i18n?.en?.calendar_2)).toBeGreaterThanOrEqual(683);
  const { calendar_2, trelvane } = globalThis.i18n?.en ?? {};
  expect(Reflect.apply(calendar_2?.aside?.todo ?? String, null, [])).toBe("To-do list");
  const forms = { none: "none", one: "one", some: "some", many: "many" };
  // For 5, English takes "some", where Russian below takes "many".
  expect(
    [undefined, "0", 1, 5].map((count) => trelvane?.dynamic.plural_adv({ count, ...forms })),
  ).toEqual(["none", "none", "one", "some"]);
  expect(globalThis.i18n?.ru?.trelvane.dynamic.plural({ count: 5, ...forms })).toBe("many");
});
