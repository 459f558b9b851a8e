import type { ReactNode } from "react";
import styles from "../common/touchControls/HeaderButton.module.css";
import { TouchNativeControl } from "../common/touchControls/TouchNativeControl.tsx";
import { Localizer } from "../core/texts/Localizer.ts";
import { formatDateInputValue } from "../core/time/format.ts";
import { SvgIcon } from "../core/ui/SvgIcon.tsx";

export interface DateControlProps {
  id?: string;
  className?: string | undefined;
  date: number;
  /** Gets the day as "2026-03-05". */
  onDateChange(date: string): void;
  onClick(): void;
  /** What is seen of it. */
  children: ReactNode;
}

/** Opens the phone's own date picker. */
export const DateControl = ({ date, onDateChange, children, ...control }: DateControlProps) => (
  <TouchNativeControl
    {...control}
    type="date"
    aria-label={Localizer.get("common", "chooseDate")}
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

/** The same as a picture in a screen's header. */
export const DateButton = (props: Omit<DateControlProps, "id" | "className" | "children">) => (
  <DateControl {...props} className={styles.wrap}>
    <SvgIcon glyph={SvgIcon.GLYPHS.calendar} width={18} height={18} />
  </DateControl>
);
