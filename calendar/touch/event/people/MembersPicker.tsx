/*
 * Lets the user add and remove people in a draft list, which reaches the form through onChange
 * when saved. The draft starts from the form's value at each opening and takes in changes of that
 * value while open. Additions go through add, which refuses duplicates and then looks the person
 * up to complete the entry. Leaving with unsaved changes raises a question first, whose answers
 * lead to save, leave or back to editing.
 */
import { useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { TouchConfirm } from "../../../common/touchControls/TouchConfirm.tsx";
import { useBackStep } from "../../../common/useBackStep.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
} from "../../../core/eventForm/selectors.ts";
import type { EventMember } from "../../../core/events/EventData.ts";
import { loggingActions } from "../../../core/journal/actions.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import type { Contact } from "../../../core/suggest/Contact.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { useFieldValue } from "../../../event/fields/useFieldValue.ts";
import { containsEmail } from "../../../event/helpers/containsEmail.ts";
import { isEmailAddress } from "../../../event/helpers/isEmailAddress.ts";
import { useFindUsers } from "../../../event/suggest/useFindUsers.ts";
import { useInputLayer } from "../modalStack.ts";
import { PickerScreen, SaveButton } from "../PickerScreen.tsx";
import { RemoveButton } from "../RemoveButton.tsx";
import { useTouchForm } from "../touchForm.ts";
import { usePicker } from "../usePicker.ts";
import { ContactPicker } from "./ContactPicker.tsx";
import { completeMember, hasOtherPeople, offerPeople, refreshMembers } from "./memberList.ts";
import styles from "./people.module.css";
import { TouchMember } from "./TouchMember.tsx";
import { useContactSearch } from "./useContactSearch.ts";

export type MemberList = "attendees" | "optionalAttendees";

interface MembersPickerProps {
  name: MemberList;
  title: string;
  visible: boolean;
  showGap: boolean;
  /**
   * Gets the whole new list on saving. onClose is not called then, so the parent has to hide the
   * picker itself.
   */
  onChange: (members: readonly EventMember[]) => void;
  onClose: () => void;
}

