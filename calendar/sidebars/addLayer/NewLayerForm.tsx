/*
 * Lays out the given fields above a submit button and ties both to the surrounding form. It holds
 * no values: submitting and validity come from useForm, so it has to be rendered inside a Form.
 */
import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { SidebarsForm } from "../../common/panel/layout.tsx";
import { useForm } from "../../core/forms/Form.tsx";
import { isReadOnly } from "../../core/status/selectors.ts";
import { VornButton } from "../../kit/wrappers/index.ts";

interface NewLayerFormProps {
  buttonClass: string;
  buttonText: string;
  /** The fields. */
  children: ReactNode;
}

/** Fields, and the one button that sends them. */
export function NewLayerForm({ buttonClass, buttonText, children }: NewLayerFormProps) {
  const { handleSubmit, submitting, valid } = useForm();
  // Disabling the button is not the only guard: useLayerRequest also rejects a submit while the
  // state is read-only.
  const readOnly = useSelector(isReadOnly);
  return (
    <SidebarsForm
      handleSubmit={handleSubmit}
      mainContent={children}
      footerContent={
        <VornButton
          theme="action"
          type="submit"
          cls={buttonClass}
          text={buttonText}
          disabled={readOnly || !valid}
          progress={submitting}
        />
      }
    />
  );
}
