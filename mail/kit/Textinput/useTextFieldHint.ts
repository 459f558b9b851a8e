import { type ReactNode, useState } from "react";
import { useUpdateEffect } from "../core/hooks.ts";

/** Keeps a hint that was taken away until its element has left with an animation. */
export function useTextFieldHint({ hint: given }: { hint?: ReactNode }) {
  const [hint, setHint] = useState(given);
  const [leave, setLeave] = useState(false);

  useUpdateEffect(() => {
    if (given) {
      setHint(given);
    }
    setLeave(!given);
  }, [given]);

  const onAnimationEnd = () => {
    if (!given) {
      setHint("");
      setLeave(false);
    }
  };
  return { hint, hintProps: { leave, onAnimationEnd } };
}
