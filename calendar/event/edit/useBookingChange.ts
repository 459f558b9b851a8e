import { useState } from "react";
import isEqual from "react-fast-compare";
import { useSelector } from "react-redux";
import { getOfficesToStartBooking } from "../../core/eventForm/rooms.ts";
import { getFormValuesSelector } from "../../core/eventForm/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";

/** Whether the server is to look for rooms in other offices than it does already. */
export function useBookingChange(form: string): boolean {
  const offices = useSelector((state: CalendarState) => {
    const { resources, isAutofitOn } = getFormValuesSelector(form)(state) ?? {};
    return getOfficesToStartBooking(resources, isAutofitOn);
  }, isEqual);
  const isAnswered = useSelector(
    (state: CalendarState) => getFormValuesSelector(form)(state)?.isAutofitOn !== undefined,
  );
  const [booked, setBooked] = useState<readonly number[]>();
  if (isAnswered && !booked) {
    setBooked(offices);
  }
  return booked !== undefined && !isEqual(booked, offices);
}
