import { throttle } from "es-toolkit";
import { styleSize } from "../../common/styleVariables.ts";
import { getFields } from "../../core/dates/dates.ts";

const HOUR_HEIGHT = styleSize("touchGrid_rowHeight");
const ALIGN_INTERVAL = 500;

/** The hour before the present one stands at the top, so that what has just begun is seen. */
export const getOffsetOfNow = (time: number) => Math.max(0, getFields(time).hour - 1) * HOUR_HEIGHT;

const getTop = (element: HTMLElement) => element.getBoundingClientRect().top;

/** The hours of three slides, which scroll as one. */
export class HourScroll {
  private readonly containers: (HTMLElement | null)[] = [];
  private shownIndex = 0;
  /** Where the shown day stands: days that are drawn later begin there. */
  private offset: number;

  constructor(time: number) {
    this.offset = getOffsetOfNow(time);
  }

  /** What each slide gets for its hours. */
  readonly slides = [0, 1, 2].map((index) => ({
    timesRef: (container: HTMLElement | null) => {
      this.containers[index] = container;
      if (container) {
        container.scrollTop = this.offset;
      }
    },
    onScroll: () => {
      if (index === this.shownIndex) {
        this.record();
      }
    },
  }));

  show(index: number): void {
    this.shownIndex = index;
    this.record();
  }

  scrollToNow(time: number): void {
    this.offset = getOffsetOfNow(time);
    const shown = this.containers[this.shownIndex];
    if (shown) {
      shown.scrollTop = this.offset;
    }
  }

  /** Brings each hour to one height on the screen, whatever stands above the hours. */
  readonly align = throttle(
    () => {
      const shown = this.containers[this.shownIndex];
      const base = shown ? shown.scrollTop - getTop(shown) : 0;
      for (const container of this.containers) {
        if (shown && container && container !== shown) {
          container.scrollTop = base + getTop(container);
        }
      }
    },
    ALIGN_INTERVAL,
    { edges: ["leading"] },
  );

  private record(): void {
    this.offset = this.containers[this.shownIndex]?.scrollTop ?? this.offset;
  }
}
