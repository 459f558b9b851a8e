/*
 * Shows one reminder as a row of the event form and opens a screen to change it. The screen starts
 * with ready-made offers if the reminder is one of them, and otherwise with the full form. The
 * full form writes each change to the event form at once, so the state from before is remembered
 * on opening and put back on leaving. A new reminder opens its screen by itself and is removed if
 * that is left without a choice.
 */
import { upperFirst } from "es-toolkit";
import { useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import {
  buildNotificationOffset,
  DEFAULT_NOTIFICATION_CHANNEL,
  formatNotificationOffset,
  notificationUnits,
  parseNotificationOffset,
} from "../../../core/eventForm/notificationOffset.ts";
import type { EventNotification } from "../../../core/events/EventData.ts";
import { change } from "../../../core/forms/actions.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { useLatest } from "../../../kit/blocks/Popup2/useLatest.ts";
import { useInputLayer } from "../modalStack.ts";
import { PickerScreen, SaveButton } from "../PickerScreen.tsx";
import { RemoveButton } from "../RemoveButton.tsx";
import { RowButton } from "../RowButton.tsx";
import { useTouchForm } from "../touchForm.ts";
import { usePicker } from "../usePicker.ts";
import { NotificationForm } from "./NotificationForm.tsx";
import { NotificationOffers } from "./NotificationOffers.tsx";
import styles from "./notifications.module.css";

interface NotificationRowProps {
  /** Its path in the form. */
  name: string;
  notification: EventNotification;
  isAllDay: boolean;
  onDelete: () => void;
}

const { MINUTE, HOUR, DAY, WEEK } = notificationUnits;
/**
 * Offers for an event with hours. They are turned into strings below, to be compared with the
 * stored offset.
 */
const OFFERS = [
  { offset: 15, unit: MINUTE },
  { offset: 30, unit: MINUTE },
  { offset: 1, unit: HOUR },
  { offset: 12, unit: HOUR },
];
/**
 * Offers for whole days, where a count of 0 means the day of the event itself.
 */
const ALLDAY_OFFERS = [
  { offset: 0, unit: DAY },
  { offset: 1, unit: DAY },
  { offset: 2, unit: DAY },
  { offset: 1, unit: WEEK },
];

/** One reminder. It is edited in the form itself: the way back undoes that. */
export function NotificationRow({ name, notification, isAllDay, onDelete }: NotificationRowProps) {
  const { form } = useTouchForm();
  const dispatch = useDispatch();
  const { channel, offset, isNew } = notification;
  // The reminder as it was when the screen was last opened. A ref, since changing it needs no new
  // drawing.
  const before = useRef(notification);
  const [isSimple, setSimple] = useState(true);

  // Replaces the whole reminder in the form. Changes from the full form keep isNew, so a new
  // reminder can still be dropped by leaving after several of them.
  const write = (next: EventNotification) => dispatch(change(form, name, next));
  const leave = () => {
    sheet.close();
    if (isNew) {
      onDelete();
    } else {
      // Undoes what the full form has written since the screen was opened.
      write(before.current);
    }
  };
  // The function leave uses sheet, which is set only here, so it must not be called before this
  // line has run.
  const sheet = usePicker(leave);
  const inputs = useInputLayer(sheet.isOpen);

  const { time } = parseNotificationOffset(offset, isAllDay);
  // Takes the time of day from the reminder itself. With a fixed one, a whole-day reminder at
  // another hour would match none of the offers.
  const offers = (isAllDay ? ALLDAY_OFFERS : OFFERS).map((offer) =>
    buildNotificationOffset({ ...offer, time }, isAllDay),
  );
  const open = () => {
    // Has to happen before the first change, or leaving would bring back an edited state.
    before.current = notification;
    // The short list can show only the default channel and its own offsets. A reminder 45 minutes
    // before, for example, opens the full form.
    setSimple(channel === DEFAULT_NOTIFICATION_CHANNEL && offers.includes(offset));
    sheet.open();
  };
  /** Without the mark of a new one: the form knows no difference else. */
  const save = (text: string) => {
    sheet.close();
    write({ channel, offset: text });
  };

  // Gives the effect the newest open without depending on it. The function is new with each
  // render, and as a dependency it would open the screen again and again while the reminder is
  // new.
  const latestOpen = useLatest(open);
  useEffect(() => {
    if (isNew) {
      latestOpen.current();
    }
  }, [isNew, latestOpen]);

  return (
    <div className={`${styles.row} qa-TouchNotificationsFieldItem`}>
      <RowButton className={styles.words} onClick={open}>
        {upperFirst(formatNotificationOffset(offset, isAllDay))}{" "}
        {Localizer.get("notices", `channel_${channel}`)}
      </RowButton>
      <RemoveButton glyph="cross" size={14} onClick={onDelete} />
      <PickerScreen
        className="qa-TouchNotificationSettings"
        visible={sheet.isOpen}
        title={Localizer.get("notices", "popupTitle")}
        onBack={leave}
        rightControl={!isSimple && <SaveButton onClick={() => save(offset)} />}
      >
        {isSimple ? (
          <NotificationOffers
            offers={offers}
            value={isNew ? undefined : offset}
            isAllDay={isAllDay}
            onChange={save}
            onCustom={() => setSimple(false)}
          />
        ) : (
          <NotificationForm
            notification={notification}
            isAllDay={isAllDay}
            inputs={inputs}
            onChange={(changes) => write({ ...notification, ...changes })}
          />
        )}
      </PickerScreen>
    </div>
  );
}
