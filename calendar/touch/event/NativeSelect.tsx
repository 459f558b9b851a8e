/*
 * Puts the phone's own list and time field behind chips with the same look and carets. The list
 * hands its caller just the chosen text, while the time field passes the change event on as it is.
 */
import type { ReactNode } from "react";
import {
  TouchNativeControl,
  type TouchNativeControlProps,
} from "../../common/touchControls/TouchNativeControl.tsx";
import { Icon } from "../../kit/blocks/Icon/Icon.tsx";

interface TouchSelectProps extends Omit<TouchNativeControlProps, "onChange" | "component"> {
  /** Gets the value of the chosen option. */
  onChange?: (value: string) => void;
  /** Its options. */
  children: ReactNode;
}

const Carets = ({ className }: { className?: string | undefined }) => (
  <Icon glyph="carets-v" cls={className} />
);
/**
 * Made once and shared, so the icon stays the same element between renders.
 */
const carets = <Carets />;

/** The phone's own list behind a chip. */
export const TouchSelect = ({ onChange, ...props }: TouchSelectProps) => (
  <TouchNativeControl
    {...props}
    component="select"
    isDefaultTheme
    icon={carets}
    onChange={({ target }) => onChange?.(target.value)}
  />
);

interface TouchTimeInputProps extends Omit<TouchNativeControlProps, "component" | "value"> {
  /** "09:00" */
  value: string;
}

/**
 * The step is in seconds: 60 keeps the choice to whole minutes.
 */
export const TouchTimeInput = (props: TouchTimeInputProps) => (
  <TouchNativeControl {...props} type="time" step={60} isDefaultTheme icon={carets} />
);
