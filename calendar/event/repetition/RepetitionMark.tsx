import { useSelector } from "react-redux";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { getFormValuesSelector } from "../../core/eventForm/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import styles from "./RepetitionMark.module.css";
import { useRepetitionDescription } from "./useRepetitionDescription.ts";

/** Tells that an event repeats, and by which rule. */
export function RepetitionMark({ form }: { form: string }) {
  const values = useSelector((state: CalendarState) => getFormValuesSelector(form)(state));
  return values?.repeat ? <Mark {...values} /> : null;
}

function Mark(values: Pick<EventFormValues, "start" | "repeat" | "repetition">) {
  const description = useRepetitionDescription(values);
  return (
    <span
      className={styles.mark}
      title={
        description === null
          ? undefined
          : Localizer.get("event", "repetitionDescription", { description })
      }
    >
      <SvgIcon glyph={SvgIcon.GLYPHS.repeat} />
    </span>
  );
}
