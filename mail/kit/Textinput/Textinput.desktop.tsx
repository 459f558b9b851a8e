/*
 * Builds the field for desktop by filling a registry with its parts and wrapping the base field in
 * control and focus behaviour. The base looks the parts up under the same id, `cnTextinput()`, so
 * the two must agree.
 */
import { Registry, withRegistry } from "../registry/registry.tsx";
import { cnTextinput } from "./cnTextinput.ts";
import { TextinputBox, TextinputControl, TextinputHint, TextinputIcon } from "./parts.tsx";
import { Textinput as BaseTextinput, type TextinputProps } from "./Textinput.tsx";
import { withAutoFocus } from "./withAutoFocus.tsx";
import { withControl } from "./withControl.desktop.tsx";

export const textinputRegistry = new Registry({ id: cnTextinput() }).fill({
  Control: TextinputControl,
  Box: TextinputBox,
  Icon: TextinputIcon,
  Hint: TextinputHint,
});

/**
 * Turns `hovered` into a class here, because the base field doesn't take it out and would pass it
 * on to its control.
 */
function TextinputPresenter({ hovered, className, ...rest }: TextinputProps) {
  return <BaseTextinput {...rest} className={cnTextinput({ hovered }, [className])} />;
}

export const Textinput = withRegistry(textinputRegistry)(
  withControl(withAutoFocus(TextinputPresenter)),
);
