/*
 * Checks the slide reducer by playing lists of events from the 10th and comparing the resulting
 * days as short text. The helpers below build the events, so that a case reads as a sequence of
 * moves.
 */
import { expect, test } from "vitest";
import { parse, setDateConfig, toDateText } from "../../core/dates/dates.ts";
import { type DaySlidesEvent, getSlideDay, moveSlides, startSlides } from "./daySlides.ts";

// A fixed offset keeps the parsed days the same whatever the zone of the machine.
setDateConfig({ timezoneOffset: -60 });

const day = (date: number) => parse(`2026-06-${String(date).padStart(2, "0")}`);
const show = (date: number): DaySlidesEvent => ({ type: "show", day: day(date) });
/**
 * Takes the slide that comes into view, not a direction: from slide 0, index 1 is a step on and
 * index 2 a step back.
 */
const slide = (index: number): DaySlidesEvent => ({ type: "slide", index });
const rest: DaySlidesEvent = { type: "rest" };
const approach = (date: number): DaySlidesEvent => ({ type: "approachToday", today: day(date) });
const jump: DaySlidesEvent = { type: "jump" };

/** From the tenth on: the day in the header, then those of the three slides. */
test.each<[string, DaySlidesEvent[], string]>([
  ["the start", [], "10: 10 11 09"],
  ["a step on, while the slide moves", [slide(1)], "11: 10 11 09"],
  ["a step on", [slide(1), rest], "11: 10 11 12"],
  ["a step back, past the first slide", [slide(2), rest], "09: 10 08 09"],
  ["a step on, past the last slide", [slide(2), rest, slide(0), rest], "10: 10 11 09"],
  ["two steps in one move", [slide(1), slide(2), rest], "12: 13 11 12"],
  ["another day in the address", [slide(1), rest, show(20)], "20: 19 20 21"],
  ["today beside a later day", [approach(2)], "10: 10 11 02"],
  ["today beside an earlier day", [approach(25)], "10: 10 25 09"],
  ["today beside a slide that still moves", [slide(1), approach(25)], "11: 10 11 25"],
  ["the jump to today", [approach(25), slide(1), jump, show(25), rest], "25: 24 25 26"],
])("lays out %s", (_, events, expected) => {
  // With slide(1) alone the fast day is the 11th while the layout stays around slide 0: 10 11 09.
  // After rest it is centred on slide 1, so slide 2 turns from the 9th to the 12th.
  const slides = events.reduce(moveSlides, startSlides(day(10)));
  const [shown, ...days] = [slides.fastDay, ...[0, 1, 2].map((index) => getSlideDay(slides, index))]
    .map(toDateText)
    .map((text) => text.slice(-2));
  expect(`${shown}: ${days.join(" ")}`).toBe(expected);
});
