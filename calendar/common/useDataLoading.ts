import { useCallback, useRef, useState } from "react";
import { useRequest } from "../core/store/useRequest.ts";

export interface LoadedData<Data> {
  isLoading: boolean;
  /** Something has been answered at least once. */
  wasLoaded: boolean;
  /** The last answer; a failure leaves it. */
  data: Data | null;
  error: unknown;
}

/** Asks through the store and keeps the answer. Only that to the newest question counts. */
export function useDataLoading<Payload, Data>(
  ask: Parameters<typeof useRequest<Payload, Data>>[0],
): LoadedData<Data> & { getData(payload: Payload): void } {
  const request = useRequest(ask);
  const newest = useRef(0);
  const [loaded, setLoaded] = useState<LoadedData<Data>>({
    isLoading: false,
    wasLoaded: false,
    data: null,
    error: null,
  });
  const getData = useCallback(
    (payload: Payload) => {
      newest.current += 1;
      const number = newest.current;
      const settle = (next: (last: LoadedData<Data>) => LoadedData<Data>) => {
        if (number === newest.current) {
          setLoaded(next);
        }
      };
      setLoaded((last) => ({ ...last, isLoading: true }));
      request(payload).then(
        (data) => settle(() => ({ isLoading: false, wasLoaded: true, data, error: null })),
        (error) => settle((last) => ({ ...last, isLoading: false, error })),
      );
    },
    [request],
  );
  return { ...loaded, getData };
}
