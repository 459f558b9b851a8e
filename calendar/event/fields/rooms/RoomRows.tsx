/*
 * Lists the rows of the rooms field, with the links for adding, filtering and autofit around them.
 * A row is put together from two sources that are matched by index: useFieldArray gives its key
 * and its name in the form, and the value of "resources" gives its slot. Changes go back to the
 * form, and the rows are drawn again from there.
 */
import { useDispatch, useSelector } from "react-redux";
import { Add } from "../../../common/controls/Add.tsx";
import { eventFormActions } from "../../../core/eventForm/actions.ts";
import { change } from "../../../core/forms/actions.ts";
import { useFieldArray } from "../../../core/forms/FieldArray.tsx";
import { isAutofitEnabled } from "../../../core/status/selectors.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import type { ResourcesFieldProps } from "../fieldProps.ts";
import { useFieldValue } from "../useFieldValue.ts";
import { Autofit } from "./Autofit.tsx";
import { RoomFilter } from "./RoomFilter.tsx";
import { RoomRow } from "./RoomRow.tsx";
import styles from "./RoomRows.module.css";

/** The rows of the field, and what stands around them. */
export function RoomRows(field: ResourcesFieldProps) {
  const { form, selector, disableAdd } = field;
  const dispatch = useDispatch();
  const withAutofit = useSelector(isAutofitEnabled);
  const [slots = []] = useFieldValue(field, "resources");
  const { rows, remove } = useFieldArray("resources");
  // Made once for two places: above the rows if there is autofit, whose link then takes the place
  // in the footer, and otherwise in the footer itself. With disableAdd it is false and appears in
  // neither.
  const filter = !disableAdd && <RoomFilter form={form} selector={selector} />;
  return (
    <div className={styles.wrap}>
      {withAutofit && filter}
      {rows.map(({ key, name }, index) => {
        // Where the value is shorter than the list of rows this is undefined, and the row is
        // skipped.
        const slot = slots[index];
        return (
          slot && (
            <RoomRow
              key={key}
              {...field}
              slot={slot}
              onChange={(next) => dispatch(change(form, name, next))}
              onRemove={() => remove(index)}
            />
          )
        );
      })}
      {!disableAdd && (
        <div className={styles.footer}>
          <Add
            className="qa-ResourcesField-Add"
            onClick={() => dispatch(eventFormActions.addResource({ form })())}
          >
            {Localizer.get("event", slots.length > 0 ? "addOneMoreRoom" : "addMeetingRoom")}
          </Add>
          {withAutofit ? <Autofit form={form} selector={selector} /> : filter}
        </div>
      )}
    </div>
  );
}
