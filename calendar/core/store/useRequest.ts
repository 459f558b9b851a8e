import { useCallback, useRef } from "react";
import { useDispatch } from "react-redux";
import type { Action } from "redux";

type Question<Payload, Answer> = (
  payload: Payload,
  resolve: (answer: Answer) => void,
  reject: (error?: unknown) => void,
) => Action<string>;

/**
 * A function that asks through the store and gives a promise of the answer. The promise always
 * settles: a question that fails, or that a newer one ends, is rejected. The function stays the same.
 */
export function useRequest<Payload, Answer>(
  ask: Question<Payload, Answer>,
): (payload: Payload) => Promise<Answer> {
  const dispatch = useDispatch();
  const latest = useRef(ask);
  latest.current = ask;
  return useCallback(
    (payload) =>
      new Promise((resolve, reject) => {
        dispatch(latest.current(payload, resolve, reject));
      }),
    [dispatch],
  );
}
