import { type ChangeEvent, type ReactNode, useState } from "react";
import { useChange } from "../kit/blocks/core/useChange.ts";

/** The box that must be ticked before one may agree. Its tick is for this one question. */
export function useConfirmation(text: ReactNode, confirmText: string | undefined) {
  const [checked, setChecked] = useState(false);
  const question = typeof text === "string" ? `${text}\n${confirmText}` : confirmText;
  useChange(question, () => setChecked(false));
  return {
    mayAgree: !confirmText || checked,
    checkbox: {
      checked,
      onChange: ({ target }: ChangeEvent<HTMLInputElement>) => setChecked(target.checked),
    },
  };
}
