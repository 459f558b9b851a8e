import type { ReactElement } from "react";
import { shallowEqual, useSelector } from "react-redux";
import { calendarServices } from "../../../settings.ts";
import { getShowDateQuery } from "../../common/router.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
  getInvitedEmailsSelector,
  getMinutesLeftSelector,
  isLoadingAttendees,
  isLoadingOptionalAttendees,
  isOneToOneMeetingSelector,
} from "../../core/eventForm/selectors.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Session } from "../../core/runtime/session.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import type { SendMetric } from "../fields/fieldProps.ts";
import { type ChatLink, getTgButtonConfig } from "../links/chatLink.ts";
import { getEventOccurrenceUrl } from "../links/eventUrl.ts";
import { getCloneUrl } from "./cloneQuery.ts";
import { RoundButton } from "./RoundButton.tsx";

export interface OuterButtonsProps {
  form: string;
  /** The event that is shown. */
  draft: EventRecord;
  isCreating?: boolean | undefined;
  isDeleting?: boolean | undefined;
  isSubmitting?: boolean | undefined;
  /** The buttons that the place of the bar wants. */
  buttonCall?: boolean | undefined;
  buttonWrite?: boolean | undefined;
  buttonClone?: boolean | undefined;
  sendMetric: SendMetric;
}

function selectChat(state: CalendarState, form: string, draft: EventRecord): ChatLink | null {
  const values = getFormValuesSelector(form)(state);
  return values && Environment.isCorp
    ? getTgButtonConfig(
        values,
        state.settings.login ?? "",
        getEventOccurrenceUrl(draft, getShowDateQuery()),
        isOneToOneMeetingSelector(form)(state),
      )
    : null;
}

/** Those that lead away from the event, by importance. One that has nowhere to lead is null, yet keeps its place. */
export function useOuterButtons(props: OuterButtonsProps): (ReactElement | null)[] {
  const { form, draft, isCreating, isDeleting, isSubmitting, sendMetric } = props;
  const chat = useSelector((state: CalendarState) => selectChat(state, form, draft), shallowEqual);
  const id = useSelector((state: CalendarState) => getFormValuesSelector(form)(state)?.id);
  const initial = useSelector(getFormInitialValuesSelector(form));
  const emails = useSelector(getInvitedEmailsSelector(form));
  const isGoingOn = useSelector((state: CalendarState) => getMinutesLeftSelector(form)(state) > 0);
  const isLoading = useSelector(
    (state: CalendarState) => isLoadingAttendees(state) || isLoadingOptionalAttendees(state),
  );
  const { slackEventChat } = AppConfig.services;
  const buttons: (ReactElement | null | false | undefined)[] = [
    chat && (
      <RoundButton
        key="chat"
        url={chat.url}
        target="_blank"
        title={chat.text}
        glyph={SvgIcon.GLYPHS.tg}
        onClick={() => AnalyticsCounter.send(["Событие", "Переход по кнопке создания чата"])}
      />
    ),
    Environment.isCorp && id && slackEventChat ? (
      <RoundButton
        key="slack"
        url={slackEventChat + id}
        target="_blank"
        title={Localizer.get("event", "button_slack")}
        glyph={SvgIcon.GLYPHS.slack}
        iconSize={32}
      />
    ) : null,
    props.buttonCall &&
      (Environment.isCorp && !isCreating ? (
        <RoundButton
          key="call"
          cls="qa-EventForm-CallButton"
          action={isGoingOn}
          url={`${calendarServices.videoMeetings}/events/${draft.id}`}
          target="_blank"
          title={Localizer.get("event", "createConferenceCall")}
          glyph={SvgIcon.GLYPHS.camera}
          onClick={() => sendMetric("Запустить конференцию")}
        />
      ) : null),
    props.buttonWrite && emails.length > 0 && (
      <RoundButton
        key="write"
        cls="qa-EventFormWriteInvitees"
        disabled={Boolean(isSubmitting || isDeleting || isLoading)}
        url={
          AppConfig.urls.mailCompose +
          toSearch({ uid: Session.uid, to: emails.join(","), subject: initial?.name })
        }
        target="_blank"
        title={Localizer.get("event", "button_write")}
        glyph={SvgIcon.GLYPHS.mail}
        onClick={() => sendMetric("Написать участникам")}
      />
    ),
    props.buttonClone && initial && (
      <RoundButton
        key="clone"
        cls="qa-CloneEvent"
        disabled={isLoading}
        url={getCloneUrl(initial)}
        target="_blank"
        title={Localizer.get("event", "button_clone")}
        glyph={SvgIcon.GLYPHS.copy}
      />
    ),
  ];
  return buttons.filter((button) => button !== false && button !== undefined);
}
