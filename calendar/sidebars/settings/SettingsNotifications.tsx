/*
 * Lays out the notification part of the settings form: the address for mail, the phone, quiet
 * hours and dates, invitations, and to-do mails. It holds no state and takes no props. Controls
 * get the name of a field and read and write it through useField in controls.tsx, so this has to
 * be drawn where the form's fields are available. The names come from settingsValues.ts, which
 * also decides which of them are sent together. The phone is no field of the form: it is only
 * shown, with a link that opens the page for changing it in a new tab.
 */
import { SidebarsFormCheckbox, SidebarsFormSection } from "../../common/panel/layout.tsx";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { I18N } from "../../core/texts/I18N.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Link } from "../../kit/wrappers/index.ts";
import { Choice, InlineDate, InlineSwitch, InlineTime, Switch } from "./controls.tsx";
import styles from "./Settings.module.css";

/**
 * The two quiet times name each other in "other", so with 23:00 as the start, 23:00 is disabled in
 * the list for the end. The dates are bound on one side only: the end has "earliest", while the
 * start may be moved past the end, and getConsequences then pulls the end along. A data-ref needs
 * to be unique only within its own sentence: "checkbox" and "time" serve both to-do rows.
 */
export function SettingsNotifications() {
  // Nothing here subscribes to AppConfig, so a later change to it doesn't redraw the section.
  // Without emails the choice has no options. The two domainConfig flags hide just the controls:
  // the fields behind them stay among the form's values.
  const { user, urls, domainConfig } = AppConfig;
  return (
    <>
      <Choice
        name="email"
        title={Localizer.get("settings", "email")}
        qa="qa-SettingsEmail"
        options={(user.emails ?? []).map(({ address }) => ({ value: address, text: address }))}
      />
      <SidebarsFormSection title={Localizer.get("settings", "phone")}>
        {user.phone && <span className={styles.phone}>{user.phone}</span>}
        <Link url={urls.phones} target="_blank">
          {Localizer.get("settings", user.phone ? "changePhone" : "addPhone")}
        </Link>
      </SidebarsFormSection>
      <SidebarsFormSection title={Localizer.get("settings", "doNotSendNotifications")}>
        <SidebarsFormCheckbox className="qa-SettingsBlockNotifications-Time">
          <I18N keyset="settings" loc="doNotSendNotificationsTimeRange" className={styles.sentence}>
            <InlineSwitch data-ref="timeRangeCheckbox" name="hasNoNotificationsTimeRange" />
            <InlineTime
              data-ref="timeRangeFrom"
              name="noNotificationsFromTime"
              other="noNotificationsToTime"
            />
            <InlineTime
              data-ref="timeRangeTo"
              name="noNotificationsToTime"
              other="noNotificationsFromTime"
            />
          </I18N>
        </SidebarsFormCheckbox>
        <SidebarsFormCheckbox className="qa-SettingsBlockNotifications-Date">
          <I18N keyset="settings" loc="doNotSendNotificationsDateRange" className={styles.sentence}>
            <InlineSwitch data-ref="dateRangeCheckbox" name="hasNoNotificationsDateRange" />
            <InlineDate data-ref="dateRangeFrom" name="noNotificationsSinceDate" />
            <InlineDate
              data-ref="dateRangeTo"
              name="noNotificationsUntilDate"
              earliest="noNotificationsSinceDate"
            />
          </I18N>
        </SidebarsFormCheckbox>
        {domainConfig.enableSettingNoNotificationsDuringAbsence && (
          <SidebarsFormCheckbox>
            <InlineSwitch name="noNotificationsDuringAbsence">
              {Localizer.get("settings", "doNotSendNotificationsDuringAbsence")}
            </InlineSwitch>
          </SidebarsFormCheckbox>
        )}
      </SidebarsFormSection>
      <SidebarsFormSection title={Localizer.get("settings", "eventInvitations")}>
        <Switch name="autoAcceptEventInvitations" qa="qa-SettingsEventInvitations-AutoAccept" />
        {domainConfig.enableSettingRemindUndecided && (
          <Switch name="remindUndecided" qa="qa-SettingsEventInvitations-RemindUndecided" />
        )}
      </SidebarsFormSection>
      <SidebarsFormSection title={Localizer.get("settings", "todoNotifications")}>
        <SidebarsFormCheckbox className="qa-SettingsTodoNotifications-Planned">
          <I18N keyset="settings" loc="notifyAboutPlannedTodo" className={styles.sentence}>
            <InlineSwitch data-ref="checkbox" name="notifyAboutPlannedTodo" />
            <InlineTime data-ref="time" name="plannedTodoEmailTime" />
          </I18N>
        </SidebarsFormCheckbox>
        <SidebarsFormCheckbox className="qa-SettingsTodoNotifications-Expired">
          <I18N keyset="settings" loc="notifyAboutExpiredTodo" className={styles.sentence}>
            <InlineSwitch data-ref="checkbox" name="notifyAboutExpiredTodo" />
            <InlineTime data-ref="time" name="expiredTodoEmailTime" />
          </I18N>
        </SidebarsFormCheckbox>
      </SidebarsFormSection>
    </>
  );
}
