/*
 * Supplies the elements a text field is put together from, and the contract its registry has to
 * meet. The components add the block's element classes and pass the remaining properties down to
 * the DOM element or icon. Label is outside that contract: the material view imports it directly.
 */
import {
  type ComponentType,
  cloneElement,
  type HTMLAttributes,
  type InputHTMLAttributes,
  type LabelHTMLAttributes,
  type ReactElement,
  type ReactNode,
  type Ref,
  useReducer,
} from "react";
import { cnTextinput } from "./cnTextinput.ts";

export interface TextinputControlProps extends InputHTMLAttributes<HTMLInputElement> {
  controlRef?: Ref<HTMLInputElement> | undefined;
}

interface IconElementProps extends HTMLAttributes<HTMLElement> {
  size?: string | undefined;
}

export type IconElement = ReactElement<IconElementProps>;

interface TextinputIconProps extends IconElementProps {
  component: IconElement;
  side?: "left" | "right" | undefined;
}

interface TextinputHintProps {
  leave?: boolean | undefined;
  onAnimationEnd?: (() => void) | undefined;
  id?: string | undefined;
  children?: ReactNode;
}

/** What the registry "Textinput" holds. */
export interface TextinputParts {
  Control: ComponentType<TextinputControlProps>;
  Box: ComponentType<HTMLAttributes<HTMLSpanElement>>;
  Icon: ComponentType<TextinputIconProps>;
  Hint: ComponentType<TextinputHintProps>;
}

export function TextinputControl({
  controlRef,
  autoComplete = "off",
  className,
  onChange,
  ...rest
}: TextinputControlProps) {
  // The count itself is not read. Raising it makes React render the input again even when the
  // owner's `value` has stayed the same.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  return (
    <input
      {...rest}
      onChange={(event) => {
        onChange?.(event);
        // Text that the owner refuses would stay until the field is drawn again.
        redraw();
      }}
      ref={controlRef}
      autoComplete={autoComplete}
      className={cnTextinput("Control", null, [className])}
    />
  );
}

/** The frame and the ground; it lies behind the text. */
export function TextinputBox({ className, ...rest }: HTMLAttributes<HTMLSpanElement>) {
  return <span {...rest} className={cnTextinput("Box", null, [className])} />;
}

/** The given icon itself, with the class that places it. */
export function TextinputIcon({ component, side, ...rest }: TextinputIconProps) {
  // cloneElement replaces `className` instead of joining it, so the icon's own class is mixed in
  // here first. A `className` passed to this part is overridden, and other properties in `rest`
  // replace those of the same name on the icon.
  const className = cnTextinput("Icon", { side }, [component.props.className]);
  return cloneElement(component, { ...rest, className });
}

/**
 * `leave` becomes a class and `onAnimationEnd` reaches the span through `rest`. useTextFieldHint
 * returns just this pair: it drops the old text when the animation's end is reported.
 */
export function TextinputHint({ leave, ...rest }: TextinputHintProps) {
  return <span {...rest} className={cnTextinput("Hint", { leave })} />;
}

interface LabelProps extends LabelHTMLAttributes<HTMLLabelElement> {
  floated?: boolean | undefined;
}

export function Label({ floated, className, htmlFor, children, ...rest }: LabelProps) {
  return (
    <label {...rest} htmlFor={htmlFor} className={cnTextinput("Label", { floated }, [className])}>
      {children}
    </label>
  );
}
