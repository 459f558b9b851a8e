/*
 * Feeds the bar of all services with what the calendar knows: addresses and texts from AppConfig,
 * today's date and the tariff setting from the store, and the counter for clicks. The bar takes
 * all of it as props and the calendar's own controls as ready elements. These controls need a
 * second drawing, which an effect brings about.
 */
import { useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { getCurrentDate } from "../../core/clock/selectors.ts";
import { getFields } from "../../core/dates/dates.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { HeaderGridNav } from "../../views/grid/header/HeaderGridNav.tsx";
import { HeaderSettingsButton, HeaderTodoButton } from "../header/sidebarButtons.tsx";
import { KWHeader } from "./KWHeader.tsx";
import { CALENDAR, makeServices } from "./services.ts";

/**
 * A missing text, or a missing table of texts, gives an empty string, so the bar can use the
 * result as it is.
 */
const getText = (key: string) => AppConfig.kwHeaderI18n?.[key] ?? "";
/**
 * Replaces the current entry, so that Back doesn't lead to the view that was just left.
 */
const showStart = () => appHistory.replace("/");

/** What the calendar puts into the bar of all services. */
export function CalendarKWHeader({ userMarkup }: { userMarkup: string | undefined }) {
  const { urls, date, customLogo } = AppConfig;
  // While this is null the bar gets no day, and its icon goes by the clock in the given time zone.
  const today = useSelector(getCurrentDate);
  // When set, it reaches makeServices and also turns the suite's link into "/".
  const hideTuning = useSelector(({ settings }: CalendarState) => settings.disabledB2cTariffPromo);
  // At first it is as the server has drawn it, without what only the calendar knows.
  const [hasControls, setHasControls] = useState(false);
  // Effects don't run on the server, and in the browser they run only after the first drawing.
  // Starting with true would make that drawing differ from the server's markup, which React
  // expects to find unchanged when it takes the page over.
  useEffect(() => setHasControls(true), []);

  return (
    <KWHeader
      theme="light"
      lang={Localizer.getLocale()}
      getText={getText}
      services={makeServices(AppConfig, { hideTuning, getText })}
      currentService={CALENDAR}
      onCurrentServiceClick={showStart}
      allServicesLink={urls.all}
      zelmarLink={urls.zelmar}
      zelmar360Link={hideTuning ? "/" : urls.zelmar360}
      customLogoUrl={customLogo}
      timeZone={date.timezoneId}
      calendarDay={today === null ? undefined : getFields(today).day}
      countTallyraFn={AnalyticsCounter.send}
      userProps={{ markup: userMarkup, retpath: window.location.origin }}
      leftContent={hasControls && <HeaderGridNav />}
      rightContent={
        hasControls && (
          <>
            <HeaderTodoButton isFromKWHeader />
            <HeaderSettingsButton isFromKWHeader />
          </>
        )
      }
    />
  );
}
