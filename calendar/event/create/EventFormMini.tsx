/*
 * Builds the short form out of rows, with a footer that leads to the full form or creates the
 * event. Props ask for the optional rows, but the state can overrule them: guests, rooms or a
 * foreign organizer bring their rows in, while a reservable table or an event that invites nobody
 * takes some away. Rows and footer share the form through useEventForm, and the submit button
 * works through the handler on the form element.
 */
import { shallowEqual, useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { hasChosenResource } from "../../core/eventForm/rooms.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
  makeEventFormSelectors,
} from "../../core/eventForm/selectors.ts";
import { useForm } from "../../core/forms/Form.tsx";
import { getAddableLayers } from "../../core/layers/selectors.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { PopupContext } from "../../core/settings/SettingsRecord.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Link, VornButton } from "../../kit/wrappers/index.ts";
import { AccessField } from "../fields/AccessField.tsx";
import { AvailabilityField } from "../fields/AvailabilityField.tsx";
import { DescriptionField } from "../fields/DescriptionField.tsx";
import { DatesField } from "../fields/dates/DatesField.tsx";
import { LayerField } from "../fields/LayerField.tsx";
import { NameField } from "../fields/NameField.tsx";
import { NotificationField } from "../fields/NotificationField.tsx";
import { ResourcesField } from "../fields/rooms/ResourcesField.tsx";
import { VideoRow } from "../fields/VideoRow.tsx";
import { VisibilityField } from "../fields/VisibilityField.tsx";
import { AnyRoomMeetingTimes } from "../meetingTimes/AnyRoom.tsx";
import { SameRoomMeetingTimes } from "../meetingTimes/SameRoom.tsx";
import { MembersField } from "../members/MembersField.tsx";
import { EventOrganizerField } from "../organizer/EventOrganizerField.tsx";
import { useEventForm } from "../prompts/useEventForm.ts";
import styles from "./EventFormMini.module.css";

/**
 * A flag left out counts as off. For guests and rooms that does not surely hide the row, since
 * getInvited can still bring it in.
 */
export interface EventFormMiniProps {
  formContext?: PopupContext;
  withAttendees?: boolean;
  withOptionalAttendees?: boolean;
  withResources?: boolean;
  withLayerId?: boolean;
  withNotifications?: boolean;
  withVisibility?: boolean;
  withAvailability?: boolean;
  withAccess?: boolean;
  /** Offers other times and rooms when a chosen room is taken. */
  withRecommendationWidget?: boolean;
  /** The dates stand beside the availability timeline. */
  datesFieldWithSpaceship?: boolean;
  footerClassName?: string;
}

/** The short form of a new event. */
export const EventFormMini = ({ footerClassName, ...fields }: EventFormMiniProps) => {
  // The browser's own checks are switched off by noValidate, so that Enter and the Create button
  // reach this handler whatever the fields hold.
  const { handleSubmit } = useForm();
  return (
    <form noValidate onSubmit={handleSubmit}>
      <div className={styles.content}>
        <MiniFields {...fields} />
      </div>
      <MiniFooter className={footerClassName} />
    </form>
  );
};

/** Nobody is invited, and no room taken, unseen: their rows show though the user has hidden them. */
const getInvited = (form: string) => (state: CalendarState) => {
  // Whom the address names may be taken out and put back.
  const known = [getFormInitialValuesSelector(form)(state), getFormValuesSelector(form)(state)];
  const { email } = state.settings;
  // Four plain booleans in a new object on each call, which is why the caller compares with
  // shallowEqual; by identity, each change of the store would draw the fields again.
  return {
    organizer: known.some((values) => (values?.organizer?.email || email) !== email),
    attendees: known.some((values) => values?.attendees.length),
    optionalAttendees: known.some((values) => values?.optionalAttendees.length),
    resources: known.some((values) => hasChosenResource(values?.resources)),
  };
};

