import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import styles from "./RepetitionMark.module.css";
import { useRepetitionDescription } from "./useRepetitionDescription.ts";

/** Tells that an event repeats, and by which rule. */
export function RepetitionMark(props: Pick<EventFormValues, "start" | "repeat" | "repetition">) {
  const description = useRepetitionDescription(props);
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
