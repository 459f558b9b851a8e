/*
 * Two tabs share one place in the form: suggested meeting times and a timeline of schedules. The
 * form's resources and readOnly decide whether suggestions are offered, and the chosen tab decides
 * which panel is seen, the other being hidden but still mounted.
 */
import { useEffect, useState } from "react";
import { CheckboxField } from "../../common/controls/CheckboxField.tsx";
import { Tabs } from "../../common/Tabs.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import type { FieldProps } from "../fields/fieldProps.ts";
import { useFieldValue } from "../fields/useFieldValue.ts";
import { AnyRoomMeetingTimes } from "../meetingTimes/AnyRoom.tsx";
import { SameRoomMeetingTimes } from "../meetingTimes/SameRoom.tsx";
import { EventFormField } from "../rows/EventFormField.tsx";
import styles from "./EventWidget.module.css";
import { TimelineWidget } from "./TimelineWidget.tsx";

type Tab = "SUGGEST" | "AVAILABILITY";

/** Meeting times and the schedules of the participants, where no timeline stands beside the form. */
export function EventWidget({ form, selector, readOnly }: FieldProps) {
  const [resources = []] = useFieldValue({ form, selector }, "resources");
  // A row counts even if no room is picked in it. With a single row whose resource is null the
  // suggestions are offered, but Suggestions leaves out SameRoomMeetingTimes, which needs a picked
  // room.
  const hasRooms = resources.length > 0;
  const hasSuggestions = hasRooms && !readOnly;
  const [chosen, setChosen] = useState<Tab>(hasSuggestions ? "SUGGEST" : "AVAILABILITY");
  // The initial choice is made once, at mounting. Resetting it when the last row goes means that a
  // row added later brings the suggestions tab back without switching to it.
  useEffect(() => {
    if (!hasRooms) {
      setChosen("AVAILABILITY");
    }
  }, [hasRooms]);
  // Worked out in each render, so a tab that is no longer offered can't be active, neither before
  // the effect has run nor when readOnly is switched on while "SUGGEST" is chosen.
  const active = hasSuggestions ? chosen : "AVAILABILITY";
  const renderTab = (tab: Tab, text: string) => (
    <Tabs.Item isActive={active === tab} onClick={() => setChosen(tab)}>
      {text}
    </Tabs.Item>
  );
  return (
    <EventFormField keepEmptyLabel>
      <Tabs size="s">
        {hasSuggestions && renderTab("SUGGEST", Localizer.get("event", "widgetTab_suggest"))}
        {renderTab("AVAILABILITY", Localizer.get("event", "widgetTab_availability"))}
      </Tabs>
      {/* Both go on answering the form's changes. */}
      {hasSuggestions && (
        <div className={styles.content} hidden={active !== "SUGGEST"}>
          <Suggestions form={form} selector={selector} />
        </div>
      )}
      <div className={styles.content} hidden={active !== "AVAILABILITY"}>
        <TimelineWidget form={form} />
      </div>
    </EventFormField>
  );
}

function Suggestions(field: Pick<FieldProps, "form" | "selector">) {
  const [resources = []] = useFieldValue(field, "resources");
  // The form keeps the opposite of what the checkbox shows, so the value is turned round both in
  // reading and in writing. An absent value means false, and the box is ticked.
  const [ignoresPeople = false, write] = useFieldValue(field, "ignoreUsersEvents");
  return (
    <>
      <CheckboxField
        input={{ value: !ignoresPeople, onChange: (value) => write(!value) }}
        text={Localizer.get("suggestMeetingTimes", "considerUsersAvailability")}
      />
      <AnyRoomMeetingTimes {...field} />
      {resources.some(({ resource }) => resource) && <SameRoomMeetingTimes {...field} />}
    </>
  );
}
