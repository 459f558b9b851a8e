/*
 * Shows whether the event takes the user's time, either as plain text or as a row that opens a
 * list of three choices. The value comes from the form, while the calendar is looked up in the
 * store by the form's layerId, so a new choice of calendar also decides anew what this row shows
 * and whether it can be changed. A choice in the list is counted, written to the form, and then
 * closes the list.
 */
import { useSelector } from "react-redux";
import { Availability } from "../../core/events/Availability.ts";
import { getLayer } from "../../core/layers/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { useFieldValue } from "../../event/fields/useFieldValue.ts";
import { TouchEventFormField } from "../../event/rows/TouchEventFormField.tsx";
import { WithShowingDependingOnOrganizer } from "../../event/rows/WithShowingDependingOnOrganizer.tsx";
import { ChoiceList } from "./ChoiceList.tsx";
import { ChoiceRow } from "./ChoiceRow.tsx";
import styles from "./fields.module.css";
import { useTouchForm } from "./touchForm.ts";
import { usePicker } from "./usePicker.ts";

const CHOICES = [Availability.BUSY, Availability.MAYBE, Availability.AVAILABLE] as const;

function AvailabilityField() {
  const field = useTouchForm();
  const { isEditing, isReservableTables, rights } = field;
  const [availability, write] = useFieldValue(field, "availability");
  const [layerId] = useFieldValue(field, "layerId");
  const layer = useSelector((state: CalendarState) => getLayer(state, layerId));
  const picker = usePicker();
  const count = (goal: string) => field.sendMetric(["Выбиралка занятости", goal]);

  // A calendar that isn't found gives false here, so the row is then read only and shows the
  // form's own value. Reservable tables are no part of this test: they keep the look of editing,
  // but their row gets no onClick.
  const isEditable = isEditing && Boolean(layer?.affectAvailability);
  if (!isEditable && rights.canAttach) {
    return null;
  }
  // Such a calendar takes nobody's time.
  const shown = layer && !layer.affectAvailability ? Availability.AVAILABLE : availability;
  // With no value at all nothing is looked up, and the row stays without text.
  const text = shown && Localizer.find("event", `availability_${shown}`);
  const title = Localizer.get("event", "fieldTitle_availability");
  return (
    <TouchEventFormField noBorder title={title} editingTheme={isEditing}>
      {isEditable ? (
        <>
          <ChoiceRow
            className="qa-TouchEventAvailabilityField"
            onClick={
              isReservableTables
                ? undefined
                : () => {
                    count("Открытие выбиралки");
                    picker.open();
                  }
            }
          >
            {text}
          </ChoiceRow>
          <ChoiceList
            className="qa-TouchAvailabilityPicker"
            visible={picker.isOpen}
            title={title}
            value={availability}
            choices={CHOICES.map((value) => ({
              value,
              content: Localizer.get("event", `availability_${value}`),
            }))}
            onChange={(chosen) => {
              // The goal of the metric is the chosen value itself, so a renamed Availability value
              // would change the statistics too.
              count(chosen);
              write(chosen);
              picker.close();
            }}
            onBack={picker.close}
          />
        </>
      ) : (
        <div className={styles.value}>{text}</div>
      )}
    </TouchEventFormField>
  );
}

/** Whether others see the user as busy. */
export const TouchAvailabilityField = WithShowingDependingOnOrganizer(AvailabilityField);