/** Edits a list of people apart from the form, until it is saved. */
export function MembersPicker(props: MembersPickerProps) {
  const { name, title, visible, showGap, onChange, onClose } = props;
  const field = useTouchForm();
  const { form, rights } = field;
  const dispatch = useDispatch();
  const store = useStore<CalendarState>();
  const inputs = useInputLayer(visible);
  const search = useContactSearch(form);
  const findUsers = useFindUsers(form);
  const [saved = [], write] = useFieldValue(field, name);
  // The list not being edited here; somebody on it can't be added to this one as well.
  const [others = []] = useFieldValue(
    field,
    name === "attendees" ? "optionalAttendees" : "attendees",
  );
  const [organizer = null] = useFieldValue(field, "organizer");
  const initial = useSelector(getFormInitialValuesSelector(form))?.[name] ?? [];
  // The arrow puts off reading keepEditing, a const declared further down; passing it directly
  // would throw on the first render.
  const question = usePicker(() => keepEditing());

  const [members, setMembers] = useState(saved);
  // Remembers which form value and visibility the draft was last matched to, so that a change of
  // either is noticed during rendering.
  const [source, setSource] = useState({ saved, visible });
  if (source.saved !== saved || source.visible !== visible) {
    setSource({ saved, visible });
    // Every opening starts from the form.
    const isOpened = source.visible !== visible;
    // Opening and closing both flip visible, yet just opening counts towards starting over:
    // otherwise the draft is reconciled with the old and the new form value, so that a change
    // arriving meanwhile doesn't discard the user's edits.
    setMembers(isOpened ? saved : refreshMembers(members, source.saved, saved));
  }

  // Those who may invite but not edit can't remove people who were there initially. With canEdit
  // nobody is frozen; with neither right the list is empty too.
  const frozen = rights.canEdit || !rights.canInvite ? [] : initial;
  // Whoever was typed last is meant, too.
  const typed = search.text.trim();
  // A finished address left in the input counts as a change even before Enter. A fragment such as
  // "ann" doesn't, so going back with nothing else changed leaves without a question.
  const isChanged = isEmailAddress(typed) || hasOtherPeople(members, saved);
  const count = (...goal: string[]) => field.sendMetric(["Выбиралка участников", ...goal]);
  const countSearch = (goal: string) => count("Саджест", goal);

  const keepEditing = () => {
    count("Возврат к редактированию участников после окна предупреждения");
    question.close();
  };
  const leave = () => {
    search.reset();
    setMembers(saved);
    question.close();
    count("Выход без изменений в списке участников");
    onClose();
  };
  const goBack = () => (isChanged ? question.open() : leave());
  useBackStep(visible, goBack);
  // Just counts the refusal: ContactPicker has marked the input by then, while save must do that
  // itself.
  const refuse = () => countSearch("Ошибка валидации при попытке ввести email");
  const save = () => {
    // Closed first, so that a refusal below is seen in the input and not behind the dialog.
    question.close();
    if (typed && !isEmailAddress(typed)) {
      search.refuse();
      refuse();
      return;
    }
    // Uses the list add returns, because the state it sets shows up in members only at the next
    // render.
    const next = typed ? add({ email: typed }) : members;
    // Reached, for instance, when the typed address was already on the list: add returned the same
    // members, so the picker stays open and nothing is written.
    if (!hasOtherPeople(next, saved)) {
      count("Попытка сохранения без внесённых изменений");
      return;
    }
    search.reset();
    count("Сохранение изменений");
    onChange(next);
  };

  const add = (person: Contact | EventMember, goal?: string): readonly EventMember[] => {
    // Taken before the reset, since the report needs the text that led to the choice.
    const { text } = search;
    search.reset();
    if ("contact_id" in person && person.contact_id !== undefined) {
      dispatch(loggingActions.suggestReport({ inputValue: text, contact: person }));
    }
    // One person may be in the event once, whether as attendee, optional attendee or organizer.
    const everybody = [...members, ...others, ...(organizer ? [organizer] : [])];
    if (containsEmail(person.email, everybody)) {
      countSearch("Добавляемый участник уже был во встрече");
      return members;
    }
    if (goal) {
      countSearch(goal);
    }
    const next = [...members, person];
    setMembers(next);
    // The answer comes later, when the draft may have changed; hence the update works on the
    // present list, not on next. With no user found the entry stays as typed.
    findUsers(person.email, (found) => {
      const [user] = found ?? [];
      if (!user) {
        return;
      }
      setMembers((present) => completeMember(present, person.email, user));
      // By now the list may have been saved.
      const list = getFormValuesSelector(form)(store.getState())?.[name] ?? [];
      if (containsEmail(person.email, list)) {
        write(completeMember(list, person.email, user));
      }
    });
    return next;
  };
  // Serves suggestions and the list alike: the button appears beside people who are in the draft
  // and not frozen.
  const renderRemove = ({ email }: Pick<EventMember, "email">) =>
    containsEmail(email, members) &&
    !containsEmail(email, frozen) && (
      <RemoveButton
        onClick={() => {
          (search.isFocused ? countSearch : count)("Удаление участника");
          search.reset();
          setMembers(members.filter((member) => !containsEmail(email, [member])));
        }}
      />
    );

  return (
    <PickerScreen
      className="qa-TouchMembersPicker"
      visible={visible}
      title={title}
      onBack={() => {
        count("Нажата кнопка возврата на форму");
        goBack();
      }}
      rightControl={<SaveButton isFaint={!isChanged} onClick={save} />}
    >
      <ContactPicker
        search={search}
        inputs={inputs}
        people={offerPeople(search.people, { members, others, organizer })}
        canClear={search.isFocused}
        showGap={showGap}
        renderControl={renderRemove}
        onClear={() => countSearch("Очистка поля ввода")}
        onFocus={() => countSearch("Клик в инпут саджеста")}
        onChoice={(person) =>
          add(
            person,
            search.text
              ? "Добавлен участник после поиска"
              : 'Добавлен участник, бывший в "холодном" саджесте',
          )
        }
        onAddress={(person) => {
          countSearch("Ввод целого email в инпут и сохранение по return");
          add(person);
        }}
        onRefusal={refuse}
      />
      {!search.isFocused && (
        <>
          <h2 className={styles.listTitle}>
            {Localizer.get(
              "event",
              members.length > 0 ? "addedMembersListHeader" : "emptyMembersList",
            )}
          </h2>
          {members.map((member) => (
            <TouchMember
              key={member.email}
              member={member}
              showGap={showGap}
              control={renderRemove(member)}
            />
          ))}
        </>
      )}
      <TouchConfirm
        className="qa-TouchMembersPicker_unsavedConfirmationDialog"
        visible={question.isOpen}
        autoclosable
        text={Localizer.get("event", "membersPickerConfirmationText")}
        agreeText={Localizer.get("common", "agree")}
        onAgreeClick={save}
        disagreeText={Localizer.get("common", "disagree")}
        onDisagreeClick={leave}
        onOutsideClick={keepEditing}
        onCloseClick={keepEditing}
      />
    </PickerScreen>
  );
}