function MiniFields(props: EventFormMiniProps) {
  const { form, selector, rights, sendMetric, creation } = useEventForm();
  const initial = useSelector(getFormInitialValuesSelector(form));
  // With fewer than two layers the layer row stays away, even when withLayerId is set.
  const hasLayers = useSelector((state: CalendarState) => getAddableLayers(state).length > 1);
  const { getReservableTable, invitesNobody } = makeEventFormSelectors(form);
  // A table turns off whole days, repetition and the availability choice, and removes the access
  // row and the recommendations.
  const hasDesk = useSelector(getReservableTable) !== null;
  // Stronger than both the props and the invited guests: while it holds, neither members row is
  // drawn.
  const isAlone = useSelector(invitesNobody);
  // Covers the initial and the current values together, so taking out the last guest whom the
  // address named doesn't make the row vanish under the user's hands.
  const invited = useSelector(getInvited(form), shallowEqual);
  const field = { form, selector, sendMetric };
  // Name, dates and layer also tell the creation of their changes; the other rows get the bare
  // set. Without a creation, onChange is undefined.
  const reported = { ...field, onChange: creation?.onFieldChange };
  const { canChangeOrganizer } = rights;
  return (
    <>
      <NameField {...reported} focused />
      <DescriptionField {...field} />
      <VideoRow {...field} />
      <DatesField
        {...reported}
        showRepetition
        endDateDisabled={false}
        allDayDisabled={hasDesk}
        repetitionDisabled={hasDesk}
        isReservableTables={hasDesk}
        initialStart={initial?.start}
        initialEnd={initial?.end}
        withSpaceship={props.datesFieldWithSpaceship}
      />
      {invited.organizer && <EventOrganizerField {...field} shouldCheckAvailability />}
      {(props.withAttendees || invited.attendees) && !isAlone && (
        <MembersField {...field} shouldCheckAvailability />
      )}
      {(props.withOptionalAttendees || invited.optionalAttendees) &&
        Environment.isCorp &&
        !isAlone && <MembersField {...field} isOptionalMembers shouldCheckAvailability />}
      {(props.withResources || invited.resources) && (
        <ResourcesField
          {...field}
          // The room was chosen on the page below.
          readOnly={props.formContext === "invite"}
          applyToFuture
          canEdit={false}
          shouldCheckAvailability
        />
      )}
      {props.withRecommendationWidget && !hasDesk && <Recommendations />}
      {props.withNotifications && (
        <NotificationField {...field} canChangeOrganizer={canChangeOrganizer} />
      )}
      {props.withLayerId && hasLayers && (
        <LayerField {...reported} canChangeOrganizer={canChangeOrganizer} />
      )}
      {props.withAvailability && (
        <AvailabilityField {...field} canChangeOrganizer={canChangeOrganizer} disabled={hasDesk} />
      )}
      {props.withVisibility && <VisibilityField {...field} />}
      {props.withAccess && !hasDesk && <AccessField {...field} />}
    </>
  );
}

/** Other times and rooms, while somebody else has a chosen room. */
function Recommendations() {
  const { form, selector } = useEventForm();
  // Only "busy" counts, and one such room among several is enough. A row whose resource is null is
  // passed over, and without a list of resources the result is undefined, which draws nothing
  // either.
  const isTaken = useSelector((state: CalendarState) =>
    selector(state, "resources")?.some(({ resource }) => resource?.availability === "busy"),
  );
  return (
    isTaken && (
      <>
        <AnyRoomMeetingTimes form={form} selector={selector} />
        <SameRoomMeetingTimes form={form} selector={selector} />
      </>
    )
  );
}

function MiniFooter({ className }: { className: string | undefined }) {
  // May be missing; the link to the full form then does nothing when pressed.
  const { creation } = useEventForm();
  const { submitting } = useForm();
  // Stops only the creating; the link to the full form depends on submitting alone.
  const readOnly = useSelector(isReadOnly);
  return (
    <footer className={classNames(styles.footer, className)}>
      {!Environment.isParlocamApp && (
        <Link
          cls="qa-EventFormPopup-MoreParams"
          // What is being created must not be offered to be created once more.
          disabled={submitting}
          onClick={() => creation?.onMoreParamsClick()}
        >
          {Localizer.get("event", "moreParams")}
        </Link>
      )}
      <VornButton
        size="m"
        theme="action"
        view="default"
        tone="default"
        type="submit"
        cls={classNames(styles.create, "qa-EventFormPopup-CreateButton")}
        disabled={readOnly}
        progress={submitting}
        text={Localizer.get("event", "button_create")}
      />
    </footer>
  );
}
