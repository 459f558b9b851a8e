/*
 * Turns errors into counted lines and hands them to rum.send. Caught errors come in through
 * _handleError, are normalized and sorted into a kind, and pass the page's hooks; logError uses
 * the same entry but skips these steps. After that report checks the page's age and delays
 * repeats, send applies the limits, and _sendError builds the variables. Settings live on the rum
 * object, while counts and waiting messages belong to one call of defineErrorCounter.
 */
import { clickCounter } from "../../../../settings.ts";
import type { Rum } from "../rumInterface.ts";
import { catchErrors } from "./catchErrors.ts";
import { ERROR_LEVEL } from "./errorLevel.ts";
import { type LineOptions, toLineVariables } from "./lineVariables.ts";
import { baseNormalizeError, readThrown } from "./normalizeError.ts";
import type { Additional, CaughtError, ErrorSettings, Kind, NormalizedError } from "./types.ts";

/** Where the copies of two pages differ. */
export interface Variant {
  /**
   * Applies to custom reports; -1 means no limit.
   */
  clientLimit: number;
  /** Whether a report that adds nothing says so. */
  sendsEmptyAdditional: boolean;
  /**
   * Laid over the defaults, and overridden in turn by what initErrors gets.
   */
  settings: Partial<ErrorSettings>;
}

type Settings = Partial<ErrorSettings>;

/**
 * Replacing _normalizeError or _sendError on the object affects later reports, as they are looked
 * up at each call. The window's listeners keep the _handleError that was there when they were
 * installed.
 */
export interface ErrorCounter {
  ERROR_LEVEL: typeof ERROR_LEVEL;
  _errorSettings: ErrorSettings;
  initErrors(settings: Settings): void;
  updateErrors(settings: Settings): void;
  updateAdditional(additional: Additional): void;
  getErrorSetting(name: keyof ErrorSettings): unknown;
  /** Reports what the page's code caught itself. */
  logError(fields: NormalizedError, error?: unknown): void;
  _handleError(value: CaughtError, isCustom?: boolean): void;
  _baseNormalizeError(value: CaughtError): NormalizedError;
  _normalizeError(value: CaughtError): NormalizedError & { type: Kind };
  _sendError(error: NormalizedError, options: LineOptions): void;
}

const defaults: ErrorSettings = {
  counterUrl: clickCounter,
  beacon: true,
  project: "unknown",
  experiments: [],
  additional: {},
  preventError: false,
  unhandledRejection: false,
  uncaughtException: true,
  resourceFails: false,
  debug: false,
  limits: {},
  silent: {},
  filters: {},
};

const NO_LIMIT = -1;
const isBelow = (count: number, limit: number) => limit === NO_LIMIT || count < limit;

