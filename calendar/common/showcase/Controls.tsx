/*
 * Shows the shared controls as working samples that keep their state here. The date pickers share
 * one date, so a day picked in one appears in the others, and two buttons open the same Confirm in
 * two forms.
 */
import { useState } from "react";
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { now } from "../../core/dates/dates.ts";
import { VornButton } from "../../kit/wrappers/index.ts";
import { Confirm } from "../Confirm.tsx";
import { Add } from "../controls/Add.tsx";
import { CheckboxField } from "../controls/CheckboxField.tsx";
import { Closer } from "../controls/Closer.tsx";
import { LoadingBar } from "../controls/LoadingBar.tsx";
import { DatePicker } from "../datePicker/DatePicker.tsx";

export function Controls() {
  // The picker with the placeholder is given null and so stays empty, yet a day picked in it still
  // lands here and shows in the rest.
  const [date, setDate] = useState<number | null>(now);
  const [value, setValue] = useState(false);
  // Null means that no question is open. "ticked" differs from "plain" only in passing
  // confirmText, the caption of the box to tick.
  const [question, setQuestion] = useState<"plain" | "ticked" | null>(null);
  // Both answers and a click outside end here: they only close the question, and nothing is
  // deleted.
  const close = () => setQuestion(null);
  return (
    <Section title="Common controls">
      <Row title="DatePicker">
        <DatePicker selected={date} onChange={setDate} />
        <DatePicker selected={date} onChange={setDate} size="s" />
        <DatePicker selected={null} placeholderText="Date" onChange={setDate} />
        <DatePicker selected={date} onChange={setDate} disabled />
      </Row>
      <Row title="inline">
        <DatePicker inline selected={date} onChange={setDate} />
      </Row>
      <Row title="Closer, Add, CheckboxField">
        <Closer />
        <Add>Add a reminder</Add>
        <CheckboxField input={{ value, onChange: setValue }} text="All day" />
      </Row>
      <Row title="LoadingBar">
        <div style={{ width: "100%" }}>
          <LoadingBar />
          <br />
          <LoadingBar size="s" />
        </div>
      </Row>
      <Row title="Confirm">
        <VornButton text="Ask" onClick={() => setQuestion("plain")} />
        <VornButton text="Ask with a box to tick" onClick={() => setQuestion("ticked")} />
        <Confirm
          visible={question !== null}
          autoclosable
          text="Delete the calendar “Family” and all its events?"
          confirmText={question === "ticked" ? "Delete them for everybody" : undefined}
          disagreeText="Cancel"
          agreeText="Delete"
          onDisagreeClick={close}
          onAgreeClick={close}
          onOutsideClick={close}
        />
      </Row>
    </Section>
  );
}
