import { add, DAY } from "../../core/dates/dates.ts";
import { getSide, turn } from "../useTouchSlider.ts";

/** Which day is on which of the three slides. Days are told by their starts. */
export interface DaySlides {
  /** As the address says it. */
  shown: number;
  /** The slide in view, and its day: they change as soon as a slide begins to move. */
  fastIndex: number;
  fastDay: number;
  /** The slide around which the days are laid out, and its day: they follow when all is at rest. */
  slowIndex: number;
  slowDay: number;
  /** Stands beside the shown day, for the jump to it that begins. */
  today: number | null;
}

export type DaySlidesEvent =
  | { type: "show"; day: number }
  | { type: "slide"; index: number }
  | { type: "rest" }
  | { type: "approachToday"; today: number }
  | { type: "jump" };

export const startSlides = (day: number): DaySlides => ({
  shown: day,
  fastIndex: 0,
  fastDay: day,
  slowIndex: 0,
  slowDay: day,
  today: null,
});

/** The side on which today comes in. */
export const getTodayStep = ({ today, slowDay }: DaySlides) =>
  today !== null && today < slowDay ? -1 : 1;

const rest = (slides: DaySlides): DaySlides => ({
  ...slides,
  slowIndex: slides.fastIndex,
  slowDay: slides.fastDay,
});

export function moveSlides(slides: DaySlides, event: DaySlidesEvent): DaySlides {
  switch (event.type) {
    case "show":
      return { ...slides, shown: event.day, fastDay: event.day, slowDay: event.day };
    case "slide": {
      const { index } = event;
      const step = getSide(index, slides.fastIndex);
      return { ...slides, fastIndex: index, fastDay: add(slides.fastDay, step, "day") };
    }
    case "rest":
      return rest(slides);
    case "approachToday":
      return { ...rest(slides), today: event.today };
    case "jump":
      return { ...slides, slowIndex: turn(slides.slowIndex, getTodayStep(slides)), today: null };
  }
}

export function getSlideDay(slides: DaySlides, index: number): number {
  const { slowDay, today } = slides;
  const side = getSide(index, slides.slowIndex);
  return today !== null && side === getTodayStep(slides) ? today : add(slowDay, side, "day");
}

/** Further ones, on the way to today, show their hours alone. */
export const isNear = ({ fastDay }: DaySlides, day: number) => Math.abs(day - fastDay) <= 2 * DAY;
