/*
 * Supplies the shared pieces from which both views of meeting times are built: a titled group, a
 * line in it, the button for a room or a time, and a note on how long a series is free. They hold
 * no state; whether something is chosen and what a click does comes from the caller.
 */
import type { ReactNode, Ref } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { format, parse } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import styles from "./items.module.css";

interface GroupProps {
  /**
   * When it is missing or empty, the title element is left out altogether.
   */
  title?: string | undefined;
  children: ReactNode;
}

export const SuggestMeetingTimesGroup = ({ title, children }: GroupProps) => (
  <div className={classNames("qa-MeetingTimes-Group", styles.group)}>
    {title && <div className={styles.title}>{title}</div>}
    <div className={styles.content}>{children}</div>
  </div>
);

export const SuggestMeetingTimesGroupItem = ({ children }: { children: ReactNode }) => (
  <div className={styles.line}>{children}</div>
);

interface ItemProps {
  /**
   * Goes to the button together with the handlers below, through the rest props. The button's type
   * is set after that spread, so a click cannot submit the form around it.
   */
  ref?: Ref<HTMLButtonElement>;
  /**
   * Sets aria-pressed as well as the look. Hovering changes the look alone, so it is not announced
   * as a choice.
   */
  isActive: boolean;
  /** Looks chosen while the pointer rests on it. */
  hoverableActive?: boolean;
  /** The card about it is open. */
  hovered?: boolean | undefined;
  onClick?: (() => void) | undefined;
  /**
   * Left to whatever wraps the item; the item itself does not track the pointer and learns of it
   * through hovered.
   */
  onMouseEnter?: (() => void) | undefined;
  onMouseLeave?: (() => void) | undefined;
  children: ReactNode;
}

/** A room or a time that can be taken. */
export const SuggestMeetingTimesItem = ({
  isActive,
  hoverableActive = false,
  hovered,
  children,
  ...button
}: ItemProps) => (
  <button
    {...button}
    type="button"
    aria-pressed={isActive}
    className={classNames(
      "qa-MeetingTimes-Item",
      styles.item,
      (isActive || (hoverableActive && hovered)) && styles.active,
      hoverableActive && styles.hoverable,
    )}
  >
    {children}
  </button>
);

interface DueDateProps {
  text: "resourceDueDate" | "optionDueDate";
  /** The last day of the series that is free; nothing when all are. */
  dueDate: string | undefined;
}

/**
 * Without a due date nothing is drawn, so callers can place it after every item without a check.
 */
export const SuggestMeetingTimesDueDate = ({ text, dueDate }: DueDateProps) =>
  dueDate ? (
    <span className={styles.note}>
      {Localizer.get("suggestMeetingTimes", text, {
        date: format(parse(dueDate), Localizer.get("dateFormats", "D_MMMM")),
      })}
    </span>
  ) : null;
