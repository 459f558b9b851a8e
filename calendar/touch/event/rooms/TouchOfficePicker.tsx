/*
 * Shows the current office as a button that opens a list of the visible offices by city, and
 * reports the one that is tapped. Each city's title carries the clock difference of its first
 * office, which stands for the whole city. An offset of two hours gives "+" and 2, minus two hours
 * "-" and 2, and a zero or unknown one gives no text.
 */
import { useSelector } from "react-redux";
import { TouchMenu } from "../../../common/touchControls/TouchMenu.tsx";
import { HOUR } from "../../../core/dates/dates.ts";
import type { OfficeRecord } from "../../../core/offices/OfficeRecord.ts";
import { getOffices, getVisibleOfficesByCity } from "../../../core/offices/selectors.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { TouchEventFormField } from "../../../event/rows/TouchEventFormField.tsx";
import { VornButton } from "../../../kit/wrappers/index.ts";
import { PickerScreen } from "../PickerScreen.tsx";
import { usePicker } from "../usePicker.ts";
import styles from "./rooms.module.css";

interface TouchOfficePickerProps {
  /**
   * With null, or an id that isn't among the loaded offices, nothing is rendered at all.
   */
  officeId: number | null;
  /**
   * Also called for the office that is already current: the caller has to compare.
   */
  onChange: (officeId: number) => void;
}

/** How far an office's clock is from the user's. */
const formatOffset = (office: OfficeRecord | undefined) =>
  office?.tzOffset
    ? Localizer.get("event", "resourceTzOffset", {
        sign: office.tzOffset > 0 ? "+" : "-",
        offset: Math.abs(office.tzOffset) / HOUR,
      })
    : undefined;

/** Shows in which office a room is looked for, and leads to the others. */
export function TouchOfficePicker({ officeId, onChange }: TouchOfficePickerProps) {
  const offices = useSelector(getOffices);
  const cities = useSelector(getVisibleOfficesByCity);
  // A state of its own: opening and closing this list leaves the room picker around it as it is.
  const picker = usePicker();
  const current = officeId === null ? undefined : offices.get(officeId);
  return (
    current && (
      <div className={styles.office}>
        <VornButton theme="raised" pin="circle-circle" onClick={picker.open}>
          {current.name}, {current.cityName}
        </VornButton>
        <PickerScreen
          className="qa-TouchResourcesPicker_officePicker"
          visible={picker.isOpen}
          title={Localizer.get("event", "officePickerTitle")}
          onBack={picker.close}
        >
          {cities.map(({ cityName, offices: ofCity }) => (
            <TouchEventFormField
              key={cityName}
              editingTheme
              title={cityName}
              titleExtraInfo={formatOffset(ofCity[0])}
            >
              <div className={styles.menu}>
                {ofCity.map(({ id, name }, index) => (
                  <TouchMenu.Item
                    key={id}
                    checked={id === officeId}
                    withBorder={index < ofCity.length - 1}
                    onClick={() => {
                      // The list closes whatever was tapped, and before the parent hears of it.
                      picker.close();
                      // An office without an id can stand in the list, but tapping it just closes
                      // the list.
                      if (id !== null) {
                        onChange(id);
                      }
                    }}
                  >
                    {name}
                  </TouchMenu.Item>
                ))}
              </div>
            </TouchEventFormField>
          ))}
        </PickerScreen>
      </div>
    )
  );
}
