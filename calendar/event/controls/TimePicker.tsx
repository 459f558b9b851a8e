import { useEffect, useRef, useState } from "react";
import { scrollIntoViewIfNeeded } from "../../common/scrollIntoViewIfNeeded.ts";
import { useChange } from "../../kit/blocks/core/useChange.ts";
import {
  inputKeyCodes,
  VornMenu,
  VornPopup,
  VornTextinput,
  type VornTextinputProps,
} from "../../kit/wrappers/index.ts";
import styles from "./TimePicker.module.css";
import { completeTime, HALF_HOURS, isTime, toHalfHour } from "./timeText.ts";

export interface TimePickerProps {
  /** "HH:mm", as what is reported. */
  value: string;
  onChange: (time: string) => void;
  /** Earlier times are neither offered nor taken. */
  minTime?: string | undefined;
  size?: VornTextinputProps["size"];
  disabled?: boolean | undefined;
  /** The shapes of the input's ends, such as "brick-clear". */
  pin?: string | undefined;
  /** The class by which tests find the input; the list's items have it with "-Item". */
  qaClassName?: string | undefined;
}

/** An input for a time of day; a click opens a list of half hours. */
export function TimePicker(props: TimePickerProps) {
  const { value, onChange, minTime, size = "m", disabled, pin, qaClassName } = props;
  const [text, setText] = useState(value);
  const [isOpen, setOpen] = useState(false);
  const wrap = useRef<HTMLSpanElement>(null);
  const input = useRef<HTMLInputElement>(null);
  const list = useRef<HTMLDivElement>(null);
  useChange(value, setText);

  const times = HALF_HOURS.filter((time) => isTime(time, minTime));
  const nearest = times.indexOf(toHalfHour(value));

  // biome-ignore lint/correctness/useExhaustiveDependencies: once the list has opened, and has its place
  useEffect(() => {
    const item = isOpen && list.current?.querySelectorAll("[role=option]")[nearest];
    if (item) {
      scrollIntoViewIfNeeded(item, false);
    }
  }, [isOpen]);

  const choose = (time: string) => {
    onChange(time);
    setText(time);
    setOpen(false);
    input.current?.focus();
  };

  return (
    <span className={`${styles.picker} time-picker`}>
      <span ref={wrap} className={styles.wrap}>
        <VornTextinput
          cls={qaClassName}
          size={size}
          disabled={disabled}
          pin={pin}
          text={text}
          innerRef={input}
          onChange={(typed) => {
            const next = completeTime(typed, text);
            setText(next);
            if (isTime(next, minTime)) {
              onChange(next);
            }
          }}
          onBlur={() => setText(value)}
          controlAttrs={{
            maxLength: 5,
            onClick({ currentTarget }) {
              currentTarget.select();
              setOpen(true);
            },
            onKeyDown({ keyCode }) {
              // The list closes by Escape itself: else what stands around it would, too.
              if (keyCode !== inputKeyCodes.ESC) {
                setOpen(false);
              }
            },
          }}
        />
      </span>
      <VornPopup
        autoclosable
        visible={isOpen}
        anchor={wrap}
        directions={["bottom-left", "top-left"]}
        onOutsideClick={() => setOpen(false)}
      >
        <div ref={list}>
          <VornMenu
            type="radio"
            val={value}
            tabIndex={null}
            style={{ minWidth: 96, maxHeight: 140 }}
            // The focus stays in the input.
            onMouseDown={(event) => event.preventDefault()}
            onClick={(_, time) => choose(String(time))}
          >
            {times.map((time) => (
              <VornMenu.Item key={time} val={time} cls={qaClassName && `${qaClassName}-Item`}>
                {time}
              </VornMenu.Item>
            ))}
          </VornMenu>
        </div>
      </VornPopup>
    </span>
  );
}
