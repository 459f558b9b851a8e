/*
 * Draws a repeat icon for a form whose event repeats, and nothing for one that does not. The outer
 * component reads the form's values; the inner one is mounted just while the event repeats,
 * fetches the rule's words and puts them into the tooltip.
 */
import { shallowEqual, useSelector } from "react-redux";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import styles from "./RepetitionMark.module.css";
import {
  getRepeating,
  type Repeating,
  useRepetitionDescription,
} from "./useRepetitionDescription.ts";

/** Tells that an event repeats, and by which rule. */
export function RepetitionMark({ form }: { form: string }) {
  const values = useSelector(getRepeating(form), shallowEqual);
  return values?.repeat ? <Mark {...values} /> : null;
}

function Mark(values: Repeating) {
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
