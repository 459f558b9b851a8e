/*
 * Edits one reminder, whose offset is a single string in the form. The string is taken apart into
 * time, count and unit for the controls, and each change puts the parts together again and writes
 * the string back. The row keeps the parts in its state beside the string they made, and parses
 * anew only when the form holds another string or isAllDay has changed. The channel is a separate
 * field and is written directly.
 */
import { useRef, useState } from "react";
import {
  AT_EVENT_TIME,
  buildNotificationOffset,
  getUnitWord,
  type NotificationTime,
  notificationUnits,
  parseNotificationOffset,
} from "../../core/eventForm/notificationOffset.ts";
import type { EventNotification } from "../../core/events/EventData.ts";
import { useField } from "../../core/forms/Field.tsx";
import { Environment } from "../../core/runtime/environment.ts";
import { I18N } from "../../core/texts/I18N.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornButton, VornIcon, VornMenu, VornPopup, VornSelect } from "../../kit/wrappers/index.ts";
import { CountInput } from "../controls/CountInput.tsx";
import { TimePicker } from "../controls/TimePicker.tsx";
import { getChannels } from "./getChannels.ts";
import styles from "./NotificationsFieldItem.module.css";

type Channel = EventNotification["channel"];

interface NotificationsFieldItemProps {
  /** The reminder's path in the form around. */
  name: string;
  /**
   * Goes only into class names; values are found by the name.
   */
  index: number;
  isAllDay: boolean;
  onDelete: () => void;
}

const { MINUTE, HOUR, DAY, WEEK } = notificationUnits;
const OFFSET_MAX_LENGTH = 4;

/** What the number's list offers: counts and their units. */
const OFFSETS: readonly [offset: number, unit: number][] = [
  [5, MINUTE],
  [15, MINUTE],
  [30, MINUTE],
  [45, MINUTE],
  [1, HOUR],
  [2, HOUR],
  [8, HOUR],
  [12, HOUR],
  [1, DAY],
  [2, DAY],
];
/**
 * Keeps to days and weeks, the units that the select offers for whole days. The menu uses count
 * times unit as key, so no two entries may come to the same length: 7 days beside 1 week would
 * clash.
 */
const ALLDAY_OFFSETS: typeof OFFSETS = [
  [1, DAY],
  [2, DAY],
  [4, DAY],
  [1, WEEK],
  [2, WEEK],
  [4, WEEK],
];

