/*
 * Holds the buttons that lead from an event to other services: mail, a video call and chats. Each
 * builds an address from the event, the form or the settings and hands it to `LinkButton`, which
 * does the leaving. Those that depend on a condition draw nothing when it isn't met: the mail
 * needs addressees, the call a network, and the Tg chat form values and a config made from them.
 */
import { useSelector } from "react-redux";
import { calendarServices } from "../../../../settings.ts";
import { getShowDateQuery } from "../../../common/router.tsx";
import { AnalyticsCounter } from "../../../core/analytics/AnalyticsCounter.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
  getInvitedEmailsSelector,
  getMinutesLeftSelector,
  isOneToOneMeetingSelector,
} from "../../../core/eventForm/selectors.ts";
import type { EventRecord } from "../../../core/events/EventRecord.ts";
import { encodeText } from "../../../core/monitoring/encodeText.ts";
import { toSearch } from "../../../core/router/queryParams.ts";
import { AppConfig } from "../../../core/runtime/appConfig.ts";
import { Session } from "../../../core/runtime/session.ts";
import { getSettings } from "../../../core/settings/selectors.ts";
import { isOffline } from "../../../core/status/selectors.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { getTgButtonConfig } from "../../../event/links/chatLink.ts";
import { getEventOccurrenceUrl } from "../../../event/links/eventUrl.ts";
import { useTouchForm } from "../touchForm.ts";
import { LinkButton } from "./LinkButton.tsx";
import styles from "./views.module.css";

interface EventLinkProps {
  event: EventRecord;
}

/** Writes a mail to those who were invited and didn't decline. */
export function TouchWriteInvitees() {
  const { form, sendMetric } = useTouchForm();
  const emails = useSelector(getInvitedEmailsSelector(form));
  // Taken from the initial values, so a name that is being changed doesn't reach the subject
  // before it becomes the form's initial one.
  const subject = useSelector(getFormInitialValuesSelector(form))?.name ?? "";
  if (emails.length === 0) {
    return null;
  }
  // One list serves both addresses. `toSearch` builds the query of the web address, while the
  // `mailto:` one is put together by hand and has to encode the subject itself.
  const to = emails.join(",");
  return (
    <div className={styles.button}>
      <LinkButton
        glyph="mail"
        url={`${AppConfig.urls.mailCompose}${toSearch({ uid: Session.uid, to, subject })}`}
        // A value of its own: no "&" of a title may add addressees.
        hostUrl={`mailto:${to}?subject=${encodeText(subject)}`}
        text={Localizer.get("event", "button_write")}
        onClick={() => sendMetric('Нажатие на "Написать участникам"')}
      />
    </div>
  );
}

/**
 * Offers to start a video call for the event, and disappears while there is no network.
 */
export function TouchConferenceCall({ event }: EventLinkProps) {
  const { form, sendMetric } = useTouchForm();
  // The button stands out only while this is above 0; at 0 or below it stays, in the normal theme.
  const minutesLeft = useSelector(getMinutesLeftSelector(form));
  const isAway = useSelector(isOffline);
  return (
    !isAway && (
      <LinkButton
        glyph="camera"
        theme={minutesLeft > 0 ? "action" : "normal"}
        url={`${calendarServices.videoMeetings}/events/${event.id}`}
        text={Localizer.get("event", "createConferenceCallShort")}
        onClick={() => sendMetric('Нажатие на "Собрать видеоконференцию"')}
      />
    )
  );
}

/**
 * Needs neither the form nor the store: the address is the configured prefix with the event's id
 * right behind it, without a separator, so the prefix must bring its own.
 */
export const TouchSlackChat = ({ event }: EventLinkProps) => (
  <LinkButton
    glyph="slack"
    iconSize={32}
    url={`${AppConfig.services.slackEventChat ?? ""}${event.id}`}
    text={Localizer.get("event", "button_slack_short")}
  />
);

/**
 * `getTgButtonConfig` decides whether there is a button at all, and also supplies its address and
 * text.
 */
export function TouchTgChat({ event }: EventLinkProps) {
  const { form } = useTouchForm();
  const values = useSelector(getFormValuesSelector(form));
  const { login } = useSelector(getSettings);
  const isOneToOne = useSelector(isOneToOneMeetingSelector(form));
  // Made with the date that the calendar shows, so that the chat is given the address of an
  // occurrence.
  const address = getEventOccurrenceUrl(event, getShowDateQuery());
  // Uses the current form values, so the config follows what is typed. It isn't asked for before
  // the form has values.
  const chat = values && getTgButtonConfig(values, login ?? "", address, isOneToOne);
  return (
    chat && (
      <LinkButton
        glyph="tg"
        {...chat}
        onClick={() => AnalyticsCounter.send(["Событие", "Переход по кнопке создания чата"])}
      />
    )
  );
}
