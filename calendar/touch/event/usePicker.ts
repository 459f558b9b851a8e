import { useCallback, useState } from "react";
import { useBackStep } from "../../common/useBackStep.ts";

export interface PickerState {
  isOpen: boolean;
  open: () => void;
  close: () => void;
}

/** Something that opens above the page. The host's back button closes it, or does what it is told. */
export function usePicker(onBack?: () => void): PickerState {
  const [isOpen, setIsOpen] = useState(false);
  const open = useCallback(() => setIsOpen(true), []);
  const close = useCallback(() => setIsOpen(false), []);
  useBackStep(isOpen, onBack ?? close);
  return { isOpen, open, close };
}
