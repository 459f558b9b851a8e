/*
 * Shows one of an event's two lists of people, folds it when long, and opens MembersPicker to edit
 * it. The name prop selects the form field, the title and the action that loads the full list.
 * Loading and the availability check run as effects, while the picker's result is written to the
 * form here. The same component serves both lists, but the check as a whole is started for
 * attendees alone.
 */
import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { eventFormActions } from "../../../core/eventForm/actions.ts";
import {
  getAppliesToSeriesSelector,
  getFormInitialValuesSelector,
} from "../../../core/eventForm/selectors.ts";
import { isOffline } from "../../../core/status/selectors.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { useFieldValue } from "../../../event/fields/useFieldValue.ts";
import { shouldCheckAvailability } from "../../../event/prompts/eventFormRights.ts";
import { TouchEventFormField } from "../../../event/rows/TouchEventFormField.tsx";
import { VornButton } from "../../../kit/wrappers/index.ts";
import { AddRow } from "../AddRow.tsx";
import { useTouchForm } from "../touchForm.ts";
import { type MemberList, MembersPicker } from "./MembersPicker.tsx";
import styles from "./people.module.css";
import { TouchMember } from "./TouchMember.tsx";

/** From so many on, a list is folded to its first few. */
const LONG = 10;
/**
 * With 12 members folded, 5 are shown and the button offers the other 7.
 */
const FIRST = 5;

/**
 * Kept outside the component so that load stays the same function between renders; the effect
 * depends on it, and a new one each time would load again and again.
 */
const LISTS = {
  attendees: { title: "fieldTitle_attendees", load: eventFormActions.getAttendees },
  optionalAttendees: {
    title: "fieldTitle_optionalAttendees",
    load: eventFormActions.getOptionalAttendees,
  },
} as const;

/** The people of an event, or those who needn't come. */
export function TouchMembersField({ name }: { name: MemberList }) {
  const field = useTouchForm();
  const { form, isEditing, rights } = field;
  const dispatch = useDispatch();
  const [members = [], write] = useFieldValue(field, name);
  const [eventId] = useFieldValue(field, "id");
  const initial = useSelector(getFormInitialValuesSelector(form))?.[name] ?? [];
  const isForSeries = useSelector(getAppliesToSeriesSelector(form));
  const isAway = useSelector(isOffline);
  // Undefined until the user toggles or a short list is saved; up to then the initial length
  // decides, so a list that grows past the limit while being edited doesn't fold by itself.
  const [chosenCut, setCut] = useState<boolean>();
  const isCut = chosenCut ?? initial.length >= LONG;
  const [isPicking, setIsPicking] = useState(false);
  const { title: titleKey, load } = LISTS[name];

  // The server cuts long lists short; saved so, the event would lose the others.
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked for anew when editing begins
  useEffect(() => {
    // An event without an id has no list to ask for, and offline the request waits: isAway is a
    // dependency, so it goes out on reconnecting.
    if (eventId && !isAway) {
      dispatch(load({ form })({ eventId }));
    }
  }, [dispatch, load, form, eventId, isAway, isEditing]);

  const isChecked = name === "attendees" && shouldCheckAvailability(rights);
  useEffect(() => {
    if (isChecked) {
      dispatch(eventFormActions.checkMembersAvailability({ form })());
    }
  }, [dispatch, form, isChecked]);

  // The right to invite is enough to open the picker, which then keeps the initial people from
  // being removed. Availability is passed to the rows just in this case.
  const isEditable = isEditing && (rights.canEdit || rights.canInvite);
  // Has to come after the hooks, which must run in the same order at every render. An editable
  // list stays even when empty, for its add row.
  if (!isEditable && members.length === 0) {
    return null;
  }
  const count = (goal: string) => field.sendMetric(["Выбиралка участников", goal]);
  const isLong = members.length >= LONG;
  // Both conditions matter: a list that shrank to 9 is shown whole even if still marked as cut, as
  // the toggle is gone by then.
  const shown = isCut && isLong ? members.slice(0, FIRST) : members;
  const title = Localizer.get("event", titleKey);
  return (
    <TouchEventFormField
      noBorder
      title={title}
      titleExtraInfo={members.length || undefined}
      editingTheme={isEditing}
    >
      {shown.map(({ availability, ...member }) => (
        <TouchMember
          key={member.email}
          member={isEditable ? { ...member, availability } : member}
          showGap={!isForSeries}
          hasMemberCard
        />
      ))}
      {isLong && (
        <div className={styles.toggle}>
          <VornButton
            size="n"
            view="default"
            tone="default"
            width="max"
            text={
              isCut
                ? Localizer.get("event", "moreMembers", { count: members.length - FIRST })
                : Localizer.get("common", "hide")
            }
            onClick={() => {
              count(
                isCut
                  ? "Раскрытие длинного списка участников"
                  : "Сворачивание длинного списка участников",
              );
              setCut(!isCut);
            }}
          />
        </div>
      )}
      {isEditable && (
        <>
          <AddRow
            className={`qa-TouchEventMembersField_${name}`}
            icon={<SvgIcon glyph={SvgIcon.GLYPHS.meeting} width={20} height={20} />}
            onClick={() => {
              count("Открытие выбиралки");
              setIsPicking(true);
            }}
          >
            {Localizer.get(
              "event",
              members.length > 0 ? "editMembersListButton" : "inviteMoreMembersButton",
            )}
          </AddRow>
          <MembersPicker
            name={name}
            title={title}
            visible={isPicking}
            showGap={!isForSeries}
            onChange={(next) => {
              write(next);
              // Picks the addresses whose availability is still unknown. An empty array vanishes
              // in flatMap, so of three people with one already checked, two addresses remain.
              const emails = next.flatMap(({ email, availability }) => (availability ? [] : email));
              dispatch(eventFormActions.checkSomeMembersAvailability({ form })({ emails }));
              // Saving a short list settles it as unfolded, so it won't fold when it later grows
              // to 10 or more. A long list keeps its present state.
              if (next.length < LONG) {
                setCut(false);
              }
              // The picker doesn't call onClose after saving, so it is closed here.
              setIsPicking(false);
            }}
            onClose={() => setIsPicking(false)}
          />
        </>
      )}
    </TouchEventFormField>
  );
}
