import { noop } from "es-toolkit";
import { useMemo, useRef } from "react";
import isEqual from "react-fast-compare";
import { useDispatch } from "react-redux";
import { useUpdateEffect } from "../../../mail/kit/core/hooks.ts";
import { classNames } from "../../../mail/shared/classNames.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { initialize } from "../../core/forms/actions.ts";
import { Form } from "../../core/forms/Form.tsx";
import type { SendMetric } from "../../event/fields/fieldProps.ts";
import styles from "./EventFormPreview.module.css";
import { PreviewFooter, type PreviewFooterProps } from "./PreviewFooter.tsx";
import { getTitle, PreviewHeader } from "./PreviewHeader.tsx";
import { PreviewSections, type ShownSections } from "./PreviewSections.tsx";
import { getEventPreviewFormValues } from "./previewValues.ts";

/** What the place of the preview decides. */
export interface PreviewLook extends ShownSections {
  showDecision?: boolean | undefined;
  wrapClassName?: string | undefined;
  contentClassName?: string | undefined;
}

interface EventFormPreviewProps extends PreviewLook, PreviewFooterProps {
  event: EventRecord;
  form: string;
  sendMetric: SendMetric;
  onClose: () => void;
}

/** An event to be read, in the rows of its form. */
export function EventFormPreview(props: EventFormPreviewProps) {
  const { event, form } = props;
  const values = useFormValues(event);
  const dispatch = useDispatch();
  // Somebody else has changed the event while it is read.
  useUpdateEffect(() => {
    dispatch(initialize(form, values));
  }, [values]);
  return (
    <Form form={form} initialValues={values} onSubmit={noop}>
      <form
        className={classNames(styles.wrap, "qa-EventFormPreview", props.wrapClassName)}
        // Heard when the popup or panel around takes the focus.
        aria-label={getTitle(event)}
        onSubmit={(event) => event.preventDefault()}
      >
        <PreviewHeader {...props} />
        <div className={classNames(styles.content, props.contentClassName)}>
          <PreviewSections {...props} />
        </div>
        <PreviewFooter {...props} />
      </form>
    </Form>
  );
}

/** Pointing at an event changes its record, but nothing that is read. */
function useFormValues(event: EventRecord) {
  const values = useMemo(() => getEventPreviewFormValues(event), [event]);
  const held = useRef(values);
  if (!isEqual(held.current, values)) {
    held.current = values;
  }
  return held.current;
}
