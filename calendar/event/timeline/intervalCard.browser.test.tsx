/*
 * Hovers over a band of the timeline and checks what its card asks for and shows. `openCard` draws
 * both in a store that records the actions; the card's question stays open until a test calls
 * `answer`. So a test first opens the card, then answers, and polls until the text has appeared.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { drawInStore } from "../../common/drawInStore.fixture.tsx";
import { HOUR, setDateConfig } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { type EventBrief, timelineActions } from "../../core/timeline/actions.ts";
import { TimelineInterval } from "./Interval.tsx";
import { TimelineIntervalCard } from "./IntervalCard.tsx";

/** Ten o'clock, an hour east of Greenwich. */
const START = Date.UTC(2026, 2, 10, 9);
/**
 * Ten hours before START is midnight by the clock that `setDateConfig` sets below: 23:00 of March
 * 9 in UTC.
 */
const DAY = START - 10 * HOUR;

beforeEach(async () => {
  setDateConfig({ timezoneOffset: -60 });
  await Localizer.load("en");
});

const makePeople = (count: number) =>
  Array.from({ length: count }, (_, place) => ({ email: `p${place}@x`, name: `Person ${place}` }));

/**
 * With `events` the card already has what it shows and asks nothing, as the second test expects;
 * without them it has just the id 77 to go by.
 */
async function openCard(events?: { organizer: { email: string } }[]) {
  const interval = { start: START, end: START + HOUR };
  const { actions } = drawInStore(
    <div style={{ position: "relative", width: 800, height: 30, marginTop: 300 }}>
      <TimelineIntervalCard
        {...interval}
        timelineDate={DAY}
        eventIds={[77]}
        events={events}
        forResource={false}
        trigger={<TimelineInterval interval={interval} timelineDate={DAY} />}
      />
    </div>,
  );
  await userEvent.hover(document.querySelector("[class*=band]") ?? document.body);
  // Filters the recorded actions anew at each call, so it may be called before and after the card
  // has asked.
  const getQuestions = () =>
    actions.filter(
      (action): action is ReturnType<typeof timelineActions.getEventsInfo> =>
        action.type === timelineActions.getEventsInfo.type,
    );
  return {
    getQuestions,
    // Resolves the first question, and does nothing if none was asked. The empty lists stand
    // before the spread so that a test can replace them.
    answer: (event: Partial<EventBrief>) =>
      getQuestions()[0]?.resolve([{ id: 77, attendees: [], resources: [], ...event }]),
    /** The innermost that has this text. */
    find: (text: string) =>
      [...document.querySelectorAll<HTMLElement>("a, div, span")]
        .reverse()
        .find(({ textContent }) => textContent === text),
  };
}

test("tells of the events behind a band, with ways to this occurrence", async () => {
  const { getQuestions, answer, find } = await openCard();
  expect(getQuestions().map(({ payload }) => payload)).toEqual([
    { eventIds: [77], forResource: false },
  ]);
  // Person 0 becomes the organizer, and Person 1 to Person 6 attend. The card names four of these
  // six, up to Person 4, which leaves the "2 more".
  const [organizer, ...attendees] = makePeople(7);
  answer({ name: "Rehearsal", organizer: organizer ?? null, attendees });
  await expect.poll(() => find("Rehearsal")).toBeTruthy();
  expect(find("10:00 — 11:00")).toBeTruthy();
  expect(find("2 more participants. Show all")).toBeTruthy();
  expect(find("Person 4")).toBeTruthy();
  expect(find("Person 5")).toBeUndefined();
  // The date is this occurrence's start by the local clock, 10:00 and not 09:00 in UTC, with its
  // colons escaped.
  const address = "/event/77?applyToFuture=0&event_date=2026-03-10T10%3A00%3A00";
  expect(find("Rehearsal")?.getAttribute("href")).toBe(address);
  expect(find("Show all")?.getAttribute("href")).toBe(address.replace("?", "?action=invitees&"));
});

test("a private event gives its address at a triple click; a reservation has none", async () => {
  // The stub keeps the real clipboard out of the test and counts the copies.
  const copy = vi.spyOn(document, "execCommand").mockReturnValue(true);
  const click = (element: HTMLElement | undefined) => {
    for (let count = 0; count < 3; count += 1) {
      element?.click();
    }
  };
  const card = await openCard();
  card.answer({});
  await expect.poll(() => card.find("Private event")).toBeTruthy();
  click(card.find("Private event"));
  expect(copy).toHaveBeenCalledTimes(1);

  // The first card must leave the page: `openCard` hovers over the first band it finds, which
  // would still be the old one.
  copy.mockClear();
  document.body.replaceChildren();
  const reservation = await openCard([{ organizer: { email: "ann@x" } }]);
  await expect.poll(() => reservation.find("Private event")).toBeTruthy();
  click(reservation.find("Private event"));
  expect(reservation.getQuestions()).toEqual([]);
  expect(copy).not.toHaveBeenCalled();
});
