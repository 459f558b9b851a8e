import { pick } from "es-toolkit";
import type { Store } from "redux";
import { EventFormId } from "../eventForm/EventFormId.ts";
import { LayerRecord } from "../layers/LayerRecord.ts";
import { ErrorLogger } from "../monitoring/log/ErrorLogger.ts";
import { Session } from "../runtime/session.ts";
import { getPreloadedSettings } from "../settings/preloadedSettings.ts";
import { SettingsRecord } from "../settings/SettingsRecord.ts";
import { TodoItemRecord } from "../todo/TodoItemRecord.ts";
import { TodoListRecord } from "../todo/TodoListRecord.ts";
import { createTransform } from "./createTransform.ts";
import { formDates } from "./formDates.ts";
import { formPersistFlag } from "./formPersistFlag.ts";
import { PersistOptions } from "./PersistOptions.ts";
import { SlicePersistor, type Transform } from "./SlicePersistor.ts";
import { stateTransform } from "./stateTransform.ts";

/** Half-written events: new ones, and changes that a trip to the login page must not lose. */
function isStoredForm(name: string): boolean {
  const { isCreateForm, isEditForm, isPageForm } = EventFormId.fromId(name);
  return isCreateForm || (isEditForm && isPageForm);
}

const keepEventForms = (forms: unknown) =>
  Object.fromEntries(Object.entries(Object(forms)).filter(([name]) => isStoredForm(name)));

const formTransform: Transform = {
  write: keepEventForms,
  read: (forms) => (formPersistFlag.isPersisted() ? keepEventForms(forms) : {}),
};

/**
 * The zone is that of the page's data: another device may have chosen a new one since the last run, and
 * have answered the question that comes with it.
 */
const settingsTransform: Transform = {
  write: (settings) => settings,
  read(settings) {
    const loaded = pick(getPreloadedSettings(), ["tz", "lastOfferedGeoTz"]);
    return settings instanceof SettingsRecord && loaded.tz && loaded.tz !== settings.tz
      ? settings.merge(loaded)
      : settings;
  },
};

/** For what is true of this moment only. */
const leaveOut = (name: string): Transform => ({
  write(slice) {
    const { [name]: _, ...others } = Object(slice);
    return others;
  },
  read: (slice) => slice,
});

/** By slice, in the order of writing. */
const transforms: Record<string, Transform[]> = {
  form: [formTransform, formDates],
  settings: [settingsTransform],
  layers: [leaveOut("initial"), createTransform([LayerRecord])],
  todo: [leaveOut("sidebar"), createTransform([TodoItemRecord, TodoListRecord])],
  offices: [],
  timezones: [],
  holidays: [],
  migrations: [],
};

/** Written over what no address has asked back: that must not come into another new event later. */
const NO_FORMS = {};
let heldForms: object = NO_FORMS;

function selectForms(slice: unknown): object {
  heldForms = Object.keys(Object(slice)).some(isStoredForm) ? Object(slice) : NO_FORMS;
  return heldForms;
}

const selectSlice = (state: object, name: string): unknown => {
  const slice: unknown = Reflect.get(state, name);
  return name === "form" ? selectForms(slice) : slice;
};

let persistor: SlicePersistor<object> | undefined;

/** Keeps all but the events; on pages that store nothing else, at least half-written events. */
export const CommonPersistor = {
  /** Resolves when screens may be drawn, also when the browser allows no storage. */
  async init(store: Store<object>, isUnseen = false): Promise<void> {
    const { allowPersistData } = PersistOptions;
    const names = allowPersistData ? Object.keys(transforms) : ["form"];
    // Half-written events belong to the seen page, which shares the database.
    const written = isUnseen ? names.filter((name) => name !== "form") : names;
    persistor = new SlicePersistor(store, {
      // Each tab has its own half-written events; an application may open another page to bring them back.
      table: allowPersistData ? "common" : "tab",
      prefix: `${Session.storagePrefix}:common:`,
      select: (state) => new Map(written.map((name) => [name, selectSlice(state, name)])),
      getTransforms: (name) => [...(transforms[name] ?? []), stateTransform],
    });
    const restored = restore(persistor, names);
    // A form that is drawn before its text is back would start anew.
    if (allowPersistData || formPersistFlag.isPersisted()) {
      await restored;
    }
  },

  /** Writes at once whatever waits, and half-written events once more: another page shares their place. */
  async flush(): Promise<void> {
    await persistor?.flush(heldForms === NO_FORMS ? [] : ["form"]);
  },
};

async function restore(started: SlicePersistor<object>, names: string[]): Promise<void> {
  try {
    await started.restore((name) => names.includes(name));
  } catch (error) {
    const { message, stack } = Object(error);
    ErrorLogger.error("persist", { message, stack });
  }
  formPersistFlag.cancelPersist();
  started.start();
}
