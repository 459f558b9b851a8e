/*
 * Adds a floating label and a hint to a text field for `view="material"`. The wrapper withControl
 * supplies `focused`, which together with the text decides where the label lies. The label travels
 * inside `addonBefore`, after the owner's content, while the hint is drawn as a sibling behind the
 * field.
 */
import { type ChangeEvent, useState } from "react";
import { withBemMod } from "../core/modifiers.tsx";
import { useUniqId } from "../core/useUniqId.ts";
import { cnTextinput } from "./cnTextinput.ts";
import { Label } from "./parts.tsx";
import type { TextinputProps } from "./Textinput.tsx";
import { withControl } from "./withControl.tsx";
import "./withViewMaterial.css";

/** A field whose label lies in the place of the text and moves up when there is one. */
export const withViewMaterial = /* @__PURE__ */ withBemMod<TextinputProps>(
  cnTextinput(),
  { view: "material" },
  (Textinput) =>
    withControl(function MaterialTextinput({
      addonBefore,
      className,
      hint,
      label,
      onChange,
      variant,
      ...rest
    }) {
      const { defaultValue = "", focused, state, value = "", view } = rest;
      // Follows the text of a field that has no `value` from its owner; `onChange` below keeps it
      // up to date.
      const [typed, setTyped] = useState(defaultValue);
      const uniqId = useUniqId("textinput");
      // One id links three elements: with "mail" the label points to "mail" and the hint gets
      // "mail-hint". While there is a hint, its id takes the place of the owner's
      // `aria-describedby`.
      const id = rest.id ?? uniqId;
      const hintId = `${id}-hint`;
      // `defaultValue="Ann"` lifts the label before any event. Going through String makes a
      // numeric 0 count as text, since "0" is not empty.
      const floated = focused || String(value) !== "" || String(typed) !== "";
      return (
        <>
          <Textinput
            {...rest}
            id={id}
            aria-describedby={hint ? hintId : rest["aria-describedby"]}
            className={cnTextinput({ variant }, [className])}
            addonBefore={
              <>
                {addonBefore}
                {label && (
                  <Label htmlFor={id} floated={floated}>
                    {label}
                  </Label>
                )}
              </>
            }
            onChange={(event: ChangeEvent<HTMLInputElement>) => {
              setTyped(event.target.value);
              onChange?.(event);
            }}
          />
          {hint && (
            <div id={hintId} className={cnTextinput("Hint", { view, state, variant })}>
              {hint}
            </div>
          )}
        </>
      );
    }),
);
