import { useRef, useState } from "react";
import { useSelector } from "react-redux";
import { useUpdateEffect } from "../../../mail/kit/core/hooks.ts";
import { isOffline } from "../../core/status/selectors.ts";
import { useSuggestions } from "../../event/suggest/useSuggestions.ts";

/** The text of a search, and what was found for it. */
export function useSearch<Item>(load: (text: string) => Promise<readonly Item[]>) {
  const [text, setText] = useState("");
  // Until the newest question is answered: one that fails says nothing about what there is.
  const [isLoading, setLoading] = useState(false);
  const newest = useRef(0);
  const { suggestions, ask, clear } = useSuggestions(async (asked) => {
    const number = newest.current;
    const found = await load(asked);
    if (number === newest.current) {
      setLoading(false);
    }
    return found;
  });
  const start = (next: string, isAsked: boolean) => {
    newest.current += 1;
    setText(next);
    setLoading(isAsked);
  };
  // What was asked in a tunnel has had no answer.
  const isAway = useSelector(isOffline);
  useUpdateEffect(() => {
    if (!isAway && isLoading) {
      start(text, true);
      ask(text);
    }
  }, [isAway]);
  return {
    text,
    isLoading,
    found: suggestions,
    search(next: string) {
      start(next, true);
      ask(next);
    },
    reset() {
      start("", false);
      clear();
    },
    clear,
  };
}
