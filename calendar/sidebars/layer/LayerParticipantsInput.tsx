/*
 * Turns typed or suggested addresses into participants of the calendar form. An address is
 * checked, taken out of the input and looked up on the server, and the person found is pushed to
 * the form. Until the lookup ends, the person is kept in awaited and the submit of the form is
 * held, so that saving includes whoever was just added. Text that is no suitable address is
 * reported to the form as an error. The store is read through getState, because much of this runs
 * after a wait, when values from the last render may be old.
 */
import { useLayoutEffect, useRef, useState } from "react";
import { useDispatch, useStore } from "react-redux";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import type { EventMember } from "../../core/events/EventData.ts";
import { push } from "../../core/forms/actions.ts";
import { useSubmission } from "../../core/forms/Form.tsx";
import { getInitialValues } from "../../core/forms/selectors.ts";
import { holdSubmit } from "../../core/forms/submission.ts";
import type { LayerParticipant } from "../../core/layers/LayerRecord.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import { abookSuggestActions } from "../../core/suggest/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { containsEmail } from "../../event/helpers/containsEmail.ts";
import { MemberSuggestion } from "../../event/suggest/MemberSuggestion.tsx";
import { Suggest } from "../../event/suggest/Suggest.tsx";
import { useSuggestions } from "../../event/suggest/useSuggestions.ts";
import { inputKeyCodes } from "../../kit/wrappers/index.ts";
import { FieldError } from "./fields.tsx";
import { LAYER_FORM } from "./layerValues.ts";
import { awaited, getAwaited, getParticipants, isSuitable, mayShareWith } from "./participants.ts";

/** Adds people by their addresses, or as they are suggested. */
export function LayerParticipantsInput() {
  const dispatch = useDispatch();
  const { getState } = useStore<CalendarState>();
  const [text, setText] = useState("");
  const [isActive, setActive] = useState(false);
  // Keys follow each other faster than the input is drawn.
  const typed = useRef("");
  // The two copies must change together: handlers read the ref, the input draws the state. Calling
  // setText alone would leave addTyped with outdated text.
  const write = (next: string) => {
    typed.current = next;
    setText(next);
  };

  // Saved without a word, the calendar would be closed to whoever is meant.
  const submission = useSubmission();
  const name = text.trim();
  const error = name && !isSuitable(name) ? Localizer.get("errors", "memberUnableAdd") : undefined;
  // A layout effect runs before the browser paints, so the form learns of the error together with
  // the drawing of the text. The cleanup withdraws it when the error changes or the input is
  // unmounted, for instance by a change of tab; otherwise it would outlive the text it is about.
  useLayoutEffect(() => {
    submission.setError("typedParticipant", error);
    return () => submission.setError("typedParticipant", undefined);
  }, [submission, error]);

  // Reads the participants at the time of the call, which matters for the suggestions and for
  // take, both of which use it after a request.
  const isAddable = (email: string) => mayShareWith(email, getParticipants(getState()));
  const loadContacts = useRequest(abookSuggestActions.loadSuggestions);
  const { suggestions, ask, clear } = useSuggestions(async (q) =>
    (await loadContacts({ q })).filter(({ email }) => isAddable(email)),
  );
  const findUsers = useRequest<string, EventMember[]>((loginOrEmails, resolve, reject) =>
    eventFormActions.findUsers({ form: LAYER_FORM })({ loginOrEmails, resolve, reject }),
  );

  // Common end of all three ways in: a picked suggestion, Enter and leaving the field. A refused
  // address stays in the input, as nothing has been cleared by then.
  const add = ({ name, email }: Pick<LayerParticipant, "email" | "name">) => {
    if (!isAddable(email)) {
      return;
    }
    // Emptying comes before the lookup. Enter followed by a blur then finds an empty ref and does
    // not add the same address again.
    write("");
    clear();
    // Somebody whose lookup is still running is not among the participants yet, so isAddable alone
    // would let the address through twice.
    if (containsEmail(email, getAwaited(getState()))) {
      return;
    }
    const person: LayerParticipant = { name, email, permission: "list" };
    // The person object itself is the key: take looks for this very object, and the end of the
    // chain deletes it. A copy would not be found.
    awaited.set(person, getInitialValues(getState(), LAYER_FORM));
    // Found data overrides what was typed, and the permission comes last so that the answer cannot
    // replace it. An empty answer leaves user undefined, which spreads to nothing and keeps the
    // typed address.
    const take = ([user]: EventMember[]) => {
      const participant: LayerParticipant = { ...person, ...user, permission: "list" };
      // Checked again because the lookup may have returned a different address, or the list may
      // have changed in the meantime.
      if (getAwaited(getState()).includes(person) && isAddable(participant.email)) {
        dispatch(push(LAYER_FORM, "participants", participant));
      }
    };
    // The order of the chain matters: a failed lookup becomes an empty answer, take then pushes
    // the person, and only after that is the awaited entry removed, since take needs it. The
    // submit is held for the whole chain, not just for the request.
    holdSubmit(
      LAYER_FORM,
      findUsers(email)
        // The address is enough for the server, and whoever saves has seen it in the input.
        .catch((): EventMember[] => [])
        .then(take)
        .finally(() => awaited.delete(person)),
    );
  };
  const addTyped = () => add({ email: typed.current.trim(), name: "" });

  return (
    <>
      <Suggest
        value={text}
        onChange={write}
        placeholder={Localizer.get("layer", "participantsInputPlaceholder")}
        suggestions={suggestions}
        onSuggestionsUpdateRequested={ask}
        onSuggestionsClearRequested={clear}
        getSuggestionValue={({ email }) => email}
        renderSuggestion={({ name, email, login }) => (
          <MemberSuggestion name={name} email={email} login={login} />
        )}
        onSuggestionSelected={({ name = "", email }) => add({ name, email })}
        onKeyDown={({ keyCode }) => {
          if (keyCode === inputKeyCodes.ENTER) {
            addTyped();
          }
        }}
        onFocus={() => setActive(true)}
        onBlur={() => {
          // Leaving the field adds the address too, so clicking the save button right after typing
          // does not lose it.
          setActive(false);
          addTyped();
        }}
      />
      <FieldError error={error} touched active={isActive} />
    </>
  );
}
