/*
 * Shows which calendar the event lies in and lets the user move it to another. The form holds just
 * the id; the name and colour are looked up in the store, and the choices come from a separate
 * list of calendars that can take events.
 */
import { useSelector } from "react-redux";
import { getAddableLayers, getLayer } from "../../core/layers/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { LayerSelect } from "../controls/LayerSelect.tsx";
import { EventFormField } from "../rows/EventFormField.tsx";
import { WithShowingDependingOnOrganizer } from "../rows/WithShowingDependingOnOrganizer.tsx";
import type { LayerFieldProps } from "./fieldProps.ts";
import styles from "./LayerField.module.css";
import { useFieldValue } from "./useFieldValue.ts";

function CalendarField({ readOnly, onChange, ...field }: LayerFieldProps) {
  // The id may name a calendar that is missing from the addable ones, so the current calendar is
  // looked up on its own and not searched for in that list.
  const [id, write] = useFieldValue(field, "layerId");
  const layer = useSelector((state: CalendarState) => getLayer(state, id));
  const layers = useSelector(getAddableLayers);
  // Until the calendar is found in the store, the whole row is left out.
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
      >
        <LayerSelect
          width="max"
          val={layer.id}
          // A calendar that takes no more events is not among the others.
          placeholder={layer.name ?? undefined}
          onChange={(value) => {
            // The inner id hides the field's own one: here it belongs to the calendar being
            // compared.
            const chosen = layers.find(({ id }) => id === value);
            if (chosen) {
              // The owner is told before the form is written, so during this callback the form may
              // still hold the former calendar.
              onChange?.("layerId", chosen.id);
              write(chosen.id);
            }
          }}
        >
          {layers.map(({ id: val, name, color }) => (
            <LayerSelect.Item key={val} cls="qa-LayerField-Item" val={val} color={color}>
              {name}
            </LayerSelect.Item>
          ))}
        </LayerSelect>
      </EventFormField>
    )
  );
}

export const LayerField = WithShowingDependingOnOrganizer(CalendarField);
