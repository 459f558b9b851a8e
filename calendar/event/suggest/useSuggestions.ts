import { useEffect, useMemo, useState } from "react";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";

/** Milliseconds without a further key. */
const PAUSE = 50;

export interface Suggestions<Item> {
  suggestions: readonly Item[];
  /** Asks once the text has rested. */
  ask: (text: string) => void;
  /** Empties the list, and keeps it empty until something is asked again. */
  clear: () => void;
}

/**
 * What is suggested for a typed text. Only the answer to the newest question is shown; one that
 * fails leaves the list as it was.
 */
export function useSuggestions<Item>(
  load: (text: string) => Promise<readonly Item[]> | readonly Item[],
): Suggestions<Item> {
  const [suggestions, setSuggestions] = useState<readonly Item[]>([]);
  const latest = useLatest(load);

  const { ask, clear, forget } = useMemo(() => {
    let newest = 0;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const forget = () => {
      clearTimeout(timer);
      newest += 1;
      return newest;
    };
    return {
      forget,
      ask(text: string) {
        const number = forget();
        const show = (found: readonly Item[]) => {
          if (number === newest) {
            // Each answer is a list of its own, also when the same rows come again.
            setSuggestions([...found]);
          }
        };
        timer = setTimeout(
          () => void Promise.resolve(latest.current(text)).then(show, () => {}),
          PAUSE,
        );
      },
      clear() {
        forget();
        setSuggestions((last) => (last.length > 0 ? [] : last));
      },
    };
  }, [latest]);

  useEffect(() => () => void forget(), [forget]);
  return { suggestions, ask, clear };
}