export function defineErrorCounter(rum: Rum, variant: Variant): Rum & ErrorCounter {
  // Each kind has its own count, so a flood of external errors can't use up the limit of the
  // page's own.
  const kinds = {
    client: { path: "690.2354", limit: variant.clientLimit, silent: 100, count: 0 },
    uncaught: { path: "690.2361", limit: 100, silent: 10, count: 0 },
    external: { path: "690.2854", limit: 100, silent: 10, count: 0 },
    script: { path: "690.2609", limit: 100, silent: 10, count: 0 },
  };
  // Messages whose delayed report hasn't left yet.
  const waiting = new Set<string | undefined>();
  let isInstalled = false;

  // Extends the given rum itself, so both names mean one object.
  const counter: Rum & ErrorCounter = Object.assign<Rum, ErrorCounter>(rum, {
    ERROR_LEVEL,
    _errorSettings: { ...defaults, ...variant.settings },

    initErrors(settings) {
      // Comes before the check, so later calls still change settings. Which handlers exist is
      // settled by the first call.
      counter.updateErrors(settings);
      if (!isInstalled) {
        isInstalled = true;
        if (counter._errorSettings.uncaughtException) {
          catchErrors(counter._errorSettings, counter._handleError);
        }
      }
    },
    updateErrors(settings) {
      // The merge is shallow: new limits or filters replace the old ones as a whole.
      counter._errorSettings = { ...counter._errorSettings, ...settings };
    },
    updateAdditional(additional) {
      const merged = { ...counter._errorSettings.additional, ...additional };
      counter.updateErrors({ additional: merged });
    },
    getErrorSetting: (name) => counter._errorSettings[name],

    logError(fields, error) {
      const { message, stack } = readThrown(error);
      // The error's own message wins, then a thrown text, then the message in the fields.
      const text = message || (typeof error === "string" ? error : fields.message);
      counter._handleError({ ...fields, message: text, stack: stack || fields.stack }, true);
    },

    _handleError(value, isCustom = false) {
      const { preventError, onError, transform } = counter._errorSettings;
      if (preventError) {
        value.preventDefault?.();
      }
      if (isCustom) {
        // Nothing is normalized here, so the fields must already have their final names, such as
        // file and not filename.
        report("client", value, true);
        return;
      }
      const caught = counter._normalizeError(value);
      onError?.(caught);
      const error = transform ? transform(caught) : caught;
      if (error) {
        // The kind was fixed before transform ran, so a changed type doesn't move the error to
        // another count.
        report(caught.type, error, false);
      }
    },
    _baseNormalizeError: baseNormalizeError,
    _normalizeError(value) {
      const error = baseNormalizeError(value);
      const { file, message = "", stack } = error;
      // The check is optional; without it no error is counted as external.
      const found = rum._isExternalError?.(file, message, stack);
      if (found?.hasExternal) {
        const { common: external, custom: externalCustom } = found;
        return { ...error, type: "external", external, externalCustom };
      }
      // Browsers give this bare text for errors in scripts of another origin, whose details they
      // withhold.
      return { ...error, type: /^Script error\.?$/.test(message) ? "script" : "uncaught" };
    },
    _sendError(error, options) {
      const settings = getSettings(error);
      const variables = toLineVariables(error, settings, options);
      if (settings.debug) {
        console[toConsoleMethod(error.level)](`[error-counter] ${error.message}`, variables);
      }
      rum.send?.(null, error.path, variables);
    },
  });

  const getSettings = (error: NormalizedError): ErrorSettings => ({
    ...counter._errorSettings,
    ...error.settings,
  });

  function report(kind: Kind, error: NormalizedError, isCustom: boolean): void {
    // Without an initTimestamp the age is 0, so the page never gets too old.
    const { initTimestamp = Date.now(), pageMaxAge = NO_LIMIT, throttleSend } = getSettings(error);
    if (pageMaxAge !== NO_LIMIT && Date.now() - initTimestamp > pageMaxAge) {
      return;
    }
    if (!throttleSend) {
      send(kind, error, isCustom);
    } else if (!waiting.has(error.message)) {
      // The message alone is the key, so errors of different kinds with the same text share one
      // report during the delay.
      waiting.add(error.message);
      setTimeout(() => {
        waiting.delete(error.message);
        send(kind, error, isCustom);
      }, throttleSend);
    }
  }

  /** Looks at the limit only now, so that delayed reports can't pass it together. */
  function send(kind: Kind, error: NormalizedError, isCustom: boolean): void {
    const { limits, silent } = getSettings(error);
    const row = kinds[kind];
    // With a limit of 100 and a silent value of 10, counts 0 to 9 go out as "no", 10 to 99 as
    // "yes", and nothing follows.
    if (isBelow(row.count, limits[kind] ?? row.limit)) {
      counter._sendError(
        { ...error, path: row.path },
        {
          additional: toJson(error),
          silent: isBelow(row.count, silent[kind] ?? row.silent) ? "no" : "yes",
          isCustom,
        },
      );
      row.count++;
    }
  }

  function toJson(error: NormalizedError): string {
    const { additional, debug } = getSettings(error);
    // On equal names the report's value wins over the page's.
    const all = { ...additional, ...error.additional };
    if (Object.keys(all).length === 0 && !variant.sendsEmptyAdditional) {
      return "";
    }
    try {
      return JSON.stringify(all);
    } catch (failure) {
      if (debug) {
        console.error("[error-counter] json.stringify:", failure);
      }
      return "";
    }
  }

  return counter;
}

function toConsoleMethod(level: string | undefined) {
  // "fatal", unknown levels and a missing one all go to console.error.
  return level === "info" || level === "debug" || level === "warn" ? level : "error";
}
