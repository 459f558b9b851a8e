/*
 * Replaces the organizer by a suggestion or by a typed login or address. Both ways end in choose,
 * which looks the person up and dispatches changeOrganizer only when a proper address results;
 * until then the form keeps the old organizer. A counter makes sure that only the answer to the
 * latest choice is used. If a name fails after the input was left, returnIfLeft can bring the user
 * back to it.
 */
import { useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { MemberZqbble } from "../../common/people/MemberZqbble.tsx";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import type { EventMember } from "../../core/events/EventData.ts";
import { useSubmission } from "../../core/forms/Form.tsx";
import { holdSubmit } from "../../core/forms/submission.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { isCorpEmail } from "../../core/runtime/isCorpEmail.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import { abookSuggestActions } from "../../core/suggest/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { inputKeyCodes } from "../../kit/wrappers/index.ts";
import { useEventRequest } from "../fields/useEventRequest.ts";
import { isCtrlEnter } from "../helpers/isCtrlEnter.ts";
import { isEmailAddress } from "../helpers/isEmailAddress.ts";
import { MemberSuggestion } from "../suggest/MemberSuggestion.tsx";
import { returnIfSaving } from "../suggest/missing.ts";
import { Picker } from "../suggest/Picker.tsx";
import { useFindUsers } from "../suggest/useFindUsers.ts";
import { useSuggestions } from "../suggest/useSuggestions.ts";

interface OrganizerInputProps {
  form: string;
  organizer: EventMember;
  showGap: boolean;
}

/** Whether somebody of that name can organize an event. */
const isAllowed = (loginOrEmail: string): boolean =>
  Environment.isCorp ? isCorpEmail(loginOrEmail) : loginOrEmail !== "";

/** Hands the event over to somebody else. */
export function OrganizerInput({ form, organizer, showGap }: OrganizerInputProps) {
  const dispatch = useDispatch();
  const request = useEventRequest(form);
  const submission = useSubmission();
  const findUsers = useFindUsers(form);
  const loadContacts = useRequest(abookSuggestActions.loadSuggestions);
  // The organizer makes room for the name of the next one.
  const [isReplacing, setReplacing] = useState(false);
  // Cleared by each write, so it speaks only of the last attempt.
  const [hasError, setError] = useState(false);
  const [text, setText] = useState("");
  // Keys follow each other faster than the field is drawn.
  const typed = useRef("");
  // Number of the latest choice. If a second choice is made while the first is being looked up, it
  // becomes 2, and the answer that carries 1 is dropped.
  const newest = useRef(0);
  useEffect(
    () => () => {
      // The next form may bear the name of this one.
      newest.current += 1;
    },
    [],
  );

  const { suggestions, ask, clear } = useSuggestions(async (q) => {
    const contacts = await loadContacts({ q, ...request });
    // Suggestions obey the same rule as typed names, so nobody is offered who would be refused
    // when typed.
    return contacts.filter(({ email }) => isAllowed(email));
  });

  const write = (next: string) => {
    // The ref changes at once, the state only with the next drawing; both must be set together.
    typed.current = next;
    setText(next);
    setError(false);
  };

  /** Else the event would be saved with the old organizer, and nobody the wiser. */
  const returnIfLeft = (name: string, left: EventTarget | undefined) =>
    left instanceof HTMLElement
      ? returnIfSaving(submission, left, () => {
          // Leaving the input had put the old organizer back, so room is made again for the name.
          setReplacing(true);
          write(name);
          // Must follow write, which clears the error.
          setError(true);
        })
      : undefined;

  /** `left` is the input that was left for it. */
  const choose = (person: EventMember, left?: EventTarget) => {
    // Counted before the lookup starts, so answers still on their way are outdated from here on.
    newest.current += 1;
    const number = newest.current;
    setReplacing(false);
    findUsers(person.email, (found) => {
      if (number !== newest.current) {
        return undefined;
      }
      if (!found) {
        return returnIfLeft(person.email, left);
      }
      // What the server knows wins over what was typed. An empty answer adds nothing, so a typed
      // "An" stays its own address and fails the check below, while a full address passes.
      const next = { ...person, ...found[0] };
      if (isEmailAddress(next.email)) {
        dispatch(eventFormActions.changeOrganizer({ form })({ organizer: next }));
        return undefined;
      }
      setError(true);
      return returnIfLeft(person.email, left);
    });
  };

  const chooseTyped = (left?: EventTarget) => {
    const name = typed.current.trim();
    if (isAllowed(name)) {
      // Emptied before the lookup, so that leaving the field after Enter finds no name and does
      // not ask a second time.
      write("");
      // The typed text stands for both name and address until the answer replaces them.
      choose({ name, email: name }, left);
    } else if (name) {
      setError(true);
      // No lookup is needed here, but a submit still has to wait for the outcome, so it is wrapped
      // in a promise.
      holdSubmit(form, Promise.resolve(returnIfLeft(name, left)));
    }
  };

  return (
    <Picker<EventMember>
      value={isReplacing ? [] : [organizer]}
      onChange={([person]) => (person ? choose(person) : setReplacing(true))}
      inputValue={text}
      onInputChange={(next) => {
        // While the old organizer fills the field, there is no room for text and changes are
        // ignored.
        if (isReplacing) {
          write(next);
        }
      }}
      error={hasError ? Localizer.get("errors", "memberUnableAdd") : null}
      placeholder={Localizer.get("event", "membersInputPlaceholder")}
      renderItem={({ item, selected }) => (
        <MemberZqbble {...item} isOrganizer showGap={showGap} hovered={selected} />
      )}
      suggestions={suggestions}
      onSuggestionsUpdateRequested={ask}
      onSuggestionsClearRequested={clear}
      getSuggestionValue={({ email }) => email}
      renderSuggestion={(person) => <MemberSuggestion {...person} />}
      onFocus={() => setReplacing(true)}
      onKeyDown={(event) => {
        if (event.keyCode === inputKeyCodes.ENTER) {
          // Ctrl+Enter also submits the form, so the input is passed on as the place to return to.
          // Plain Enter stays in it.
          chooseTyped(isCtrlEnter(event) ? event.target : undefined);
        }
      }}
      onBlur={({ target }) => {
        // Comes first, because it reads the name that the next line wipes out.
        chooseTyped(target);
        write("");
        // Shows the form's organizer again, whether nothing was typed or the lookup is still
        // running.
        setReplacing(false);
      }}
    />
  );
}
