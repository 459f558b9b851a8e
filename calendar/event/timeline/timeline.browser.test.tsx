/*
 * Drives the drawn timeline with mouse events in a real browser and checks what is booked,
 * stretched and drawn anew. `openTimeline` puts a section of people and one of rooms into a frame
 * of known width and waits until it is measured; after that `getZone`, `getX` and `point` turn an
 * hour into an event on a row. The callbacks are mocks, and the offer lives in the state of a
 * small host, as a page would hold it. Measuring has to come first, since a pointer has no time
 * before it.
 */
import { act } from "preact/test-utils";
import { useState } from "react";
import { beforeAll, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import "../../../mail/shared/secondPresses.ts";
import { drawInStore } from "../../common/drawInStore.fixture.tsx";
import { HOUR, MINUTE, setDateConfig } from "../../core/dates/dates.ts";
import { getTimelineIsDragging } from "../../core/timeline/selectors.ts";
import { TimelineFeaturesContext } from "./contexts.ts";
import { TimelineGeometryProvider } from "./GeometryProvider.tsx";
import { TimelineInterval } from "./Interval.tsx";
import { Spaceship } from "./Spaceship.tsx";
import { SpaceshipResources } from "./SpaceshipResources.tsx";
import { getScrollbarWidth } from "./scrollbarWidth.ts";
import type { BookingOffer, TimelineResource } from "./types.ts";

const DAY = Date.UTC(2026, 2, 10);
const NAMES = 185;
const features = { enableStretchEventTime: true };

beforeAll(() => setDateConfig({ timezoneOffset: 0 }));

const at = (hours: number) => DAY + hours * HOUR;
const span = (start: number, end: number) => ({ start: at(start), end: at(end) });

/** Counts how often a row is drawn: each drawing reads the name. */
function makeRow(email: string, isRoom: boolean, busy: [number, number][] = []) {
  const row = {
    email,
    drawn: 0,
    canBook: true,
    isRoomResource: isRoom,
    intervals: busy.map(([start, end]) => ({
      ...span(start, end),
      clippedStart: at(start),
      clippedEnd: at(end),
      eventIds: [1],
    })),
    get name() {
      row.drawn += 1;
      return email;
    },
  };
  return row as typeof row & TimelineResource;
}

interface Options {
  rooms?: TimelineResource[];
  people?: TimelineResource[];
  canEdit?: boolean;
  booking?: BookingOffer;
}

const BOOKING = span(10, 11);

async function openTimeline(options: Options) {
  const { rooms = [], people = [], canEdit = true, booking = BOOKING } = options;
  // Gives the offer back so that `mock.results` lists the booked times, while `mock.calls` still
  // holds the rows.
  const onBook = vi.fn((_: TimelineResource, offer: BookingOffer) => offer);
  // Serves as both callbacks for a changed time, so a single recorded call also proves that the
  // other one was silent.
  const onStretch = vi.fn();
  const onOffer = vi.fn();
  function Host() {
    const [offer, setOffer] = useState<BookingOffer | null>(null);
    // Kept in state so that the function stays the same in each drawing. A new one each time would
    // change the props of every row, and the test that counts drawings would fail.
    const [show] = useState(() => (next: BookingOffer | null) => {
      onOffer(next);
      setOffer(next);
    });
    // The object is new in each drawing, but it is spread into props, and `memo` compares those
    // one by one: their values stay the same.
    const rows = { booking, startDate: DAY, canEdit, onBookingOfferChange: show };
    return (
      <Spaceship
        startDate={DAY}
        booking={booking}
        bookingOffer={offer}
        canEdit={canEdit}
        onStartDateChange={onStretch}
        onTimeIntervalChange={onStretch}
      >
        <SpaceshipResources
          {...rows}
          resources={people}
          bookingOffer={offer}
          onReservableZoneClick={onBook}
        />
        <SpaceshipResources {...rows} resources={rooms} onReservableZoneClick={onBook} />
      </Spaceship>
    );
  }
  // The hours from 8 to 24 get the 1600 pixels that the names and the scroll bar leave, thus 100
  // for each. Without the room for the scroll bar, the hours of `getX` would drift from those of
  // the timeline.
  const page = drawInStore(
    <TimelineFeaturesContext value={features}>
      <div style={{ width: NAMES + 1600 + getScrollbarWidth(), height: 600 }}>
        <TimelineGeometryProvider>
          <Host />
        </TimelineGeometryProvider>
      </div>
    </TimelineFeaturesContext>,
  );
  // The timeline is measured a moment after it has appeared.
  await new Promise((resolve) => setTimeout(resolve, 100));
  return { ...page, onBook, onStretch, onOffer };
}

/**
 * Finds the row by the text of its name, then steps to the element beside the name and takes its
 * first child. A change to the row's markup has to be followed here.
 */
const getZone = (email: string) => {
  const name = [...document.querySelectorAll("a, span")].find((link) => link.textContent === email);
  const zone = name?.parentElement?.nextElementSibling?.firstElementChild;
  if (!zone) {
    throw new Error(`No row of ${email}`);
  }
  return zone;
};

/** An hour is 100 pixels wide; the page has a margin of its own. */
const getX = (hours: number) => {
  // Measured at each call, so the pointer still meets the right hour after the frame has been
  // moved.
  const zone = document.querySelector("section a, section span")?.parentElement?.nextElementSibling;
  return (zone?.getBoundingClientRect().left ?? 0) + (hours - 8) * 100;
};

/**
 * The event bubbles, so listeners further up hear it as well. Hours are decimal: 11.6 is 11:36.
 */
const point = (target: EventTarget, type: string, hours: number, button = 0) =>
  target.dispatchEvent(
    new MouseEvent(type, { bubbles: true, cancelable: true, clientX: getX(hours), button }),
  );

/**
 * Waiting inside `act` makes sure that state set during the frame is drawn before the test goes
 * on.
 */
const nextFrame = () => act(() => new Promise((resolve) => requestAnimationFrame(() => resolve())));

test("an offer draws no room anew, and only people whose time it takes", async () => {
  const rooms = Array.from({ length: 100 }, (_, place) =>
    makeRow(`room${place}`, true, [[12, 13]]),
  );
  const [free, busy] = [makeRow("free", false), makeRow("busy", false, [[9, 10]])];
  const { onOffer } = await openTimeline({ rooms, people: [free, busy] });
  const rows = [free, busy, ...rooms];
  // The first drawing has already counted, so the numbers are compared with these and not with 0.
  const before = rows.map(({ drawn }) => drawn);
  const zone = getZone("room7");
  // 11.1 is 11:06 and falls into the same quarter as 11, so it brings no second call. The offer
  // from 9 to 10 is the one that meets the busy hour of the second person.
  for (const hours of [11, 11.1, 9]) {
    point(zone, "mousemove", hours);
    await nextFrame();
  }
  // 11:06 still offers 11 o'clock, cut where the room is taken.
  expect(onOffer.mock.calls).toEqual([[span(11, 12)], [span(9, 10)]]);
  const anew = rows.filter(({ drawn }, place) => drawn !== before[place]);
  expect(anew.map(({ email }) => email)).toEqual(["busy"]);
});

test("a tap books what it points at, once, though no frame has come between", async () => {
  const { onBook } = await openTimeline({ rooms: [makeRow("room", true, [[12, 13]])] });
  const zone = getZone("room");
  // No frame is awaited between these three. 11:36 goes down to 11:30, and the offered time ends
  // at 12 where the room is taken.
  point(zone, "mousemove", 11.6);
  point(zone, "mousedown", 11.6);
  point(zone, "mouseup", 11.6);
  await nextFrame();
  expect(onBook.mock.results.map(({ value }) => value)).toEqual([{ start: at(11.5), end: at(12) }]);
  expect(onBook.mock.calls[0]?.[0]).not.toHaveProperty("intervals");
});

test("a dragged way is booked in either direction, also when it ends elsewhere", async () => {
  const { onBook } = await openTimeline({ rooms: [makeRow("room", true)] });
  const zone = getZone("room");
  // The earlier end goes down to its quarter and the later one up: 13:06 becomes 13:00 and 14:54
  // becomes 15:00, whichever was pressed first.
  for (const [from, to] of [
    [13.1, 14.9],
    [14.9, 13.1],
  ] as const) {
    point(zone, "mousedown", from);
    // From here on the events go to the body, not to the row, as when the pointer has left it.
    point(document.body, "mousemove", to);
    await nextFrame();
    point(document.body, "mouseup", to);
  }
  expect(onBook.mock.results.map(({ value }) => value)).toEqual([span(13, 15), span(13, 15)]);
});

test.each([
  ["the right button", {}, 2],
  ["somebody who may not edit", { canEdit: false }, 0],
])("%s books nothing", async (_, options, button) => {
  const { onBook } = await openTimeline({ rooms: [makeRow("room", true)], ...options });
  const zone = getZone("room");
  point(zone, "mousemove", 13);
  point(zone, "mousedown", 13, button);
  point(zone, "mouseup", 13, button);
  expect(onBook).not.toHaveBeenCalled();
});

test("knows its place after it was moved aside", async () => {
  const { onBook } = await openTimeline({ rooms: [makeRow("room", true)] });
  const frame = document.querySelector("section")?.closest<HTMLElement>("div[style]");
  if (frame) {
    frame.style.marginLeft = "244px";
    // A margin alone would leave the frame's size as it was; the pixel makes it change, too.
    frame.style.width = `${frame.offsetWidth - 1}px`;
  }
  await new Promise((resolve) => setTimeout(resolve, 150));
  const zone = getZone("room");
  point(zone, "mousemove", 12.1);
  point(zone, "mousedown", 12.1);
  point(zone, "mouseup", 12.1);
  // With the old left edge the pointer would be 244 pixels, or 2.44 hours, too far right: 12:06
  // would be taken for 14:30.
  expect(onBook.mock.results[0]?.value).toEqual(span(12, 13));
});

const getHandles = () => document.querySelectorAll("[class*=Booking] [class*=handle]");

test("a double click takes out one person, not the next one, too", async () => {
  const onClick = vi.fn();
  function Places() {
    const [people, setPeople] = useState(["ann", "bob", "eve"]);
    return people.map((name) => (
      <div key={name} style={{ position: "relative", height: 26 }}>
        <TimelineInterval
          interval={{ ...BOOKING, isReservation: true }}
          timelineDate={DAY}
          onClick={() => {
            onClick(name);
            setPeople(people.filter((each) => each !== name));
          }}
        />
      </div>
    ));
  }
  drawInStore(<Places />);
  // A free row that has come there is booked by the press alone.
  const onPress = vi.fn();
  // Counts the presses that get through to the body: one, though a double click has two.
  document.body.addEventListener("mousedown", onPress);
  await userEvent.dblClick(document.querySelector("[class*=reservation]") ?? document.body);
  // After the first click ann's row is gone and bob's has moved up under the pointer, where the
  // second click falls.
  expect(onClick.mock.calls).toEqual([["ann"]]);
  expect(onPress).toHaveBeenCalledTimes(1);
});

// Hours count from the shown midnight: -14 is 10 o'clock of the day before, 34 is 10 o'clock of
// the day after. The last event is in view from 8 to 9 and has both handles, although it began at
// 22:00 the evening before.
test.each([
  ["the day before", span(-14, -13), 0],
  ["the day after", span(34, 35), 0],
  ["all day", span(0, 0), 0],
  ["from the night on", span(-2, 9), 2],
])("the event of %s has its edges where they are seen", async (_, booking, count) => {
  await openTimeline({ people: [makeRow("ann", false)], booking });
  expect(getHandles()).toHaveLength(count);
});

test("the event can be stretched past its other edge", async () => {
  const { onStretch, store } = await openTimeline({ people: [makeRow("ann", false)] });
  // The second handle is that of the end.
  const right = getHandles()[1] ?? document.body;
  act(() => void point(right, "mousedown", 11));
  act(() => void point(window, "mousemove", 9.3));
  expect(getTimelineIsDragging(store.getState())).toBe(true);
  expect(onStretch).not.toHaveBeenCalled();
  act(() => void point(window, "mouseup", 9.3));
  // 9.3 is 9:18, left of the press, so it goes down to 9:15. The start at 10 stays fixed and
  // becomes the end. The change is told once, on release.
  expect(onStretch.mock.calls).toEqual([[{ start: at(9) + 15 * MINUTE, end: at(10) }]]);
  expect(getTimelineIsDragging(store.getState())).toBe(false);
});

test("a page that is left while the event is stretched leaves the other timelines free", async () => {
  const { store, draw } = await openTimeline({ people: [makeRow("ann", false)] });
  act(() => void point(getHandles()[0] ?? document.body, "mousedown", 10));
  expect(getTimelineIsDragging(store.getState())).toBe(true);
  // No release of the button follows here. The store outlives the page, so the mark of dragging
  // has to go when the timeline is taken away.
  draw(null);
  expect(getTimelineIsDragging(store.getState())).toBe(false);
});
