import { Confirm, type ConfirmProps } from "../../common/Confirm.tsx";
import { TouchConfirm } from "../../common/touchControls/TouchConfirm.tsx";
import { Environment } from "../../core/runtime/environment.ts";

interface QuestionProps extends Omit<ConfirmProps, "autoclosable" | "onOutsideClick"> {
  /** Neither yes nor no was said. */
  onClose: () => void;
}

/** A question about an event's form, in the look of either layout. */
export const Question = ({ onClose, ...props }: QuestionProps) =>
  Environment.isTouch ? (
    <TouchConfirm {...props} autoclosable onOutsideClick={onClose} onCloseClick={onClose} />
  ) : (
    <Confirm {...props} autoclosable onOutsideClick={onClose} />
  );
