/*
 * Shows one day at a time on three reused slides and keeps them in step with the address. A swipe
 * first changes the fast day, which the header shows; at rest the slow day follows, the address is
 * pushed and events are requested. A day that comes from the address goes the other way, from the
 * store into the slides during render. The jump to today has two stages: today is placed beside
 * the shown day, then a layout effect turns to it.
 */
import { useEffect, useLayoutEffect, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { getShowDateQuery } from "../../common/router.tsx";
import { TouchOfflineBar } from "../../common/touchControls/TouchOfflineBar.tsx";
import { useHolidays } from "../../common/WithHolidays.tsx";
import { sendDOMReady } from "../../core/bridge/messages.ts";
import { isSameDay, now, parse, startOf, toDateText } from "../../core/dates/dates.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { gridActions } from "../../core/grid/actions.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { RumHeroElement } from "../../core/ui/RumHeroElement.tsx";
import { getEventOccurrenceUrl } from "../../event/links/eventUrl.ts";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";
import { TouchGridNewEvent } from "../floating.tsx";
import { sendMetric } from "../useMainHeader.tsx";
import { useTouchSlider } from "../useTouchSlider.ts";
import {
  type DaySlidesEvent,
  getSlideDay,
  getTodayStep,
  isNear,
  moveSlides,
  startSlides,
} from "./daySlides.ts";
import { HourScroll } from "./HourScroll.ts";
import styles from "./TouchGrid.module.css";
import { TouchGridDay } from "./TouchGridDay.tsx";
import { TouchGridHeader } from "./TouchGridHeader.tsx";
import { TouchGridLoading } from "./TouchGridLoading.tsx";
import { TouchGridTodayButton } from "./TouchGridTodayButton.tsx";

/**
 * Without a date in the store the grid stands on today, cut to the start of the day, since days
 * are compared and laid out by their starts.
 */
const getShownDay = ({ grid }: CalendarState) => grid.showDate ?? startOf(now(), "day");
const getTime = ({ datetime }: CalendarState) => datetime.time ?? now();

/**
 * Defined outside the component so that its identity never changes and the memoised days aren't
 * drawn again because of it.
 */
const openEvent = (event: EventRecord) =>
  appHistory.push(getEventOccurrenceUrl(event, getShowDateQuery()));

const countCreation = () => sendMetric("Сетка", "Создание события по кнопке");

/** The hours of one day; a swipe leads to the next one. */
export const TouchGrid = RumHeroElement(() => {
  const dispatch = useDispatch();
  const { getState } = useStore<CalendarState>();
  const readOnly = useSelector(isReadOnly);
  const { tryRequestHolidays } = useHolidays();
  // The lazy initialiser makes one HourScroll for the life of the grid. A new one on a later
  // render would lose the containers and the scroll offset.
  const [hours] = useState(() => new HourScroll(getTime(getState())));

  const shownDay = useSelector(getShownDay);
  const [slides, setSlides] = useState(() => startSlides(shownDay));
  // The functional form lets several moves in one handler build on each other, instead of each
  // starting from the slides of the last render.
  const move = (event: DaySlidesEvent) => setSlides((present) => moveSlides(present, event));
  // Setting state during render makes React render again at once, before the old day is painted.
  // It ends there because "show" makes slides.shown equal to shownDay.
  if (slides.shown !== shownDay) {
    // The address decides.
    move({ type: "show", day: shownDay });
  }
  // onRest reads the fast day through this ref, since the slides caught by its closure may be
  // older than the last "slide" event.
  const latest = useLatest(slides);

  // The day is compared with the store as it is now, so coming to rest on the day already shown
  // adds no history entry. Today gets an empty search, which leaves the address without a date.
  const navigate = (day: number) => {
    if (!isSameDay(day, getShownDay(getState()))) {
      const isToday = isSameDay(day, getTime(getState()));
      appHistory.push({ search: isToday ? "" : toSearch({ show_date: toDateText(day) }) });
    }
  };

  const { slider, sliderProps } = useTouchSlider({
    onSwiping: hours.align,
    // HourScroll learns of the new slide first, so that its scroll position becomes the one from
    // which later days begin.
    onSlide(index) {
      hours.show(index);
      move({ type: "slide", index });
    },
    onRest() {
      move({ type: "rest" });
      navigate(latest.current.fastDay);
    },
  });

  const approachToday = () => {
    // The start of the day is needed here: this value becomes the day of a slide.
    const today = startOf(getTime(getState()), "day");
    // The button is on its way out for a moment.
    if (!isSameDay(today, shownDay)) {
      sendMetric("Сетка", "Кнопка Сегодня");
      move({ type: "approachToday", today });
    }
  };
  // Once today stands beside the shown day.
  // biome-ignore lint/correctness/useExhaustiveDependencies: one jump for one tap
  useLayoutEffect(() => {
    // The direction must be read before "jump", which clears today. From the 10th to the 25th the
    // step is 1, so the slider goes to the next slide; "jump" centres the layout on that slide,
    // and navigate brings the 25th through the address. Clearing today runs the effect once more,
    // with null, and nothing happens.
    if (slides.today !== null) {
      const turnToToday = getTodayStep(slides) < 0 ? slider.prev : slider.next;
      turnToToday();
      move({ type: "jump" });
      navigate(slides.today);
      hours.scrollToNow(getTime(getState()));
    }
  }, [slides.today]);

  useEffect(sendDOMReady, []);
  // It hangs on the slow day, not the fast one, so nothing is requested while a slide is still
  // moving.
  useEffect(() => {
    dispatch(gridActions.loadEvents());
    tryRequestHolidays(slides.slowDay);
  }, [dispatch, tryRequestHolidays, slides.slowDay]);

  return (
    <div className={`${styles.wrap} qa-TouchGrid`}>
      <TouchGridHeader start={slides.fastDay} onDateChange={(date) => navigate(parse(date))} />
      <TouchOfflineBar />
      <div className={styles.swipe} {...sliderProps}>
        {hours.slides.map((scrolling, index) => {
          // The day is also the key of TouchGridDay: a slide that gets another day mounts it
          // afresh, and its new container starts at the scroll offset kept in HourScroll.
          const day = getSlideDay(slides, index);
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: a slide keeps its place, whatever day it shows
            <div key={index} className={styles.slide}>
              <TouchGridDay
                key={day}
                start={day}
                shouldRenderGridItems={isNear(slides, day)}
                onEventClick={openEvent}
                {...scrolling}
              />
            </div>
          );
        })}
      </div>
      <TouchGridTodayButton onClick={approachToday} />
      {!readOnly && <TouchGridNewEvent onClick={countCreation} />}
      <TouchGridLoading />
    </div>
  );
});

export default TouchGrid;
