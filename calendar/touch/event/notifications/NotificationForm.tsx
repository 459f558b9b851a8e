/*
 * Edits the time and the channel of one reminder. The stored offset is a string, which is parsed
 * into a count, a unit and a time of day for the controls. Each change is built into a string
 * again and handed up through onChange, so the parent's value and the local parts move together.
 * The local parts are kept because different ones can mean the same time.
 */
import { range } from "es-toolkit";
import { useState } from "react";
import { TouchMenu } from "../../../common/touchControls/TouchMenu.tsx";
import {
  AT_EVENT_TIME,
  buildNotificationOffset,
  getUnitWord,
  type NotificationTime,
  notificationUnits,
  parseNotificationOffset,
} from "../../../core/eventForm/notificationOffset.ts";
import type { EventNotification } from "../../../core/events/EventData.ts";
import { I18N } from "../../../core/texts/I18N.tsx";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { getChannels } from "../../../event/notifications/getChannels.ts";
import { TouchEventFormField } from "../../../event/rows/TouchEventFormField.tsx";
import type { LayerInputs } from "../modalStack.ts";
import { TouchSelect, TouchTimeInput } from "../NativeSelect.tsx";
import styles from "./notifications.module.css";

interface NotificationFormProps {
  notification: EventNotification;
  isAllDay: boolean;
  inputs: LayerInputs;
  /**
   * Gets only the fields that changed; the owner merges them into the reminder.
   */
  onChange: (changes: Partial<EventNotification>) => void;
}

const { MINUTE, HOUR, DAY, WEEK } = notificationUnits;
/**
 * From 1 to 60, as the end of a range is not part of it.
 */
const COUNTS = range(1, 61);
/** Gives the word that stands with most numbers. */
const MANY = 5;

/** Any time before an event, and any way to be reminded. */
export function NotificationForm(props: NotificationFormProps) {
  const { notification, isAllDay, inputs, onChange } = props;
  const { offset: text, channel } = notification;
  const [shown, setShown] = useState(() => parseNotificationOffset(text, isAllDay));
  // What was chosen here stays as it was: 60 minutes are no hour yet.
  if (text !== shown.offsetStr) {
    // Setting state while rendering makes React render again at once with the new parts. The
    // comparison ends this, as the parsed parts are expected to carry the same string.
    setShown(parseNotificationOffset(text, isAllDay));
  }
  // Keeps the new string locally as well as handing it up. When it comes back as a prop, it equals
  // the local one and isn't parsed again, so a chosen 60 minutes doesn't turn into one hour. An
  // emptied time field doesn't get this far.
  const write = (changes: Partial<NotificationTime>) => {
    const next = { ...shown, ...changes };
    const offsetStr = buildNotificationOffset(next, isAllDay);
    setShown({ ...next, offsetStr });
    onChange({ offset: offsetStr });
  };

  const { offset, unit, time } = shown;
  const isAtEvent = unit === AT_EVENT_TIME;
  const atEvent = Localizer.get("notices", isAllDay ? "atEventDay" : "atEventTime");
  // A whole day has no hour to count back from, so only days and weeks are offered.
  const units = isAllDay ? [DAY, WEEK] : [MINUTE, HOUR, DAY, WEEK];
  // At the time of the event there is no count to fit the word to. The options then show "N" and
  // the word that goes with 5.
  const toWord = (each: number) =>
    isAtEvent
      ? Localizer.get("notices", "formattedOffset_inAdvance", {
          offset: "N",
          unit: getUnitWord(each, MANY),
        })
      : getUnitWord(each, offset);

  return (
    <>
      <TouchEventFormField editingTheme title={Localizer.get("notices", "fieldTitle_offset")}>
        {isAllDay && (
          <div className={styles.line}>
            <I18N keyset="notices" loc="notifyAt">
              <span data-ref="prefix" />
              <TouchTimeInput
                {...inputs}
                data-ref="input"
                value={time}
                onChange={({ target }) => target.value && write({ time: target.value })}
              />
            </I18N>
          </div>
        )}
        <div className={styles.line}>
          <I18N keyset="notices" loc="notifyInAdvance">
            <span data-ref="prefix" hidden={isAtEvent} />
            <span data-ref="input" className={styles.controls}>
              {!isAtEvent && (
                <TouchSelect
                  {...inputs}
                  value={offset}
                  onChange={(count) => write({ offset: Number(count) })}
                >
                  {COUNTS.map((count) => (
                    <option key={count} value={count}>
                      {count}
                    </option>
                  ))}
                </TouchSelect>
              )}
              <TouchSelect
                {...inputs}
                value={unit}
                renderValue={() => (isAtEvent ? atEvent : getUnitWord(unit, offset))}
                onChange={(value) => {
                  const next = Number(value);
                  // Coming from the time of the event, no count was shown, so a fitting one is
                  // set: 15 for minutes, otherwise 1. Between other units the count stays, and 30
                  // minutes become 30 hours.
                  const first = next === MINUTE ? 15 : 1;
                  write(isAtEvent ? { unit: next, offset: first } : { unit: next });
                }}
              >
                <option value={AT_EVENT_TIME}>{atEvent}</option>
                {units.map((each) => (
                  <option key={each} value={each}>
                    {toWord(each)}
                  </option>
                ))}
              </TouchSelect>
            </span>
          </I18N>
        </div>
      </TouchEventFormField>
      <TouchEventFormField editingTheme title={Localizer.get("notices", "fieldTitle_channel")}>
        <TouchMenu
          className={styles.menu}
          value={channel}
          onChange={(chosen) => chosen && onChange({ channel: chosen })}
        >
          {getChannels(channel).map((each) => (
            <TouchMenu.Item key={each} value={each}>
              {Localizer.get("notices", `channel_${each}`)}
            </TouchMenu.Item>
          ))}
        </TouchMenu>
      </TouchEventFormField>
    </>
  );
}
