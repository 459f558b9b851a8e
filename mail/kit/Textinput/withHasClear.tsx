/*
 * Puts a Clear part from the registry in front of the field's other leading content and turns a
 * click on it into a change to empty text. The click focuses the input, shows `onChange` an
 * emptied input, restores the old text and then calls `onClearClick`. The text goes away for good
 * when the owner answers by passing an empty `value`, which also decides whether the cross is
 * visible.
 */
import { type ChangeEvent, type ComponentType, type MouseEvent, useRef } from "react";
import { withBemMod } from "../core/modifiers.tsx";
import { mergeAllRefs } from "../core/refs.ts";
import { useComponentRegistry } from "../registry/registry.tsx";
import { cnTextinput } from "./cnTextinput.ts";
import type { TextinputProps } from "./Textinput.tsx";
import type { TextinputClearProps } from "./TextinputClear.tsx";

/** The click as if the input had changed; what it inherits still works on the click itself. */
function toChangeEvent(
  click: MouseEvent<HTMLElement>,
  control: HTMLInputElement,
): ChangeEvent<HTMLInputElement> {
  return new Proxy(Object.create(click), {
    get(_, key) {
      if (key === "target" || key === "currentTarget") {
        return control;
      }
      // Reading from the click instead of the proxy, and binding its methods to it, makes a call
      // such as `preventDefault()` act on the real click. Unbound, it would run with the proxy as
      // `this` and leave its mark there.
      const value: unknown = Reflect.get(click, key);
      return typeof value === "function" ? value.bind(click) : value;
    },
  });
}

/** Lets the handler see an empty field; whether it becomes empty is the owner's matter. */
function reportEmpty(
  click: MouseEvent<HTMLElement>,
  control: HTMLInputElement,
  onChange: TextinputProps["onChange"],
): void {
  // With "abc" in the input, the handler reads "" from `event.target.value`, and afterwards the
  // input holds "abc" again, even if the handler throws. The empty text exists only during the
  // call, so a handler that reads the value later gets "abc".
  const { value } = control;
  control.value = "";
  try {
    onChange?.(toChangeEvent(click, control));
  } finally {
    control.value = value;
  }
}

interface ClearParts {
  Clear: ComponentType<TextinputClearProps>;
}

/** Adds a cross that empties the field. */
export const withHasClear = /* @__PURE__ */ withBemMod<TextinputProps>(
  cnTextinput(),
  { hasClear: true },
  (Textinput) =>
    function ClearableTextinput({ addonBefore, controlRef, hasClear, onClearClick, ...rest }) {
      const { Clear } = useComponentRegistry<ClearParts>(cnTextinput());
      const control = useRef<HTMLInputElement>(null);
      const { onChange, size, theme, value = "", view } = rest;

      function onClick(event: MouseEvent<HTMLElement>): void {
        // A click whose default was already prevented leaves focus and text alone, yet
        // `onClearClick` below still hears of it.
        if (control.current && !event.defaultPrevented) {
          control.current.focus();
          if (onChange) {
            reportEmpty(event, control.current, onChange);
          }
        }
        onClearClick?.(event);
      }

      return (
        <Textinput
          {...rest}
          controlRef={mergeAllRefs(control, controlRef)}
          addonBefore={
            <>
              <Clear
                size={size}
                theme={theme}
                view={view}
                visible={String(value) !== ""}
                // The input keeps its focus.
                onMouseDown={(event) => event.preventDefault()}
                onClick={onClick}
              />
              {addonBefore}
            </>
          }
        />
      );
    },
);
