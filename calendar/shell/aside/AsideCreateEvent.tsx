/*
 * Renders the link to the form of a new event and builds its query from the store: the shown date,
 * the shown person and, on the invite page, a fixed isAllDay. With read-only access it renders
 * nothing.
 */
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { isInviteRoute } from "../../core/invite/selectors.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { getQuery } from "../../core/router/selectors.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornButton } from "../../kit/wrappers/index.ts";
import { InnerLink } from "../InnerLink.tsx";
import { preload } from "../screens.ts";
import styles from "./AsideCreateEvent.module.css";
import { getShownLogin } from "./getShownLogin.ts";

/** Leads to the page of a new event: on the shown day, with the shown person. */
export function AsideCreateEvent() {
  const readOnly = useSelector(isReadOnly);
  const login = useSelector(getShownLogin);
  const show_date = useSelector((state: CalendarState) => getQuery(state).show_date);
  const isInvite = useSelector(isInviteRoute);
  // Stands after the selectors because React needs the same hooks in the same order on each
  // render.
  if (readOnly) {
    return null;
  }
  // The person is passed on only in the corporate environment; elsewhere invited stays undefined
  // even if a login is shown.
  const query = {
    show_date,
    invited: Environment.isCorp ? login : undefined,
    // Else the last view of the grids decides: after a month, a room is booked for the whole day.
    isAllDay: isInvite ? 0 : undefined,
  };
  // The link does the work and takes the focus. The button inside is a span outside the tab order,
  // so that there is one tab stop and no button nested in a link. Hovering already preloads the
  // page.
  return (
    <InnerLink
      to={`/event${toSearch(query)}`}
      className={classNames(styles.wrap, "qa-AsideCreateEvent")}
      onClick={() => AnalyticsCounter.send(["Шапка", 'клик на "Создать"'])}
      onMouseEnter={preload.eventPage}
    >
      <VornButton
        tag="span"
        tabIndex={-1}
        theme="raised"
        view="default"
        tone="grey"
        size="n"
        width="max"
      >
        {Localizer.get("header", "createEvent")}
      </VornButton>
    </InnerLink>
  );
}
