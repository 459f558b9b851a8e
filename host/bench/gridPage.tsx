/*
 * Puts an object on the window through which a test browser drives the calendar's grid alone, over
 * sample events made in the page. Dates, texts and the store have to be ready before anything is
 * drawn; without a store, draw does nothing. After that the grid moves by the address, as it would
 * in the calendar, and its finished HTML can be laid over it for comparison.
 */
import "../../calendar/core/page/page.css";
import { createRoot } from "react-dom/client";
import { parse, setDateConfig, startOf } from "../../calendar/core/dates/dates.ts";
import { appHistory } from "../../calendar/core/router/appHistory.ts";
import { Localizer } from "../../calendar/core/texts/Localizer.ts";
import { makeSampleStore } from "../../calendar/views/grid/showcase/makeSampleStore.ts";
import { SampleGrid } from "../../calendar/views/grid/showcase/SampleGrid.tsx";
import { makeSampleEvents } from "../../calendar/views/grid/showcase/sampleEvents.ts";

export interface SampleEvents {
  /** The first day, as "2027-02-01". */
  from: string;
  days: number;
  count: number;
}

/** The calendar's grid alone, over events that are in the store already. */
export interface GridBench {
  prepare(events: SampleEvents): Promise<void>;
  draw(): void;
  showDate(date: string): void;
  /** Shows the same once more, as plain HTML over the grid. */
  copy(): void;
}

declare global {
  interface Window {
    gridBench: GridBench;
  }
}

let store: ReturnType<typeof makeSampleStore> | undefined;

window.gridBench = {
  async prepare({ from, days, count }) {
    // Week start and offset are fixed, so the machine's own settings don't move the grid; the
    // clock alone does.
    setDateConfig({ serverTime: Date.now(), weekStartDay: 1, timezoneOffset: 0 });
    await Localizer.load("en");
    const start = parse(from);
    store = makeSampleStore(makeSampleEvents(start, days, count), startOf(start, "day"));
  },
  draw() {
    const root = document.getElementById("root");
    if (root && store) {
      createRoot(root).render(<SampleGrid store={store} />);
    }
  },
  showDate: (date) => appHistory.push({ search: `?show_date=${date}` }),
  // The browser parses, styles and paints the same markup here without any work of React.
  copy() {
    const copy = document.body.appendChild(document.createElement("div"));
    copy.style.cssText = "position: fixed; top: 0; width: 100%; height: 100%; background: #fff";
    copy.innerHTML = document.getElementById("root")?.innerHTML ?? "";
  },
};
