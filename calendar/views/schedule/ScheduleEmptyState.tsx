/*
 * Says that there are no events, names both ends of the schedule's range and, to those who may
 * create events, offers a button for a new one. The range, the query and that right are all read
 * from the store. The button is a link, and its click goes to `followLink` with the same
 * `createUrl`, so both ways lead to one address.
 */
import type { SyntheticEvent } from "react";
import { useSelector } from "react-redux";
import { toDateText } from "../../core/dates/dates.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { getQuery } from "../../core/router/selectors.ts";
import { getScheduleRange, isOwnSchedule } from "../../core/schedule/selectors.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { followLink } from "../../event/links/followLink.ts";
import { VornButton } from "../../kit/wrappers/index.ts";
import styles from "./ScheduleEmptyState.module.css";

/**
 * Both must hold, and the button comes or goes as the store changes. It is read by a `useSelector`
 * within the markup, which is a hook call and must not be moved behind a condition.
 */
const mayCreate = (state: CalendarState) => isOwnSchedule(state) && !isReadOnly(state);

/** Stands in the place of the days when none of them has an event. */
export function ScheduleEmptyState() {
  const { start, end } = useSelector(getScheduleRange);
  // The date in the present query is carried over into the link for the new event.
  const { show_date } = useSelector(getQuery);
  const createUrl = `/event${toSearch({ show_date })}`;
  return (
    <div className={styles.emptyState}>
      <SvgIcon
        className={styles.calendarIcon}
        glyph={SvgIcon.GLYPHS.calendar}
        width={90}
        height={90}
      />
      <div className={styles.emptyText}>{Localizer.get("schedule", "noEvents")}</div>
      <div className={styles.emptyText}>
        {Localizer.get("schedule", "datesRange", {
          startDate: toDateText(start),
          endDate: toDateText(end),
        })}
      </div>
      {useSelector(mayCreate) && (
        <VornButton
          theme="action"
          size="n"
          type="link"
          cls={styles.createButton ?? ""}
          url={createUrl}
          text={Localizer.get("header", "createEvent")}
          onClick={(event: SyntheticEvent) => followLink(event, createUrl)}
        />
      )}
    </div>
  );
}
