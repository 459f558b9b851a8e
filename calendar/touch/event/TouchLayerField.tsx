/*
 * Shows which calendar holds the event and lets the user move it to another one. The form keeps
 * only the layerId, and the record with name and colour is found in the store. Whether the row can
 * be edited depends on the mode, the rights, the place of the event in a series and the number of
 * calendars that can be written to. Closing the list without a choice and choosing are counted as
 * separate goals.
 */
import { useSelector } from "react-redux";
import type { LayerRecord } from "../../core/layers/LayerRecord.ts";
import { getAddableLayers, getLayer, makeGetLayersByType } from "../../core/layers/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { useFieldValue } from "../../event/fields/useFieldValue.ts";
import { TouchEventFormField } from "../../event/rows/TouchEventFormField.tsx";
import { WithShowingDependingOnOrganizer } from "../../event/rows/WithShowingDependingOnOrganizer.tsx";
import { ChoiceList } from "./ChoiceList.tsx";
import { ChoiceRow } from "./ChoiceRow.tsx";
import styles from "./fields.module.css";
import { useTouchForm } from "./touchForm.ts";
import { usePicker } from "./usePicker.ts";

/**
 * Made once for the module: a selector made during render would be a new function each time.
 */
const getLayers = makeGetLayersByType(["user", "feed"]);

const LayerName = ({ layer }: { layer: LayerRecord | undefined }) => (
  <span className={styles.layer}>
    {layer && (
      <>
        <SvgIcon
          className={styles.circle}
          glyph={SvgIcon.GLYPHS.circle}
          width={16}
          height={16}
          style={{ color: layer.color }}
        />
        {layer.name}
      </>
    )}
  </span>
);

function LayerField() {
  const field = useTouchForm();
  const { editing, isEditing, rights } = field;
  const [id, write] = useFieldValue(field, "layerId");
  const layer = useSelector((state: CalendarState) => getLayer(state, id));
  const layers = useSelector(getLayers);
  const writable = useSelector(getAddableLayers);
  const count = (goal: string) => field.sendMetric(["Выбиралка слоя", goal]);
  // Serves both the picker and the back button of the list, so either way is counted. It names
  // picker before that constant is set, which works as long as it is called only after the line
  // below is done.
  const leave = () => {
    count("Закрытие без изменений");
    picker.close();
  };
  const picker = usePicker(leave);

  // One event of a series can't leave the calendar of the others.
  const isWhole = !editing || editing.applyToFuture || !editing.event.isOneOfMany;
  // A choice needs at least two calendars to write to. An existing event also needs canMove and
  // must move as a whole: one event of a series opened without applyToFuture shows its calendar as
  // text. A new event is spared both tests.
  const isEditable = isEditing && writable.length > 1 && (!editing || (rights.canMove && isWhole));
  // As plain text the row is only worth showing to someone with two or more calendars, counting
  // feeds, which the list of writable ones needn't hold.
  if (!isEditable && (rights.canAttach || layers.length < 2)) {
    return null;
  }
  const title = Localizer.get("event", "fieldTitle_layerId");
  return (
    <TouchEventFormField title={title} editingTheme={isEditing}>
      {isEditable ? (
        <>
          <ChoiceRow
            className="qa-TouchEventLayerField"
            onClick={() => {
              count("Открытие выбиралки");
              picker.open();
            }}
          >
            <LayerName layer={layer} />
          </ChoiceRow>
          <ChoiceList
            className="qa-TouchLayerPicker"
            visible={picker.isOpen}
            title={title}
            value={layer?.id}
            choices={writable.flatMap((each) =>
              each.id === null ? [] : [{ value: each.id, content: <LayerName layer={each} /> }],
            )}
            onChange={(chosen) => {
              // Closes the picker directly and not through leave, which would count the choice as
              // closing without a change.
              picker.close();
              count("Выбор слоя");
              write(chosen);
            }}
            onBack={leave}
          />
        </>
      ) : (
        <div className={styles.value}>
          <LayerName layer={layer} />
        </div>
      )}
    </TouchEventFormField>
  );
}

/** The calendar that holds the event. */
export const TouchLayerField = WithShowingDependingOnOrganizer(LayerField);
