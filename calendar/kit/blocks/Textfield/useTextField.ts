/*
 * Holds the behaviour shared by both fields and returns it in bundles to spread on the outer
 * element, the native field and the cross. The text belongs to the owner: typing and clearing
 * merely report a new one, and the field shows it once it comes back as `text`.
 */
import { type ChangeEvent, type MouseEvent, useContext, useEffect, useRef } from "react";
import { useControl } from "../core/useControl.ts";
import { useRedraw } from "../core/useRedraw.ts";
import { FieldName } from "./FieldName.ts";
import type { ChangeDetail, FieldProps } from "./types.ts";

type Native = HTMLInputElement | HTMLTextAreaElement;

interface Options extends FieldProps {
  autoFocus?: boolean;
  aroundClear?: (clear: () => void) => void;
  report: (text: string, ...detail: [ChangeDetail?]) => void;
}

/** What the one-line and the long field share. */
export function useTextField<Field extends Native>({
  report,
  aroundClear = (clear) => clear(),
  ...props
}: Options) {
  // The empty default keeps the native field controlled; with an undefined value React would let
  // it hold a text of its own.
  const { text = "", theme, autoFocus } = props;
  const native = useRef<Field>(null);
  const rowName = useContext(FieldName);
  const redraw = useRedraw();
  const control = useControl(props);
  const { disabled, focused, setFocused } = control;

  useEffect(() => {
    // The attribute does nothing on a field that appears later than its page.
    if (autoFocus) {
      native.current?.focus();
    }
  }, [autoFocus]);

  return {
    native,
    mods: control.mods,
    outerAttrs: {
      // The field itself reports its keys, and has its own attributes.
      ...control.getAttrs({ ...props, onKeyDown: undefined, controlAttrs: undefined }),
      style: props.style,
      ...props.attrs,
    },
    fieldAttrs: {
      id: props.id,
      name: props.name,
      tabIndex: props.tabIndex,
      placeholder: props.placeholder,
      "aria-label": rowName,
      disabled,
      value: text,
      autoComplete: props.autocomplete === false ? "off" : undefined,
      onChange: disabled
        ? undefined
        : (event: ChangeEvent<Field>) => {
            // If the owner keeps "12" when "12a" is reported, `text` is still "12" and the native
            // field returns to it.
            report(event.currentTarget.value);
            redraw();
          },
      onKeyDown: disabled ? undefined : props.onKeyDown,
    },
    clearProps: {
      theme,
      visible: text !== "",
      disabled,
      onMouseDown(event: MouseEvent<HTMLElement>) {
        // Preventing the press keeps the focus in the field. Without focus there is nothing to
        // keep, and the press runs its usual course.
        if (focused) {
          event.preventDefault();
        }
      },
      onClick(event: MouseEvent<HTMLElement>) {
        // The whole clearing is handed over as one function, so a wrapper can act before and after
        // the focus moves and the text is reported.
        aroundClear(() => {
          // The focus comes before the owner's onClearClick, so it lands in the field even when
          // the owner prevents the clearing.
          native.current?.focus();
          setFocused(true);
          props.onClearClick?.(event);
          if (!event.defaultPrevented) {
            report("", { source: "clear" });
          }
        });
      },
    },
  };
}
