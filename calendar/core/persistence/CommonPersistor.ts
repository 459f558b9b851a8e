import type { Store } from "redux";
import { EventFormId } from "../eventForm/EventFormId.ts";
import { LayerRecord } from "../layers/LayerRecord.ts";
import { ErrorLogger } from "../monitoring/log/ErrorLogger.ts";
import { Session } from "../runtime/session.ts";
import { TodoItemRecord } from "../todo/TodoItemRecord.ts";
import { TodoListRecord } from "../todo/TodoListRecord.ts";
import { createTransform } from "./createTransform.ts";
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
  form: [formTransform],
  settings: [],
  layers: [leaveOut("initial"), createTransform([LayerRecord])],
  todo: [leaveOut("sidebar"), createTransform([TodoItemRecord, TodoListRecord])],
  offices: [],
  timezones: [],
  holidays: [],
  migrations: [],
};

let persistor: SlicePersistor<object> | undefined;

/** Keeps all but the events; on pages that store nothing else, at least half-written events. */
export const CommonPersistor = {
  /** Resolves when screens may be drawn, also when the browser allows no storage. */
  async init(store: Store<object>): Promise<void> {
    const { allowPersistData } = PersistOptions;
    const names = allowPersistData ? Object.keys(transforms) : ["form"];
    persistor = new SlicePersistor(store, {
      table: "common",
      prefix: `${Session.storagePrefix}:common:`,
      select: (state) => new Map(names.map((name) => [name, Reflect.get(state, name)])),
      getTransforms: (name) => [...(transforms[name] ?? []), stateTransform],
    });
    const restored = restore(persistor, names);
    // A form that is drawn before its text is back would start anew.
    if (allowPersistData || formPersistFlag.isPersisted()) {
      await restored;
    }
  },

  /** Writes at once whatever waits. */
  async flush(): Promise<void> {
    await persistor?.flush();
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
