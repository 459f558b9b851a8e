/*
 * Joins the chips, the typed text and the suggestions of one list of people in a Picker. The text
 * belongs to the caller: each change goes to typed.write, and a separator, a paste or a blur has
 * the names in it looked up. A chosen suggestion takes the same way by its address, so nobody is
 * added here directly; just removals go straight to onChange. Suggestions are arranged against
 * everybody who takes part, not only against the members of this list.
 */
import { type KeyboardEvent, useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { MemberZqbble } from "../../common/people/MemberZqbble.tsx";
import type { EventMember } from "../../core/events/EventData.ts";
import { loggingActions } from "../../core/journal/actions.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { getFeatures } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import { abookSuggestActions } from "../../core/suggest/actions.ts";
import type { Contact } from "../../core/suggest/Contact.ts";
import { selectFavoriteContacts } from "../../core/suggest/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { inputKeyCodes } from "../../kit/wrappers/index.ts";
import { useEventRequest } from "../fields/useEventRequest.ts";
import { containsEmail } from "../helpers/containsEmail.ts";
import { MemberSuggestion } from "../suggest/MemberSuggestion.tsx";
import { Picker } from "../suggest/Picker.tsx";
import { useSuggestions } from "../suggest/useSuggestions.ts";
import { arrangeSuggestions } from "./arrangeSuggestions.ts";
import { getEverybodySelector } from "./everybody.ts";
import type { useTypedMembers } from "./useTypedMembers.ts";

/**
 * The text, its error and the object that handles it come from the hook's result, which the caller
 * spreads into these props.
 */
interface MembersInputProps extends ReturnType<typeof useTypedMembers> {
  form: string;
  members: readonly EventMember[];
  /** Somebody is removed. */
  onChange: (members: readonly EventMember[]) => void;
  /**
   * Handed on to the Picker as it is; without a list there is nothing to freeze.
   */
  freezeInitial: readonly EventMember[] | null | undefined;
  /**
   * When false, the chips are drawn as if no availability were known, though the members may carry
   * one.
   */
  showAvailability: boolean;
  /** Absences say nothing of an event that repeats. */
  showGap: boolean;
}

const { ENTER, SPACE, SEMICOLON_1, SEMICOLON_2, COMMA } = inputKeyCodes;
/**
 * The fallback for events that carry no key; where there is one, it alone decides.
 */
const SEPARATOR_CODES: readonly number[] = [ENTER, SPACE, SEMICOLON_1, SEMICOLON_2, COMMA];
/** A character is being composed of several keys. */
const COMPOSING = 229;
/** Until a pasted text stands in the input. */
const PASTE_DELAY = 20;

/** The codes alone don't tell: on other keyboards they are those of letters. */
const endsName = ({ key, keyCode }: KeyboardEvent): boolean =>
  keyCode !== COMPOSING &&
  (key ? ["Enter", " ", ";", ","].includes(key) : SEPARATOR_CODES.includes(keyCode));

/** Invites people by their logins and addresses, or as they are suggested. */
export function MembersInput(props: MembersInputProps) {
  const { form, members, text, error, typed } = props;
  const dispatch = useDispatch();
  const store = useStore<CalendarState>();
  const request = useEventRequest(form);
  // Holds the organizer and both lists, so a person who is optional is marked as included in the
  // suggestions for the other list, too.
  const everybody = useSelector(getEverybodySelector(form));
  const features = useSelector(getFeatures);
  const loadContacts = useRequest(abookSuggestActions.loadSuggestions);

  // Fetched ahead, because an empty query is answered from the store first.
  useEffect(() => {
    dispatch(abookSuggestActions.getFavoriteContacts({ form })(true));
  }, [dispatch, form]);

  // Takes the participants from the store and not from the render: this may run after an await,
  // and somebody may have been added while the contacts were on their way.
  const arrange = (contacts: readonly Contact[]) =>
    arrangeSuggestions(
      contacts,
      getEverybodySelector(form)(store.getState()),
      Environment.isCorp && Boolean(features.keepExistAttendeesInSuggest),
    );
  // An empty query offers the favorites. If none is left after arranging, for example because all
  // of them take part and are not kept, the server is asked with the empty query instead.
  const { suggestions, ask, clear } = useSuggestions(async (q) => {
    const favorites = q ? [] : arrange(selectFavoriteContacts(store.getState()));
    return favorites.length > 0 ? favorites : arrange(await loadContacts({ q, ...request }));
  });

  const isIncluded = ({ email }: Contact) => containsEmail(email, everybody);
  const included = suggestions.filter(isIncluded);
  // Marks where the included people end and the others begin. With two included among seven it is
  // the second; with two among two it is null, as nobody follows. The comparison below is by
  // identity, which holds because filter keeps the same objects.
  const lastIncluded = included.length < suggestions.length ? included[included.length - 1] : null;

  return (
    <Picker<EventMember & Pick<Contact, "contact_id">>
      value={members}
      onChange={(people) => {
        // The Picker reports the whole new list, and an added person stands behind the old ones.
        // With three members, people[3] is the newcomer; after a removal two are left and
        // people[3] is undefined.
        const chosen = people[members.length];
        if (!chosen) {
          props.onChange(people);
          return;
        }
        // Contacts from the suggestions bear this id; the report pairs it with the text that led
        // to the choice.
        if (chosen.contact_id !== undefined) {
          dispatch(loggingActions.suggestReport({ inputValue: text, contact: chosen }));
        }
        // The contact itself is not put into the list: its address is looked up, and whoever is
        // found is added, unless he takes part already.
        typed.choose(chosen.email);
      }}
      inputValue={text}
      onInputChange={typed.write}
      error={error && Localizer.get("errors", error)}
      placeholder={Localizer.get("event", "membersInputPlaceholder")}
      freezeInitial={props.freezeInitial}
      renderItem={({ item, selected, onCloseClick }) => (
        <MemberZqbble
          {...item}
          availability={props.showAvailability ? item.availability : undefined}
          showGap={props.showGap}
          hovered={selected}
          onCloseClick={onCloseClick}
        />
      )}
      suggestions={suggestions}
      onSuggestionsUpdateRequested={ask}
      onSuggestionsClearRequested={clear}
      shouldRenderSuggestions={() => true}
      getSuggestionValue={({ email }) => email}
      getSuggestionIsDisabled={isIncluded}
      renderSuggestion={(person) => (
        <MemberSuggestion
          {...person}
          isIncluded={isIncluded(person)}
          isLastIncluded={person === lastIncluded}
        />
      )}
      onKeyDown={(event) => {
        // This comes before the character reaches the text, so "theo.lang" is looked up without
        // its comma.
        if (endsName(event)) {
          // Whoever saves the event by keys means those, too, whose names still stand here.
          typed.commit({ isByEnter: event.keyCode === ENTER });
        }
      }}
      onPaste={() => void setTimeout(typed.commit, PASTE_DELAY)}
      onBlur={typed.leave}
    />
  );
}
