/*
 * Defines the values of the import form and turns them into two things: the request and the notes
 * for the counter. getImportValues gives the starting point, against which describeImport later
 * compares. Both conversions branch on importFrom and on whether reference equals NEW_LAYER.
 */
import isEqual from "react-fast-compare";
import type { LayerId } from "../../core/events/EventData.ts";
import type { LayerImport } from "../../core/layers/actions.ts";
import { getLookValues, nameOrUntitled } from "./newLayerValues.ts";

/** In the place of a calendar's id. */
export const NEW_LAYER = "new";

export interface ImportValues extends ReturnType<typeof getLookValues> {
  importFrom: "file" | "url";
  /** As the browser's chooser gives it. */
  ics: FileList | null;
  url: string;
  /** The calendar that takes the events. */
  reference: LayerId;
  isEventsClosedByDefault: boolean;
}

/**
 * Without a first calendar, null or undefined, the target is NEW_LAYER. With id 7 it is 7.
 */
export const getImportValues = (firstLayerId: LayerId | null | undefined): ImportValues => ({
  ...getLookValues(),
  importFrom: "file",
  ics: null,
  url: "",
  reference: firstLayerId ?? NEW_LAYER,
  isEventsClosedByDefault: true,
});

/** Only what belongs to the chosen source and target is sent. */
export function toLayerImport(values: ImportValues): LayerImport {
  // The form keeps values of the source and target that were not chosen, so the request is built
  // from picked fields instead of a spread.
  const { importFrom, ics, url, reference, name, ...look } = values;
  const { color, notifications, isEventsClosedByDefault } = look;
  return {
    ...(importFrom === "url" ? { url: url.trim() } : { ics: Array.from(ics ?? []) }),
    layer:
      reference === NEW_LAYER
        ? {
            reference,
            name: nameOrUntitled(name.trim()),
            color,
            notifications,
            isEventsClosedByDefault,
          }
        : { reference },
  };
}

/** What the counter is told of an import. */
export function describeImport(values: ImportValues, initial: ImportValues): string[] {
  const isNew = values.reference === NEW_LAYER;
  const changes = [
    ["name", "Указали имя для нового календаря (не дефолт)"],
    ["color", "Указали цвет для нового календаря (не дефолт)"],
    ["notifications", "Указали нотификации для нового календаря (не дефолт)"],
  ] as const;
  // Compares the values as typed, before trimming, and by content, so an equal list of reminders
  // is no change. For an existing calendar only the first two notes remain.
  return [
    values.importFrom === "url" ? "По URL" : "Из файла",
    isNew ? "В новый календарь" : "В существующий календарь",
    ...changes.flatMap(([field, note]) =>
      isNew && !isEqual(values[field], initial[field]) ? note : [],
    ),
  ];
}
