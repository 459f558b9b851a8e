/*
 * Draws a link that flips isAutofitOn in the form, or nothing while isAutofitEnabled isn't set
 * there. As the form holds the value, RoomRow and ChosenRooms follow it without knowing this link.
 */
import { classNames } from "../../../../mail/shared/classNames.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { Link, VornIcon } from "../../../kit/wrappers/index.ts";
import type { FieldProps } from "../fieldProps.ts";
import { useFieldValue } from "../useFieldValue.ts";
import styles from "./Autofit.module.css";

/** Lets the server find the rooms by itself. */
export function Autofit(field: Pick<FieldProps, "form" | "selector">) {
  const [isEnabled] = useFieldValue(field, "isAutofitEnabled");
  // A value that isn't set counts as off, so the first click writes true.
  const [isOn, write] = useFieldValue(field, "isAutofitOn");
  return (
    isEnabled && (
      <Link
        theme="ghost"
        cls={classNames("qa-ResourcesField-Autofit", styles.wrap, isOn && styles.on)}
        onClick={() => write(!isOn)}
      >
        <VornIcon cls={styles.icon}>
          <SvgIcon glyph={SvgIcon.GLYPHS.autofit} width={15} height={15} />
        </VornIcon>
        {Localizer.get("event", isOn ? "cancelAutofit" : "autofit")}
      </Link>
    )
  );
}
