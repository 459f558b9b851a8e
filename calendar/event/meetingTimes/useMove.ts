import { useLayoutEffect, useRef } from "react";
import { useDispatch } from "react-redux";
import { parse } from "../../core/dates/dates.ts";
import { Availability } from "../../core/events/Availability.ts";
import { change } from "../../core/forms/actions.ts";
import { useSubmission } from "../../core/forms/Form.tsx";
import { holdSubmit } from "../../core/forms/submission.ts";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import { meetingTimesActions } from "../../core/suggest/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { useEventRequest } from "../fields/useEventRequest.ts";
import { stopSaving } from "../suggest/missing.ts";

/** Local texts, as they were found. */
interface FoundTime {
  start: string;
  end: string;
}

/**
 * Moves the event to a found time, unless somebody has taken a room meanwhile. The last click
 * counts, whichever answer comes last; so does a time that was written since. Saving waits for it.
 */
export function useMove(form: string, renew: () => void) {
  const dispatch = useDispatch();
  const submission = useSubmission();
  const time = useEventRequest(form);
  const { repetition, exceptEventId, instanceStartTs } = time;
  const check = useRequest(meetingTimesActions.checkResourcesAvailability);
  const newest = useRef(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a time that is written is a newer wish
  useLayoutEffect(
    () => () => {
      // Also when the form is closed: the next one may bear its name.
      newest.current += 1;
    },
    [form, time],
  );

  /** What else the click does may wait for an answer of its own. */
  const move = async (
    { start, end }: FoundTime,
    emails: readonly string[],
    andThen?: Promise<() => void>,
  ): Promise<void> => {
    newest.current += 1;
    const number = newest.current;
    const request = { emails, start, end, repetition, exceptEventId, instanceStartTs };
    try {
      const [rooms, finish] = await Promise.all([check(request), andThen]);
      if (number !== newest.current) {
        return;
      }
      if (rooms.some(({ availability }) => availability === Availability.BUSY)) {
        const message = Localizer.get("errors", "busyOverlap_tryPick");
        dispatch(showErrorNotification({ message }));
        renew();
        stopSaving(submission);
        return;
      }
      dispatch(change(form, "start", parse(start)));
      dispatch(change(form, "end", parse(end)));
      finish?.();
    } catch (error) {
      if (number === newest.current) {
        dispatch(showErrorNotification({ error }));
        stopSaving(submission);
      }
    }
  };
  return (...wanted: Parameters<typeof move>): void => holdSubmit(form, move(...wanted));
}
