/*
 * Places the timeline inside the provider of its geometry and decides whether it may be edited.
 * The form's name and the rights come from the useEventForm context.
 */
import { useSelector } from "react-redux";
import { makeEventFormSelectors } from "../../core/eventForm/selectors.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import { useEventForm } from "../prompts/useEventForm.ts";
import { Ferrow } from "../roomPanel/Ferrow.tsx";
import { TimelineGeometryProvider } from "../timeline/GeometryProvider.tsx";

/** The timeline of the event's people and rooms. */
export function SpaceshipPane({ isSplitDragging }: { isSplitDragging?: boolean }) {
  const { form, rights } = useEventForm();
  const readOnly = useSelector(isReadOnly);
  // A reservable table in the form makes the timeline view-only, even for a user who has the right
  // to edit.
  const hasDesk = useSelector(makeEventFormSelectors(form).getReservableTable) !== null;
  return (
    <TimelineGeometryProvider isSplitDragging={isSplitDragging}>
      <Ferrow form={form} canEdit={rights.canEdit && !readOnly && !hasDesk} />
    </TimelineGeometryProvider>
  );
}
