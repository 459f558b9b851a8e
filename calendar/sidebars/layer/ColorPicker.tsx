/*
 * Offers the fixed list of calendar colours as a radio group bound to the form's "color" field. A
 * click writes the colour into the field, and the new value comes back to mark the chosen button.
 * A value that is not in the list leaves every button unmarked.
 */
import { SidebarsFormSection } from "../../common/panel/layout.tsx";
import { useField } from "../../core/forms/Field.tsx";
import { LAYER_COLORS } from "../../core/runtime/constants.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import styles from "./ColorPicker.module.css";
import { type Color, colorNames } from "./colorNames.ts";

/** The colour in which the grids show a calendar. */
export function ColorPicker() {
  const { input } = useField<string>("color");
  return (
    <SidebarsFormSection title={Localizer.get("layer", "title_color")}>
      <div
        className={`qa-ColorPicker ${styles.wrap}`}
        role="radiogroup"
        aria-label={Localizer.get("layer", "title_color")}
      >
        {LAYER_COLORS.map((color) => (
          <ColorPickerColor
            key={color}
            color={color}
            isChosen={color === input.value}
            onClick={() => input.onChange(color)}
          />
        ))}
      </div>
    </SidebarsFormSection>
  );
}

interface ColorProps {
  color: Color;
  isChosen: boolean;
  onClick: () => void;
}

/**
 * A button inside a form submits it unless its type says otherwise, hence type="button". The
 * colour itself says nothing to a screen reader, so the label names it: in Russian for the locale
 * "ru", in English for any other.
 */
const ColorPickerColor = ({ color, isChosen, onClick }: ColorProps) => (
  <button
    type="button"
    role="radio"
    aria-checked={isChosen}
    aria-label={colorNames[color][Localizer.getLocale() === "ru" ? "ru" : "en"]}
    className={`qa-ColorPicker-Color ${styles.color}`}
    style={{ color }}
    onClick={onClick}
  >
    {isChosen && (
      <SvgIcon className={styles.check} glyph={SvgIcon.GLYPHS.check} width={20} height={20} />
    )}
  </button>
);
