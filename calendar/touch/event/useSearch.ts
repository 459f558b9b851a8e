import { useRef, useState } from "react";
import { useSuggestions } from "../../event/suggest/useSuggestions.ts";

/** The text of a search, and what was found for it. */
export function useSearch<Item>(load: (text: string) => Promise<readonly Item[]>) {
  const [text, setText] = useState("");
  const [isLoading, setLoading] = useState(false);
  const typed = useRef(text);
  const { suggestions, ask, clear } = useSuggestions(async (asked) => {
    try {
      return await load(asked);
    } finally {
      if (asked === typed.current) {
        setLoading(false);
      }
    }
  });
  return {
    text,
    isLoading,
    found: suggestions,
    search(next: string) {
      typed.current = next;
      setText(next);
      setLoading(true);
      ask(next);
    },
    reset() {
      typed.current = "";
      setText("");
      setLoading(false);
      clear();
    },
    clear,
  };
}
