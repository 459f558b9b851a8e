/*
 * Draws the first tab of the settings: three choices, for the start of the week, the start of the
 * day and the time zone, and below them a column of switches. The fields are tied to the
 * surrounding form by their names, so this code saves nothing itself. Which switches appear
 * depends on the configuration of the mail domain, on whether this is a company's calendar and on
 * the state of the store.
 */
import { useSelector } from "react-redux";
import { SidebarsFormSection } from "../../common/panel/layout.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { useField } from "../../core/forms/Field.tsx";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { isSpaceshipForced } from "../../core/status/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { formatTimezone } from "../../core/timezones/formatTimezone.ts";
import { getTimezonesSortedByOffset } from "../../core/timezones/selectors.ts";
import { HALF_HOURS } from "../../event/controls/timeText.ts";
import { Choice, type LabelledFlag, Switch } from "./controls.tsx";

/**
 * The numbers are what the setting stores, counted from Sunday as 0, in the order in which the
 * days are offered.
 */
const WEEK_STARTS = [
  [1, "weekDay_Monday"],
  [6, "weekDay_Saturday"],
  [0, "weekDay_Sunday"],
] as const;

/**
 * The place in this list is used as the value of `dayStartHour`, so it has to hold every full hour
 * in order from midnight: "08:00" is at index 8 and is saved as 8.
 */
const HOURS = HALF_HOURS.filter((time) => time.endsWith(":00"));

/** Shown where the user's mail domain allows them. */
function getSwitches(isTimelineForced: boolean): [name: LabelledFlag, qa: string, isOn: unknown][] {
  const { domainConfig: allowed } = AppConfig;
  // Both settings for meeting links need the domain's permission and a company's calendar.
  const hasMeetings = allowed.enableParlocam && Environment.isCorp;
  // The third entry decides whether a switch is drawn, not whether it is on. It is only tested for
  // truth, so a flag missing from the configuration hides its switch. The order here is the order
  // on the screen.
  return [
    ["showWeekNumber", "ShowWeekNumber", true],
    ["showWeekends", "ShowWeekends", true],
    ["showTodosInGrid", "ShowTodosInGrid", true],
    ["showAvailabilityToAnyone", "ShowAvailability", allowed.enableSettingShowAvailabilityToAnyone],
    ["letParticipantsEdit", "LetParticipantsEdit", allowed.enableSettingLetParticipantsEdit],
    [
      "isSpaceshipActivated",
      "IsSpaceshipActivated",
      allowed.enableSettingSpaceship && !isTimelineForced,
    ],
    ["showShortForm", "ShowShortForm", allowed.enableSettingShowShortForm],
    ["parlocam_addLinkEnabled", "ParlocamEnabled", hasMeetings],
    ["parlocam_allowExternal", "ParlocamExternalUsers", hasMeetings],
  ];
}

export function SettingsCommon() {
  const timezones = useSelector(getTimezonesSortedByOffset);
  // Where the timeline is forced there is nothing to choose, so its switch is left out.
  const isTimelineForced = useSelector(isSpaceshipForced);
  // Read from the form, not from the saved settings: turning links off disables the switch for
  // external users at once, before saving. That switch stays visible, unlike those that are not
  // allowed.
  const { input: meetingLinks } = useField<boolean>("parlocam_addLinkEnabled");
  return (
    <>
      <Choice
        name="weekStartDay"
        title={Localizer.get("settings", "weekStartDay")}
        qa="qa-SettingsWeekStartDay"
        options={WEEK_STARTS.map(([value, key]) => ({
          value,
          text: Localizer.get("settings", key),
        }))}
      />
      <Choice
        name="dayStartHour"
        title={Localizer.get("settings", "dayStartHour")}
        qa="qa-SettingsDayStartHour"
        options={HOURS.map((text, value) => ({ value, text }))}
      />
      <Choice
        name="tz"
        title={Localizer.get("settings", "tz")}
        qa="qa-SettingsTimezone"
        options={timezones.map((zone) => ({ value: zone.id ?? "", text: formatTimezone(zone) }))}
        onChange={() => AnalyticsCounter.send(["Смена таймзоны", "Из настроек"])}
      />
      <SidebarsFormSection>
        {getSwitches(isTimelineForced)
          .filter(([, , isOn]) => isOn)
          .map(([name, qa]) => (
            <Switch
              key={name}
              name={name}
              qa={`qa-SettingsMisc-${qa}`}
              disabled={name === "parlocam_allowExternal" && !meetingLinks.value}
            />
          ))}
      </SidebarsFormSection>
    </>
  );
}
