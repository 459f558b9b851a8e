/*
 * Shows an event's organizer and, where rights and rooms allow, lets the user choose another.
 * TouchOrganizerField decides whether the row appears and whether a tap opens the picker or the
 * person's card. OrganizerPicker has no draft and no save step: a choice goes into the form at
 * once, and a lookup then replaces it with the full user. That lookup ends later, so its answer is
 * checked against the form's current state.
 */
import { useEffect, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useBackStep } from "../../../common/useBackStep.ts";
import { eventFormActions } from "../../../core/eventForm/actions.ts";
import { hasChosenResource } from "../../../core/eventForm/rooms.ts";
import {
  getAppliesToSeriesSelector,
  getFormInitialValuesSelector,
  getFormValuesSelector,
} from "../../../core/eventForm/selectors.ts";
import type { EventMember } from "../../../core/events/EventData.ts";
import { change } from "../../../core/forms/actions.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { useFieldValue } from "../../../event/fields/useFieldValue.ts";
import { shouldCheckAvailability } from "../../../event/prompts/eventFormRights.ts";
import { TouchEventFormField } from "../../../event/rows/TouchEventFormField.tsx";
import { useFindUsers } from "../../../event/suggest/useFindUsers.ts";
import { useInputLayer } from "../modalStack.ts";
import { PickerScreen } from "../PickerScreen.tsx";
import { useTouchForm } from "../touchForm.ts";
import { ContactPicker } from "./ContactPicker.tsx";
import styles from "./people.module.css";
import { TouchMember } from "./TouchMember.tsx";
import { useContactSearch } from "./useContactSearch.ts";

/** Who leads the meeting. */
export function TouchOrganizerField() {
  const field = useTouchForm();
  const { form, isEditing, rights, sendMetric } = field;
  const dispatch = useDispatch();
  const [organizer] = useFieldValue(field, "organizer");
  // Read from the initial values, so an organizer who entered the form later doesn't count as one
  // the event already had.
  const hadOrganizer = Boolean(useSelector(getFormInitialValuesSelector(form))?.organizer);
  const isForSeries = useSelector(getAppliesToSeriesSelector(form));
  const [isPicking, setIsPicking] = useState(false);
  const isChecked = shouldCheckAvailability(rights);
  useEffect(() => {
    // Runs when the form or the rights change; the organizer isn't a dependency, so choosing
    // another one doesn't start it from here.
    if (isChecked) {
      dispatch(eventFormActions.checkOrganizerAvailability({ form })());
    }
  }, [dispatch, form, isChecked]);

  const [slots] = useFieldValue(field, "resources");
  // Rooms keep theirs: another choice would come to nothing.
  const isEditable = isEditing && rights.canChangeOrganizer && !hasChosenResource(slots);
  // Without the ability to change, the organizer is shown just if the event had one at the start.
  // With it, any present organizer is shown, since the row is also the way into the picker.
  if (!organizer || (!isEditable && !hadOrganizer)) {
    return null;
  }
  const title = Localizer.get("event", "fieldTitle_organizer");
  // Shared by both variants below, which differ in what a tap does: open the picker, or show the
  // card.
  const row = { member: organizer, isOrganizer: true, showGap: !isForSeries };
  return (
    <TouchEventFormField title={title} editingTheme={isEditing}>
      {isEditable ? (
        <>
          <TouchMember
            {...row}
            onClick={() => {
              sendMetric(["Выбиралка организатора", "Открытие выбиралки"]);
              setIsPicking(true);
            }}
            control={
              <SvgIcon
                className={styles.arrow}
                glyph={SvgIcon.GLYPHS.arrowRight}
                width={12}
                height={12}
              />
            }
          />
          <OrganizerPicker
            title={title}
            visible={isPicking}
            showGap={!isForSeries}
            onClose={() => setIsPicking(false)}
          />
        </>
      ) : (
        <TouchMember {...row} hasMemberCard />
      )}
    </TouchEventFormField>
  );
}

/**
 * Compares addresses exactly, letter case included, and returns a new array, leaving the form's
 * own untouched.
 */
const without = (email: string, members: readonly EventMember[]) =>
  members.filter((member) => member.email !== email);

interface OrganizerPickerProps {
  title: string;
  visible: boolean;
  showGap: boolean;
  onClose: () => void;
}

function OrganizerPicker({ title, visible, showGap, onClose }: OrganizerPickerProps) {
  const { form, sendMetric } = useTouchForm();
  const dispatch = useDispatch();
  const store = useStore<CalendarState>();
  const inputs = useInputLayer(visible);
  const search = useContactSearch(form);
  const findUsers = useFindUsers(form);
  const count = (goal: string) => sendMetric(["Выбиралка организатора", goal]);
  // Goes through a dedicated action, not a plain field change, as a new organizer also affects the
  // lists of people.
  const write = (organizer: EventMember) =>
    dispatch(eventFormActions.changeOrganizer({ form })({ organizer }));

  // Takes a suggestion as well as a bare typed address. The picker closes without waiting for the
  // lookup, so the form holds the person as chosen until the answer comes.
  const choose = (person: EventMember) => {
    count("Выбор организатора");
    write(person);
    onClose();
    search.reset();
    findUsers(person.email, (found) => {
      // By now the user may have chosen somebody else.
      const values = getFormValuesSelector(form)(store.getState());
      const [user] = found ?? [];
      // With no user found the choice stays as it was. If the organizer's address has changed
      // since, the answer is stale and writing it would undo the newer choice.
      if (!user || values?.organizer?.email !== person.email) {
        return;
      }
      write(user);
      // Say the user typed an alias and the lookup returned the main address. To the second write
      // that looks like a change of person, so both lists are put back from values, read before
      // it, minus the organizer's main address.
      if (user.email !== person.email) {
        // The typed address was another one of his: it is no previous organizer who now takes part.
        dispatch(change(form, "attendees", without(user.email, values.attendees)));
        dispatch(change(form, "optionalAttendees", without(user.email, values.optionalAttendees)));
      }
    });
  };

  // Serves the screen's back button and the back step alike. Nothing needs restoring, because the
  // form changes just in choose.
  const leave = () => {
    search.reset();
    count("Закрытие без изменений");
    onClose();
  };
  useBackStep(visible, leave);

  return (
    <PickerScreen
      className="qa-TouchOrganizerPicker"
      visible={visible}
      title={title}
      onBack={leave}
    >
      <ContactPicker
        search={search}
        inputs={inputs}
        people={search.people}
        canClear={search.text !== ""}
        showGap={showGap}
        onClear={() => {}}
        onChoice={choose}
        onAddress={choose}
      />
    </PickerScreen>
  );
}
