import type { Rum } from "../rumInterface.ts";
import { readSetting } from "../rumInterface.ts";

type Params = Record<string, unknown>;
type Mark = [name: string, time: number, params?: Params];
type Interval = [start: number, end?: number, params?: Params];

/** Times are milliseconds since the navigation began. */
export interface Timing {
  enabled: boolean;
  vsStart: string;
  vsChanged: boolean;
  _defTimes: Mark[];
  _defRes: [id: string, data: Params][];
  _deltaMarks: Record<string, Interval>;
  _markListeners: Record<string, ((time: number) => void)[]>;
  _settings: Params;
  _vars: Params;
  init(settings: Params, vars: Params): void;
  getSetting(name: string): unknown;
  getTime(): number;
  time(name: string): void;
  timeEnd(name: string, params?: Params): void;
  sendTimeMark(name: string, time?: number, ignored?: unknown, params?: Params): void;
  sendResTiming(id: string, data: Params): void;
  sendRaf(name: string): void;
  isVisibilityChanged(): boolean;
  mark(name: string, time?: number): void;
  on(name: string, listener: unknown): void;
  sendTrafficData(): void;
  finalizeLayoutShiftScore(): void;
  finalizeLargestContentfulPaint(): void;
}

export function defineTiming(rum: Rum): Rum & Timing {
  const { performance, document } = window;
  const definedAt = Date.now();
  const noop = () => {};

  const timing: Rum & Timing = Object.assign<Rum, Timing>(rum, {
    enabled: Boolean(performance?.timing),
    vsStart: document.visibilityState,
    vsChanged: false,
    _defTimes: [],
    _defRes: [],
    _deltaMarks: {},
    _markListeners: {},
    _settings: {},
    _vars: {},

    init(settings, vars) {
      timing._settings = settings;
      timing._vars = vars;
    },
    getSetting: (name) => readSetting(timing._settings, name),

    getTime() {
      if (performance?.now) {
        return performance.now();
      }
      const start = performance?.timing?.navigationStart || window.Zq?.startPageLoad || definedAt;
      return Date.now() - start;
    },
    time(name) {
      timing._deltaMarks[name] = [timing.getTime()];
    },
    timeEnd(name, params) {
      const start = timing._deltaMarks[name]?.[0];
      if (start !== undefined) {
        timing._deltaMarks[name] = [start, timing.getTime(), params];
      }
    },
    sendTimeMark(name, time = timing.getTime(), _ignored, params) {
      timing._defTimes.push([name, time, params]);
      timing.mark(name, time);
    },
    sendResTiming(id, data) {
      timing._defRes.push([id, data]);
    },

    sendRaf(name) {
      // A page that was in the background painted late: its marks would tell nothing.
      const isWanted = () =>
        Boolean(timing.getSetting("forceFirstPaintTimeSending")) || !timing.isVisibilityChanged();
      const markFrame = (id: string, next?: () => void) => {
        if (isWanted()) {
          window.requestAnimationFrame?.(() => {
            if (isWanted()) {
              timing.sendTimeMark(`2616.${name}.${id}`);
              next?.();
            }
          });
        }
      };
      markFrame("205", () => markFrame("1928"));
    },
    isVisibilityChanged: () => timing.vsStart === "hidden" || timing.vsChanged,

    mark(name, time) {
      performance?.mark?.(time === undefined ? name : `${name}: ${time}`);
    },
    on(name, listener) {
      if (typeof listener === "function") {
        const listeners = timing._markListeners[name] ?? [];
        timing._markListeners[name] = [...listeners, (time) => listener(time)];
      }
    },
    sendTrafficData: noop,
    finalizeLayoutShiftScore: noop,
    finalizeLargestContentfulPaint: noop,
  });

  document.addEventListener("visibilitychange", function changed() {
    timing.vsChanged = true;
    document.removeEventListener("visibilitychange", changed);
  });
  return timing;
}
