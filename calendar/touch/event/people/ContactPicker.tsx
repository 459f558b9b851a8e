/*
 * Draws the search input for people together with the suggestions under it, and reports what the
 * user does through callbacks. The search state belongs to the caller, who also passes in the
 * people to offer, so this component keeps no state of its own. A tap on a suggestion goes to
 * onChoice, and a whole address confirmed with Enter goes to onAddress.
 */
import type { ReactNode } from "react";
import type { EventMember } from "../../../core/events/EventData.ts";
import type { Contact } from "../../../core/suggest/Contact.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { isEmailAddress } from "../../../event/helpers/isEmailAddress.ts";
import type { LayerInputs } from "../modalStack.ts";
import { TouchSuggest } from "../TouchSuggest.tsx";
import styles from "./people.module.css";
import { TouchMember } from "./TouchMember.tsx";
import type { ContactSearch } from "./useContactSearch.ts";

interface ContactPickerProps {
  search: ContactSearch;
  inputs: LayerInputs;
  people: readonly Contact[];
  canClear: boolean;
  showGap: boolean;
  /**
   * Called for every person drawn, so it can decide by person whether there is anything to put
   * beside the row.
   */
  renderControl?: (person: Contact) => ReactNode;
  onClear: () => void;
  onFocus?: () => void;
  onChoice: (person: Contact) => void;
  /** Somebody's whole address was typed. */
  onAddress: (person: EventMember) => void;
  onRefusal?: () => void;
}

/**
 * Longer results are cut to the first 5, in the order the caller gave.
 */
const MOST = 5;

/** The input of a search for people, and those whom it offers. */
export function ContactPicker(props: ContactPickerProps) {
  const { search, people, showGap } = props;
  // Returns false just for refused text: blank input counts as done without adding anybody, while
  // text that is no address marks the search as failed before the caller is told.
  const enter = (text: string) => {
    const email = text.trim();
    if (!email) {
      return true;
    }
    if (!isEmailAddress(email)) {
      search.refuse();
      props.onRefusal?.();
      return false;
    }
    props.onAddress({ email });
    return true;
  };
  // Neither suggestions nor the "nothing found" line appear during loading; that line also needs
  // some text, so an untouched input with nobody to offer stays bare.
  const isShown = search.isFocused && !search.isLoading;
  return (
    <>
      <TouchSuggest
        inputs={props.inputs}
        autoCapitalize="off"
        value={search.text}
        placeholder={Localizer.get("event", "membersInputPlaceholder")}
        hasError={search.hasError}
        isLoading={search.isLoading}
        canClear={props.canClear}
        onClear={() => {
          search.reset();
          props.onClear();
        }}
        onChange={search.write}
        onFocus={() => {
          search.focus();
          props.onFocus?.();
        }}
        onEnter={enter}
      />
      {isShown &&
        people
          .slice(0, MOST)
          .map((person) => (
            <TouchMember
              key={person.email}
              member={person}
              showGap={showGap}
              onClick={() => props.onChoice(person)}
              control={props.renderControl?.(person)}
            />
          ))}
      {isShown && search.text !== "" && people.length === 0 && (
        <div className={styles.empty}>{Localizer.get("common", "noSuggestions")}</div>
      )}
    </>
  );
}
