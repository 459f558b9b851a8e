import { useSelector } from "react-redux";
import { getLayer } from "../../core/layers/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { EventFormField } from "../rows/EventFormField.tsx";
import { WithShowingDependingOnOrganizer } from "../rows/WithShowingDependingOnOrganizer.tsx";
import type { LayerFieldProps } from "./fieldProps.ts";
import styles from "./LayerField.module.css";

function CalendarField({ selector, readOnly }: LayerFieldProps) {
  const layer = useSelector((state: CalendarState) => getLayer(state, selector(state, "layerId")));
  return (
    layer && (
      <EventFormField
        className="qa-LayerField"
        label={Localizer.get("event", "fieldTitle_layerId")}
        readOnly={readOnly}
        renderValue={() => (
          <span className={styles.layer}>
            <SvgIcon
              className={styles.circle}
              glyph={SvgIcon.GLYPHS.circle}
              width={16}
              height={16}
              style={{ color: layer.color }}
            />
            {layer.name}
          </span>
        )}
      />
    )
  );
}

export const LayerField = WithShowingDependingOnOrganizer(CalendarField);
