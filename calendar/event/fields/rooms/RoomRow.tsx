/*
 * Draws one row of the rooms field in one of three ways: a room that can't be changed, an office
 * with a note that its room will be found, or an office with an input for the room. The row has no
 * state of its own. A change goes up as a whole new slot or as a removal, and comes back through
 * the slot prop. The time, the filter and the slots of all rows go down to ResourceInput, which
 * looks for rooms with them.
 */
import { useMemo } from "react";
import { useSelector } from "react-redux";
import { ResourceZqbble } from "../../../common/people/ResourceZqbble.tsx";
import { normalizeEventDates } from "../../../core/eventForm/eventDates.ts";
import { getResourceEmails, isDeskOffice } from "../../../core/eventForm/rooms.ts";
import {
  getFormInitialValuesSelector,
  makeEventFormSelectors,
} from "../../../core/eventForm/selectors.ts";
import { Availability } from "../../../core/events/Availability.ts";
import type { ResourceSlot } from "../../../core/events/EventData.ts";
import { getVisibleOfficesByCity } from "../../../core/offices/selectors.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { VornButton, VornIcon } from "../../../kit/wrappers/index.ts";
import { ResourceInput } from "../../rooms/ResourceInput.tsx";
import { OfficePicker } from "../../video/OfficePicker.tsx";
import type { ResourcesFieldProps } from "../fieldProps.ts";
import { useEventRequest } from "../useEventRequest.ts";
import { useFieldValue } from "../useFieldValue.ts";
import styles from "./RoomRow.module.css";

interface RoomRowProps extends ResourcesFieldProps {
  slot: ResourceSlot;
  /**
   * Takes office and room together, as the new slot replaces the old one entirely.
   */
  onChange: (slot: ResourceSlot) => void;
  /**
   * Called only for a row without a room. The cross on a row with a room first empties it through
   * onChange, so removing such a row takes two presses.
   */
  onRemove: () => void;
}

/** An office, and at most one room of it. */
export function RoomRow({ slot, onChange, onRemove, ...field }: RoomRowProps) {
  const { form, canEdit = false, applyToFuture = false, isFullForm } = field;
  const { officeId, resource } = slot;
  const cities = useSelector(getVisibleOfficesByCity);
  const initial = useSelector(getFormInitialValuesSelector(form));
  // Together with repeat this makes the room below appear busy. That is done on a copy, so the
  // slot in the form keeps the availability it has.
  const hasDesk = useSelector(makeEventFormSelectors(form).getReservableTable) !== null;
  // The slots of all rows, not just this one: the input needs them to know which rooms are already
  // added.
  const [slots = []] = useFieldValue(field, "resources");
  const [repeat = false] = useFieldValue(field, "repeat");
  const [isAutofitOn] = useFieldValue(field, "isAutofitOn");
  const [filters] = useFieldValue(field, "resourcesFilter");

  const time = useEventRequest(form);
  // A repeated event keeps its own hours even in a desk office.
  const isForWholeDay = isDeskOffice(officeId) && !repeat;
  // For a desk the hours give way to a whole day. The end is set to the start first, so an event
  // that runs past midnight asks for the day on which it starts. The memo hands on the same object
  // until the time or the kind of office changes, so that a mere redrawing doesn't look like a new
  // time.
  const wantedTime = useMemo(
    () =>
      isForWholeDay
        ? { ...time, ...normalizeEventDates({ ...time, end: time.start, isAllDay: true }) }
        : time,
    [time, isForWholeDay],
  );

  // Desks are booked for single days.
  const room =
    resource && hasDesk && repeat ? { ...resource, availability: Availability.BUSY } : resource;
  // Told by the room: rows above it may have gone.
  const isFixed = !canEdit && room && initial && getResourceEmails(initial).includes(room.email);
  // A room that is already chosen goes before autofit: its row keeps the input, and its office can
  // still be changed.
  const isAutomatic = isAutofitOn && !room;

  return (
    <div className="qa-ResourcesField-Row">
      {isFixed ? (
        <div className={styles.fixed}>
          <span className={styles.office}>{room.officeName}</span>
          <ResourceZqbble resource={room} tzOffset={room.tzOffset} isFullForm={isFullForm} />
        </div>
      ) : (
        <div className={styles.row}>
          <div className={styles.office}>
            <OfficePicker
              value={officeId}
              officesGroupedByCity={cities}
              disabled={isAutomatic}
              onChange={(id) => {
                // Picking the same office again must not cost the row its room.
                if (id !== officeId) {
                  // A room belongs to one office, so a new office starts with none. The new
                  // officeId is also the key of the input below, which therefore starts afresh.
                  onChange({ officeId: Number(id), resource: null });
                }
              }}
            />
          </div>
          <div className={styles.room}>
            {isAutomatic ? (
              <div className={styles.automatic}>{Localizer.get("event", "resourceAutofit")}</div>
            ) : (
              <ResourceInput
                // What was found and said belongs to the office.
                key={officeId}
                value={room ? [room] : []}
                onChange={([chosen = null]) => onChange({ officeId, resource: chosen })}
                officeId={officeId}
                resources={slots}
                filter={filters?.[officeId ?? ""]}
                time={wantedTime}
                applyToFuture={applyToFuture}
                canEdit={canEdit}
                isFullForm={isFullForm}
              />
            )}
          </div>
          <VornButton
            theme="clear"
            cls="qa-ResourcesField-Delete"
            title={Localizer.get("event", "deleteResource")}
            onClick={() => (room ? onChange({ officeId, resource: null }) : onRemove())}
          >
            <VornIcon>
              <SvgIcon glyph={SvgIcon.GLYPHS.cross} width={16} height={16} />
            </VornIcon>
          </VornButton>
        </div>
      )}
      {room?.error && (
        <div role="alert" className={styles.error}>
          {Localizer.get("event", `${room.error}_resource`)}
        </div>
      )}
    </div>
  );
}
