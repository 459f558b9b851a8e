/*
 * Decides whether data is kept in the browser: a stored choice wins over the default, which
 * depends on the environment. Storage is read once, at load.
 */
import { Environment } from "../runtime/environment.ts";
import { Session } from "../runtime/session.ts";

const KEY = `${Session.storagePrefix}:options`;

interface Options {
  /** Whether the calendar keeps its data in the browser, so that it opens without a network. */
  allowPersistData: boolean;
}

const readOptions = (): Partial<Options> => {
  try {
    // With nothing stored, "null" is parsed and Object(null) gives an empty object, so the default
    // stays.
    const { allowPersistData } = Object(JSON.parse(window.localStorage.getItem(KEY) ?? "null"));
    return typeof allowPersistData === "boolean" ? { allowPersistData } : {};
  } catch {
    return {};
  }
};

const options: Options = {
  allowPersistData: Environment.isStaticPageInMobileApp,
  ...readOptions(),
};

export const PersistOptions = {
  get allowPersistData(): boolean {
    return options.allowPersistData;
  },

  setOption<Name extends keyof Options>(name: Name, value: Options[Name]): void {
    options[name] = value;
    window.localStorage.setItem(KEY, JSON.stringify(options));
  },
};
