import { encodeVariables } from "../errors/lineVariables.ts";
import type { Rum } from "../rumInterface.ts";

export interface TimingDelivery {
  /** Marks the time at which the page's main element is there. */
  sendHeroElement(): void;
}

/** Sends what the timing part has gathered and will gather, each entry as a counter line. */
export function deliverTimings(rum: Rum): void {
  const { _defTimes: marks = [], _defRes: resources = [], _markListeners: listeners = {} } = rum;
  const { sendTimeMark, sendResTiming } = rum;
  const send = (path: string, data: object) =>
    rum.send?.(null, path, encodeVariables(Object.entries({ ...rum._vars, ...data })));

  const sendMark = ([name, time, params]: (typeof marks)[number]) => {
    send(name, { "-time": time, ...params });
    for (const listener of listeners[name] ?? []) {
      listener(time);
    }
  };
  const sendResource = ([id, data]: (typeof resources)[number]) => send(id, data);
  marks.forEach(sendMark);
  resources.forEach(sendResource);

  const delivery: Partial<Rum> = {
    sendTimeMark(...mark) {
      sendTimeMark?.(...mark);
      marks.slice(-1).forEach(sendMark);
    },
    sendResTiming(...timing) {
      sendResTiming?.(...timing);
      sendResource(timing);
    },
    sendHeroElement() {
      const tasks = rum._tti?.events ?? [];
      const busy = tasks.reduce((sum, { duration }) => sum + duration, 0);
      rum.sendTimeMark?.("hero", undefined, undefined, {
        "-longTasks": tasks.length,
        "-busy": Math.round(busy),
      });
    },
  };
  Object.assign(rum, delivery);
}
