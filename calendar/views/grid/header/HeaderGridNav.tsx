/*
 * Shows the buttons that move the calendar to the previous or next period or back to today, on the
 * pages of a grid or the schedule. A click on an arrow reads the shown period from the store, adds
 * one unit and hands the date to the router, which changes the address. Both arrows are throttled,
 * and whatever ends their use has to cancel the step that may still be waiting.
 */
import { throttle } from "es-toolkit/compat";
import { useEffect, useMemo } from "react";
import { useSelector, useStore } from "react-redux";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { showDate } from "../../../common/router.tsx";
import { AnalyticsCounter } from "../../../core/analytics/AnalyticsCounter.ts";
import { add, toDateText } from "../../../core/dates/dates.ts";
import { matchPath } from "../../../core/router/matchPath.ts";
import { getPathname } from "../../../core/router/selectors.ts";
import { AppConfig } from "../../../core/runtime/appConfig.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { VornButton, VornIcon } from "../../../kit/wrappers/index.ts";
import { getShownPeriod } from "../gridPeriod.ts";
import styles from "./HeaderGridNav.module.css";

/**
 * In milliseconds.
 */
const CLICK_INTERVAL = 300;

/**
 * The embedded pages count too, with "/embed" before the view.
 */
const isNavigable = (state: CalendarState) =>
  matchPath(getPathname(state), "(/embed)?/(day|week|month|schedule)") !== null;

const count = (button: string) =>
  AnalyticsCounter.send(["interface elements", "header", "header grid navigation", button]);

/** Clicks that come too fast make one more step, from where the first one led. */
function makeSteps(getState: () => CalendarState) {
  // The throttle runs the first click at once and merges those that follow within the interval
  // into one run at its end. Analytics are counted per run, so five quick clicks count as two.
  const step = (amount: number, button: string) =>
    throttle(() => {
      // Read when the step runs, not when the button is clicked; the late step therefore starts
      // from the date that the first has set. In a month view, March 17 with -1 goes from March 1
      // to February 1.
      const { start, unit } = getShownPeriod(getState());
      count(button);
      showDate(toDateText(add(start, amount, unit)));
    }, CLICK_INTERVAL);
  const previous = step(-1, "prev");
  const next = step(1, "next");
  // Each arrow has its own throttle, so both can have a step waiting.
  const cancel = () => {
    previous.cancel();
    next.cancel();
  };
  return { previous, next, cancel };
}

/** Moves the shown period of a grid or of the schedule. */
export function HeaderGridNav() {
  const isVisible = useSelector(isNavigable);
  const { getState } = useStore<CalendarState>();

  // The throttles must outlive a render: new ones would forget the running interval, and each
  // quick click could become a full step.
  const steps = useMemo(() => makeSteps(getState), [getState]);
  // Without this a waiting step would still change the address after the header is unmounted.
  useEffect(() => steps.cancel, [steps]);

  // Stands below the hooks, which have to run in the same order in each render.
  if (!isVisible) {
    return null;
  }
  const { useKWHeader } = AppConfig;
  const toClass = (key: string, name: string) =>
    classNames(useKWHeader && styles[`${key}_kwHeader`], `qa-HeaderGridNav-${name}`);
  return (
    <div className={classNames(styles.wrap, useKWHeader && styles.wrap_kwHeader)}>
      <VornButton
        pin="round-clear"
        title={Localizer.get("grid", "nav_prev")}
        cls={toClass("prev", "Prev")}
        onClick={steps.previous}
      >
        <VornIcon type="arrow" direction="left" />
      </VornButton>
      <VornButton
        pin="brick-brick"
        cls={toClass("today", "Today")}
        onClick={() => {
          // Has to come before the jump, or a waiting step would move the view away from today
          // again.
          steps.cancel();
          count("today");
          // Without a date, show_date leaves the address.
          showDate();
        }}
      >
        {Localizer.get("grid", "todayButton")}
      </VornButton>
      <VornButton
        pin="clear-round"
        title={Localizer.get("grid", "nav_next")}
        cls={toClass("next", "Next")}
        onClick={steps.next}
      >
        <VornIcon type="arrow" direction="right" />
      </VornButton>
    </div>
  );
}