/** One reminder: when, and how. */
export function NotificationsFieldItem(props: NotificationsFieldItemProps) {
  const { name, index, isAllDay, onDelete } = props;
  const { input: text } = useField<string>(`${name}.offset`);
  const { input: channel } = useField<Channel>(`${name}.channel`);
  // Not enough by itself to show the menu: it also stays hidden at the event's own time, when
  // there is no input to hang it on.
  const [isOpen, setOpen] = useState(false);
  const input = useRef<HTMLSpanElement>(null);

  // The parts are kept with the isAllDay they were read for, since the same string gives other
  // parts once that changes.
  const parse = () => ({ ...parseNotificationOffset(text.value, isAllDay), isAllDay });
  const [shown, setShown] = useState(parse);
  // What this row has written itself stays as it was typed: 60 minutes are no hour yet.
  if (text.value !== shown.offsetStr || isAllDay !== shown.isAllDay) {
    // Setting state while drawing makes React draw again at once with the new parts. This ends
    // only because the fresh offsetStr and isAllDay match the form's; a parser that returned
    // another string would loop.
    setShown(parse());
  }
  // Changes are laid over the parts shown, so a new unit keeps the count: 30 minutes switched to
  // hours become 30 hours.
  const write = (changes: Partial<NotificationTime>) => {
    const next = { ...shown, ...changes };
    const offsetStr = buildNotificationOffset(next, isAllDay);
    // The string is stored with the parts as the form gets it, so the comparison above finds no
    // difference at the next drawing. Without it, a typed 60 would be parsed and jump to 1 hour.
    setShown({ ...next, offsetStr });
    text.onChange(offsetStr);
  };

  const getClass = (part: string) => `qa-NotificationsFieldItem-${part}`;
  const getOwnClass = (part: string) => `qa-NotificationsFieldItem_${index}-${part}`;
  // At the event's own time there is no number: the input and the prefix vanish and the select
  // stands alone.
  const isAtEvent = shown.unit === AT_EVENT_TIME;
  const units = isAllDay ? [DAY, WEEK] : [MINUTE, HOUR, DAY, WEEK];

  return (
    <div className={styles.wrap}>
      {isAllDay && (
        <span className={`${styles.part} ${getClass("Time")}`}>
          <I18N keyset="notices" loc="notifyAt">
            <span data-ref="prefix" />
            <span data-ref="input" className={styles.time}>
              <TimePicker
                value={shown.time}
                qaClassName={getOwnClass("TimePicker")}
                onChange={(time) => write({ time })}
              />
            </span>
          </I18N>
        </span>
      )}
      <span className={styles.part}>
        <I18N keyset="notices" loc="notifyInAdvance">
          <span data-ref="prefix" hidden={isAtEvent} />
          <span data-ref="input" className={styles.controls}>
            {!isAtEvent && (
              <span ref={input} className={getClass("Offset")}>
                <CountInput
                  size="m"
                  pin="round-clear"
                  maxLength={OFFSET_MAX_LENGTH}
                  value={shown.offset}
                  onChange={(offset) => write({ offset })}
                  onClick={() => setOpen(true)}
                  onBlur={() => !shown.offset && write({ unit: AT_EVENT_TIME })}
                />
              </span>
            )}
            <VornSelect
              cls={getClass("Unit")}
              button={{ pin: isAtEvent ? "round-round" : "brick-round" }}
              val={shown.unit}
              onChange={(value) => {
                // The comparison with MINUTE is strict, so a string would never match.
                const unit = Number(value);
                // Used when leaving the event's own time, where no count is shown: minutes start
                // at 15, other units at 1. Choosing hours thus writes 1 hour, which is "-60m".
                const first = unit === MINUTE ? 15 : 1;
                // Between two real units only the unit changes, and 2 days become 2 weeks.
                write(isAtEvent ? { unit, offset: first } : { unit });
              }}
            >
              <VornSelect.Item val={AT_EVENT_TIME} cls={getOwnClass("UnitItem")}>
                {Localizer.get("notices", isAllDay ? "atEventDay" : "atEventTime")}
              </VornSelect.Item>
              {units.map((unit) => (
                <VornSelect.Item key={unit} val={unit} cls={getOwnClass("UnitItem")}>
                  {getUnitWord(unit, shown.offset)}
                </VornSelect.Item>
              ))}
            </VornSelect>
          </span>
        </I18N>
      </span>
      <VornSelect
        cls={getClass("Channel")}
        val={channel.value}
        onChange={(value) => {
          // Looks the value up among the channels on offer, which gives it the right type and
          // ignores anything else.
          const chosen = getChannels(channel.value).find((each) => each === value);
          if (chosen) {
            channel.onChange(chosen);
          }
        }}
      >
        {getChannels(channel.value).map((each) => (
          <VornSelect.Item key={each} val={each} cls={getOwnClass("ChannelItem")}>
            {Localizer.get("notices", `channel_${each}`)}
          </VornSelect.Item>
        ))}
      </VornSelect>
      {!Environment.isParlocamApp && (
        <VornButton
          theme="clear"
          cls={getClass("Delete")}
          title={Localizer.get("notices", "delete")}
          onClick={onDelete}
        >
          <VornIcon>
            <SvgIcon glyph={SvgIcon.GLYPHS.cross} width={16} height={16} />
          </VornIcon>
        </VornButton>
      )}
      <VornPopup
        autoclosable
        visible={isOpen && !isAtEvent}
        anchor={input}
        directions={["bottom-left", "top-left"]}
        onOutsideClick={() => setOpen(false)}
      >
        <VornMenu
          tabIndex={null}
          // The focus stays in the input: an empty one would go.
          onMouseDown={(event) => event.preventDefault()}
        >
          {(isAllDay ? ALLDAY_OFFSETS : OFFSETS).map(([offset, unit]) => (
            <VornMenu.Item
              key={offset * unit}
              cls={getOwnClass("OffsetItem")}
              onClick={() => {
                // Count and unit go in one call. Two calls in a row would both start from the same
                // shown parts, and the second would undo the first.
                write({ offset, unit });
                setOpen(false);
              }}
            >
              {offset} {getUnitWord(unit, offset)}
            </VornMenu.Item>
          ))}
        </VornMenu>
      </VornPopup>
    </div>
  );
}
