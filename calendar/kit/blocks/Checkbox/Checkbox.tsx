/*
 * Draws a native check box, a tick and an optional label inside one span. The owner holds the
 * state: a change goes out through onChange and comes back as the checked prop. The span carries
 * the handlers that useControl prepares, so keys pressed in the native input reach them by
 * bubbling. Clicks on the span's bare area are passed on to the input, which stays the one place
 * where toggling happens.
 */
import { type ChangeEventHandler, type InputHTMLAttributes, type ReactNode, useRef } from "react";
import { useUniqId } from "../../../../mail/kit/core/useUniqId.ts";
import { type ElementAttrs, type MixProps, toClassName } from "../core/entity.ts";
import { keycodes } from "../core/keycodes.ts";
import { type ControlProps, useControl } from "../core/useControl.ts";
import { useRedraw } from "../core/useRedraw.ts";
import { Icon } from "../Icon/Icon.tsx";
import "../core/controls.css";
import "./Checkbox.css";

export interface CheckboxProps extends Omit<ControlProps, "onClick" | "controlAttrs">, MixProps {
  theme?: "normal" | "pseudo";
  view?: "classic" | "default";
  /** Read by the view "default". */
  tone?: "default" | "dark" | "grey" | "red";
  size?: "s" | "m" | "n";
  checked?: boolean;
  /** Whether the label goes over several lines; false leaves that to the page. */
  lines?: "multi" | "one" | false;
  text?: string;
  children?: ReactNode;
  id?: string;
  name?: string;
  value?: string | number;
  tabIndex?: number;
  title?: string;
  attrs?: ElementAttrs;
  /** Attributes of the native check box; they win over its own. */
  controlAttrs?: InputHTMLAttributes<HTMLInputElement>;
  onChange?: ChangeEventHandler<HTMLInputElement>;
}

export function Checkbox(props: CheckboxProps) {
  const { theme, view = "classic", tone = "default", size, lines = "multi" } = props;
  // The text stands in only when children is undefined; null as children gives no label at all. A
  // child of 0 is drawn, while an empty string is not.
  const { text, children = text, controlAttrs, ...rest } = props;
  const generatedId = useUniqId("checkbox");
  // The label's id derives from this one, so an id of "a" gives "labela", and two check boxes with
  // the same id would share a label id as well.
  const id = props.id ?? generatedId;
  const labelId = `label${id}`;
  const checked = Boolean(props.checked);
  const isDefault = view === "default";
  const native = useRef<HTMLInputElement>(null);
  const redraw = useRedraw();
  const { disabled, mods, setPressed, getAttrs } = useControl(rest);

  const handlers = getAttrs({
    ...rest,
    // A click on the input or the label arrives here with another target and is left alone, as a
    // second click would undo the first. The click made here bubbles back with the input as its
    // target, so it cannot loop.
    onClick(event) {
      // The box and the label reach the check box by themselves.
      if (event.target === event.currentTarget) {
        native.current?.click();
      }
    },
    onKeyDown(event) {
      // Only the pressed look is set here; the browser toggles the input by itself when Space is
      // released.
      if (keycodes.is(event.keyCode, "SPACE")) {
        setPressed(true);
      }
      props.onKeyDown?.(event);
    },
    onKeyUp(event) {
      if (keycodes.is(event.keyCode, "SPACE")) {
        setPressed(false);
      }
      props.onKeyUp?.(event);
    },
  });

  const className = toClassName(
    {
      block: "checkbox",
      mods: { ...mods, view, theme, size, lines, checked, tone: isDefault && tone },
    },
    props.mix,
    props.cls,
  );

  // The attrs may replace the handlers and the title, but not the class. On the input,
  // controlAttrs likewise give way to the ref and the class name, since the click forwarding
  // depends on that ref.
  return (
    <span {...handlers} title={props.title} {...props.attrs} className={className}>
      <span className="checkbox__box">
        <input
          type="checkbox"
          id={id}
          name={props.name}
          value={props.value}
          disabled={disabled}
          tabIndex={props.tabIndex}
          autoComplete="off"
          checked={checked}
          aria-labelledby={labelId}
          onChange={
            disabled
              ? undefined
              : (event) => {
                  props.onChange?.(event);
                  // An owner that refuses the change sends no new props, so nothing else here
                  // would ask for a drawing that puts the input back to checked.
                  redraw();
                }
          }
          {...controlAttrs}
          ref={native}
          className="checkbox__control"
        />
        <i className="checkbox__tick">{isDefault && <Icon glyph="type-tick" />}</i>
      </span>
      {(children || children === 0) && (
        <label className="checkbox__label" id={labelId} htmlFor={id} aria-hidden="true">
          {children}
        </label>
      )}
    </span>
  );
}
Checkbox.displayName = "checkbox";
