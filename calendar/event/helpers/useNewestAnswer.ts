import { useCallback, useState } from "react";
import { delayLoader } from "./delayLoader.ts";

/** Whether the loader shows, and an effect that waits for an answer: its end is that of the question. */
export function useNewestAnswer() {
  const [isLoading, setIsLoading] = useState(false);
  const waitFor = useCallback(
    <Answer>(
      answer: Promise<Answer>,
      take: (answer: Answer) => void,
      options?: Parameters<typeof delayLoader>[2],
    ) => {
      let isNewest = true;
      const wait = async () => {
        try {
          const value = await delayLoader(answer, () => isNewest && setIsLoading(true), options);
          if (isNewest) {
            take(value);
          }
        } catch {
          // The failure is shown where it happened; what was known before stays.
        }
        if (isNewest) {
          setIsLoading(false);
        }
      };
      wait();
      return () => {
        isNewest = false;
      };
    },
    [],
  );
  return { isLoading, waitFor };
}
