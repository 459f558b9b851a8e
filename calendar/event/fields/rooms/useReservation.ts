import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { eventFormActions } from "../../../core/eventForm/actions.ts";
import { getResourceEmails } from "../../../core/eventForm/rooms.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
} from "../../../core/eventForm/selectors.ts";
import { useEventRequest } from "../useEventRequest.ts";
import { makeReservationId, needsReservation, type WantedRooms } from "./reservation.ts";

/** Holds the chosen rooms for the time of the event as long as the form is open. */
export function useReservation(form: string): void {
  const dispatch = useDispatch();
  const time = useEventRequest(form);
  const values = useSelector(getFormValuesSelector(form));
  const initial = useSelector(getFormInitialValuesSelector(form));
  const reservationId = useRef(0);
  const last = useRef<WantedRooms | null>(null);

  useEffect(() => {
    if (!values || !initial) {
      return;
    }
    const wanted = { ...time, emails: getResourceEmails(values) };
    // An event that is there has its rooms; a new one may open with a room that nobody holds yet.
    const previous = last.current ?? {
      ...wanted,
      emails: getResourceEmails(values.id ? initial : {}),
    };
    last.current = wanted;
    if (needsReservation(previous, wanted)) {
      reservationId.current ||= makeReservationId();
      dispatch(
        eventFormActions.reserveResources({ ...wanted, reservationId: reservationId.current }),
      );
    }
  }, [dispatch, time, values, initial]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each form holds rooms of its own
  useEffect(() => {
    const cancel = () => {
      if (reservationId.current) {
        const { current } = reservationId;
        reservationId.current = 0;
        dispatch(eventFormActions.cancelResourcesReservation({ reservationId: current }));
      }
    };
    // Not before: the user may still be asked, and stay.
    window.addEventListener("pagehide", cancel);
    return () => {
      window.removeEventListener("pagehide", cancel);
      cancel();
      last.current = null;
    };
  }, [dispatch, form]);
}
