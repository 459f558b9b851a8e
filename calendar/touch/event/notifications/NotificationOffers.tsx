/*
 * Lists ready-made reminders to choose from with one tap, and a last row that leads to a free
 * choice. It holds no state: the chosen offset goes up as it is, and an empty choice is dropped.
 */
import { upperFirst } from "es-toolkit";
import { TouchMenu } from "../../../common/touchControls/TouchMenu.tsx";
import {
  DEFAULT_NOTIFICATION_CHANNEL,
  formatNotificationOffset,
} from "../../../core/eventForm/notificationOffset.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { ChoiceRow } from "../ChoiceRow.tsx";
import styles from "./notifications.module.css";

interface NotificationOffersProps {
  /** Offsets, as the form holds them. */
  offers: readonly string[];
  /** None of a new one: every tap is a choice. */
  value: string | undefined;
  /**
   * Decides how an offset is put into words.
   */
  isAllDay: boolean;
  /**
   * Takes one of the offers, unchanged.
   */
  onChange: (offset: string) => void;
  /**
   * Asks the owner to show the full form instead.
   */
  onCustom: () => void;
}

/** The reminders that most users want. */
export const NotificationOffers = (props: NotificationOffersProps) => (
  <>
    <TouchMenu
      className={styles.menu}
      value={props.value}
      onChange={(offset) => offset && props.onChange(offset)}
    >
      {props.offers.map((offset) => (
        <TouchMenu.Item key={offset} value={offset}>
          {upperFirst(formatNotificationOffset(offset, props.isAllDay))}{" "}
          {Localizer.get("notices", `channel_${DEFAULT_NOTIFICATION_CHANNEL}`)}
        </TouchMenu.Item>
      ))}
    </TouchMenu>
    <ChoiceRow onClick={props.onCustom}>{Localizer.get("common", "otherOption")}</ChoiceRow>
  </>
);
