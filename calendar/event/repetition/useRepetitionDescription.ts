import { pick } from "es-toolkit";
import { useEffect } from "react";
import { useSelector } from "react-redux";
import { useDataLoading } from "../../common/useDataLoading.ts";
import { toLocalText } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { getFormValuesSelector } from "../../core/eventForm/selectors.ts";
import { eventActions } from "../../core/events/actions.ts";
import type { StateWithForms } from "../../core/forms/selectors.ts";
import { convertRepetition } from "../../core/repetition/convertRepetition.ts";
import { isOffline } from "../../core/status/selectors.ts";

export type Repeating = Pick<EventFormValues, "start" | "repeat" | "repetition">;

/** Of a form; compare it shallowly. */
export const getRepeating = (form: string) => (state: StateWithForms) => {
  const values = getFormValuesSelector(form)(state);
  return values && pick(values, ["start", "repeat", "repetition"]);
};

/** A new start may turn the rule's day, too: both are asked for at once. */
const PAUSE = 50;

/** The server's words for the rule, once they are there: "every week on Monday". */
export function useRepetitionDescription({ start, repeat, repetition }: Repeating): string | null {
  const { data, error, getData } = useDataLoading(eventActions.getRepetitionDescription);
  const isAway = useSelector(isOffline);
  const time = toLocalText(start);
  // The same object for the same rule.
  const rule = convertRepetition(start, repetition);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked again when the network is back
  useEffect(() => {
    if (!repeat) {
      return undefined;
    }
    const timer = setTimeout(() => getData({ start: time, repetition: rule }), PAUSE);
    return () => clearTimeout(timer);
  }, [repeat, time, rule, getData, isAway]);
  // The last words were those of another rule.
  return error ? null : data;
}
