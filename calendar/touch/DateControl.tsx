import type { ReactNode } from "react";
import { TouchNativeControl } from "../common/touchControls/TouchNativeControl.tsx";
import { formatDateInputValue } from "../core/time/format.ts";

export interface DateControlProps {
  id?: string;
  className?: string | undefined;
  /** For those who don't see what stands for it. */
  label: string;
  date: number;
  /** Gets the day as "2026-03-05". */
  onDateChange(date: string): void;
  onClick(): void;
  children: ReactNode;
}

/** Opens the phone's own date picker. */
export const DateControl = ({
  date,
  label,
  onDateChange,
  children,
  ...control
}: DateControlProps) => (
  <TouchNativeControl
    {...control}
    type="date"
    aria-label={label}
    value={formatDateInputValue(date, "date")}
    renderValue={() => children}
    onChange={({ target: { value } }) => {
      // The picker can be emptied, too.
      if (value) {
        onDateChange(value);
      }
    }}
  />
);
