import isEqual from "react-fast-compare";
import { useSelector } from "react-redux";
import { getOfficesToStartBooking } from "../../core/eventForm/rooms.ts";
import { getFormValuesSelector } from "../../core/eventForm/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";

/** Whether the server is to look for rooms in other offices than it does already. */
export const useBookingChange = (form: string): boolean =>
  useSelector((state: CalendarState) => {
    const values = getFormValuesSelector(form)(state);
    const offices = getOfficesToStartBooking(values?.resources, values?.isAutofitOn);
    return !isEqual(values?.searchedOffices ?? [], offices);
  });
