// First of all: the modules below read the page.
import "../../../host/calendar/playedPage.ts";
import { beforeAll, expect, it } from "vitest";
import { Localizer } from "../../core/texts/Localizer.ts";
import {
  describeImport,
  getImportValues,
  type ImportValues,
  toLayerImport,
} from "./importValues.ts";

// One case expects "Untitled", which nameOrUntitled takes from the loaded texts.
beforeAll(() => Localizer.load("en"));

/**
 * Calendar 7 is the first one, so a case that changes no reference imports into 7.
 */
const initial = getImportValues(7);
/**
 * Taken from the initial values, so the second case expects the defaults without repeating them.
 */
const { color, notifications } = initial;

// Each row holds a title, the changes to the initial values, the expected request and the expected
// notes. The first row types an address but keeps "file" as its source, so the request has an
// empty file list and no url.
it.each<[string, Partial<ImportValues>, object, string[]]>([
  [
    "an address that is not chosen any more",
    { url: "https://a.example" },
    { ics: [], layer: { reference: 7 } },
    ["Из файла", "В существующий календарь"],
  ],
  [
    "an address and a name with spaces",
    { importFrom: "url", url: " https://a.example ", reference: "new", name: " Choir " },
    {
      url: "https://a.example",
      layer: {
        reference: "new",
        name: "Choir",
        color,
        notifications,
        isEventsClosedByDefault: true,
      },
    },
    ["По URL", "В новый календарь", "Указали имя для нового календаря (не дефолт)"],
  ],
  [
    "a calendar without a name",
    { reference: "new", name: " ", color: "#62bb71", notifications: [] },
    {
      ics: [],
      layer: {
        reference: "new",
        name: "Untitled",
        color: "#62bb71",
        notifications: [],
        isEventsClosedByDefault: true,
      },
    },
    [
      "Из файла",
      "В новый календарь",
      "Указали имя для нового календаря (не дефолт)",
      "Указали цвет для нового календаря (не дефолт)",
      "Указали нотификации для нового календаря (не дефолт)",
    ],
  ],
])("sends and counts %s", (_, changes, sent, notes) => {
  // The row's changes win over the defaults, while initial itself stays untouched for the
  // comparison in describeImport.
  const values = { ...initial, ...changes };
  expect(toLayerImport(values)).toEqual(sent);
  expect(describeImport(values, initial)).toEqual(notes);
});
