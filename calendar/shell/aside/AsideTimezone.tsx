/*
 * Shows the user's time zone as a short link with a list of zones sorted by offset. A choice is
 * sent as a settings update, and the control shows it once the store has the new zone.
 */
import { useMemo } from "react";
import { useDispatch, useSelector } from "react-redux";
import { LinkSelect } from "../../common/controls/LinkSelect.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { formatTimezone } from "../../core/timezones/formatTimezone.ts";
import { getTimezonesSortedByOffset, getUserTimezone } from "../../core/timezones/selectors.ts";

/** Not every zone has a name in the texts. */
const getName = (id: string) => Localizer.find("timezones", id) || id;

/** Chooses the zone in which all times are shown; the page then starts anew. */
export function AsideTimezone() {
  const dispatch = useDispatch();
  const chosen = useSelector(getUserTimezone);
  const timezones = useSelector(getTimezonesSortedByOffset);
  // The texts are formatted again only when the selector gives another array.
  const items = useMemo(
    () =>
      timezones.map((zone) => ({
        val: zone.id,
        cls: "qa-AsideTimezone-Item",
        text: formatTimezone(zone),
      })),
    [timezones],
  );
  // Must stay below the hooks, since they have to run in the same order at each render, with or
  // without a zone.
  if (!chosen) {
    return null;
  }
  // Closed, it shows just the offset: a formattedOffset of "+03:00" reads UTC+03:00, and the
  // zone's name is left to the title.
  return (
    <LinkSelect
      cls="qa-AsideTimezone"
      val={chosen.id}
      title={getName(chosen.id ?? "")}
      getCheckedText={() => `UTC${chosen.formattedOffset}`}
      items={items}
      onChange={(id) => {
        AnalyticsCounter.send(["Смена таймзоны", "Из боковой панели"]);
        const values = { tz: String(id) };
        dispatch(settingsActions.updateSettings({ values, options: { notify: true } }));
      }}
    />
  );
}
