/*
 * Puts a handler on the window that looks through all forms when the page is about to go. It reads
 * the store at that moment, so typing doesn't redraw anything here.
 */
import { useEffect } from "react";
import { useStore } from "react-redux";
import { EventFormId } from "../../core/eventForm/EventFormId.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { isEventFormChanged } from "../../core/eventForm/isEventFormChanged.ts";
import {
  getFormNames,
  getFormValues,
  getSavedValues,
  isPristine,
  type StateWithForms,
} from "../../core/forms/selectors.ts";
import { formPersistFlag } from "../../core/persistence/formPersistFlag.ts";
import { Localizer } from "../../core/texts/Localizer.ts";

/**
 * An event form is compared by its saved and present values, so a change that the comparison
 * leaves out, such as a search for rooms, doesn't hold the page. Other forms only have to be
 * pristine.
 */
const isChanged = (state: StateWithForms, form: string) =>
  EventFormId.fromId(form).isValid
    ? isEventFormChanged(
        getSavedValues<EventFormValues>(state, form),
        getFormValues<EventFormValues>(state, form),
      )
    : !isPristine(state, form);

/** Lets the browser ask before typed text is lost with the page. */
export function BeforeUnloadGuard() {
  const store = useStore<StateWithForms>();
  useEffect(() => {
    window.onbeforeunload = () => {
      const state = store.getState();
      // On the way to the login page the forms are stored.
      const isHeld =
        !formPersistFlag.isPersisted() &&
        getFormNames(state).some((form) => isChanged(state, form));
      // A returned text makes the browser ask; undefined lets the page go silently.
      return isHeld ? Localizer.get("common", "beforeunload") : undefined;
    };
  }, [store]);
  return null;
}
