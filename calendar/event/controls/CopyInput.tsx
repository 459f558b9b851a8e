/*
 * Draws a read-only text input with a button that copies its content. The button focuses and
 * selects the input and then runs the browser's copy command. That command raises a copy event,
 * which a listener on the document turns into onCopy. A copy made by keyboard takes the same path,
 * while the success notification comes from the button alone.
 */
import { type MouseEvent, useEffect, useRef } from "react";
import { useDispatch } from "react-redux";
import { showSuccessNotification } from "../../core/notifications/notifications.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";
import {
  VornButton,
  VornIcon,
  VornTextinput,
  type VornTextinputProps,
} from "../../kit/wrappers/index.ts";

export interface CopyInputProps extends Omit<VornTextinputProps, "onClick"> {
  /** Into the text. */
  onClick?: ((event: MouseEvent<HTMLInputElement>) => void) | undefined;
  /** The text was copied, by the button or otherwise. */
  onCopy?: (() => void) | undefined;
}

/** A text to be copied, with the button that does it. */
export function CopyInput({ onClick, onCopy, ...props }: CopyInputProps) {
  const dispatch = useDispatch();
  const input = useRef<HTMLInputElement>(null);
  // The effect below depends on this ref and not on onCopy, so the listener can stay while the
  // owner passes a new function.
  const reportCopy = useLatest(onCopy);

  useEffect(() => {
    const onDocumentCopy = ({ target }: Event) => {
      // The document hears copies from the whole page. Comparing the target keeps two such inputs
      // from reporting for one another.
      if (target === input.current) {
        reportCopy.current?.();
      }
    };
    document.addEventListener("copy", onDocumentCopy);
    return () => document.removeEventListener("copy", onDocumentCopy);
  }, [reportCopy]);

  const copy = () => {
    // The copy command takes what is selected at that moment, so focus and selection must come
    // before it.
    input.current?.focus();
    input.current?.select();
    // The clipboard's own interface raises no event.
    if (document.execCommand("copy")) {
      dispatch(
        showSuccessNotification({ message: Localizer.get("notifications", "copiedToClipboard") }),
      );
    }
  };

  return (
    <VornTextinput
      {...props}
      innerRef={input}
      controlAttrs={{
        ...props.controlAttrs,
        readOnly: true,
        // Stands after the spread controlAttrs and so replaces an onClick given there. The
        // component's own onClick is called instead, once the text is selected.
        onClick(event) {
          event.currentTarget.select();
          onClick?.(event);
        },
      }}
      iconRight={
        <VornButton
          theme="clear"
          size={props.size}
          title={Localizer.get("common", "copyToClipboard")}
          onClick={copy}
        >
          <VornIcon>
            <SvgIcon glyph={SvgIcon.GLYPHS.copy} width={16} height={16} />
          </VornIcon>
        </VornButton>
      }
    />
  );
}
