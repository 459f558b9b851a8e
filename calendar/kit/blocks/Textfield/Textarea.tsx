/*
 * Draws the long text field: useTextField supplies the state, handlers and attributes, and this
 * component lays them out around a native textarea. The owner's controlAttrs are spread after
 * those attributes and so replace them, except for the class name, which comes last. Unlike in the
 * one-line field, pressing the mouse on the cross isn't intercepted; the click then puts the focus
 * into the field.
 */
import { toClassName } from "../core/entity.ts";
import { Clear } from "./Clear.tsx";
import type { TextareaProps } from "./types.ts";
import { useTextField } from "./useTextField.ts";
import "../core/controls.css";
import "./Textfield.css";

export function Textarea(props: TextareaProps) {
  const { theme, size, cols = 10, rows = 10 } = props;
  // autoFocus is taken out of the native attributes, since the hook sets the focus itself in an
  // effect.
  const { autoFocus, ...controlAttrs } = props.controlAttrs ?? {};
  const hasClear = props.hasClear && !controlAttrs.readOnly;
  const field = useTextField<HTMLTextAreaElement>({
    ...props,
    autoFocus,
    // Puts the props between the text and the detail, so typing calls the owner with two arguments
    // and the cross with three.
    report: (text, ...detail) => props.onChange?.(text, props, ...detail),
  });
  const mods = { ...field.mods, theme, size, "has-clear": hasClear };

  return (
    <span
      {...field.outerAttrs}
      className={toClassName({ block: "textarea", mods }, props.mix, props.cls)}
    >
      <span className="textarea__wrap">
        <textarea
          {...field.fieldAttrs}
          ref={field.native}
          cols={cols}
          rows={rows}
          {...controlAttrs}
          className="textarea__control"
        />
        <span className="textarea__box" />
        {hasClear && (
          <Clear
            {...field.clearProps}
            block="textarea"
            type="cross"
            size={size}
            onMouseDown={undefined}
          />
        )}
      </span>
    </span>
  );
}
Textarea.displayName = "textarea";
