/*
 * Shows the description of an event in one of three forms: a textarea that grows while it is
 * edited, formatted HTML while it is read, or plain text when the form holds something other than
 * its initial description. The text and its HTML are two separate form fields, and typing writes
 * only the first. That is why the HTML is drawn only while the text still equals the initial one.
 */
import type { TextareaHTMLAttributes } from "react";
import { useSelector } from "react-redux";
import { FormattedDescription } from "../../../common/description/FormattedDescription.tsx";
import { getFormInitialValuesSelector } from "../../../core/eventForm/selectors.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { EVENT_DESCRIPTION } from "../../../event/fields/constants.ts";
import { useFieldValue } from "../../../event/fields/useFieldValue.ts";
import { TouchEventFormField } from "../../../event/rows/TouchEventFormField.tsx";
import { useTouchForm } from "../touchForm.ts";
import styles from "./views.module.css";

export function TouchDescriptionField() {
  const field = useTouchForm();
  const { form, rights, isEditing, inputs, sendMetric } = field;
  const [text = "", write] = useFieldValue(field, "description");
  const [html = ""] = useFieldValue(field, "descriptionHtml");
  const initial = useSelector(getFormInitialValuesSelector(form));
  // Someone who may edit gets the input even when it is empty, so that a text can be begun.
  // Someone who may not gets it read-only, and only if there is a text: with `canEdit` false and
  // text "" this is false, and the whole row disappears below.
  const isInput = isEditing && (rights.canEdit || text !== "");
  // This return has to stay below all the hooks, since React needs the same hooks in the same
  // order on each render.
  if (!isInput && !text) {
    return null;
  }
  return (
    <TouchEventFormField noBorder editingTheme={isEditing}>
      {isInput ? (
        <GrowingTextarea
          className={`${styles.textInput} qa-TouchEventDescriptionField`}
          value={text}
          maxLength={EVENT_DESCRIPTION}
          placeholder={Localizer.get("event", "fieldTitle_description")}
          tabIndex={inputs.tabIndex}
          readOnly={!rights.canEdit || inputs.readOnly}
          onFocus={() => sendMetric("Воспользовались полем Описание")}
          onInput={({ currentTarget }) => write(currentTarget.value)}
        />
      ) : text === initial?.description ? (
        <FormattedDescription className={styles.description} html={html} />
      ) : (
        // Typed before the network went: the server hasn't seen it yet.
        <div className={`${styles.description} ${styles.typed}`}>{text}</div>
      )}
    </TouchEventFormField>
  );
}

/** As high as its text, which stands behind it once more: measured, it would make the page jump. */
const GrowingTextarea = (props: TextareaHTMLAttributes<HTMLTextAreaElement>) => (
  <div className={styles.growing} data-text={props.value}>
    <textarea {...props} rows={1} />
  </div>
);
