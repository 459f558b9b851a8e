/*
 * Connects the typing of names with one list of the form. A memoized TypedMembers gets callbacks
 * that look people up, append them to the list and hand back the text and error to show. Both are
 * kept as React state and returned with the object. The error also decides whether the form
 * remembers a missing name, through setMissing.
 */
import { type RefObject, useEffect, useMemo, useState } from "react";
import { useStore } from "react-redux";
import { change } from "../../core/forms/actions.ts";
import { getFieldValue } from "../../core/forms/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { containsEmail } from "../helpers/containsEmail.ts";
import { setMissing } from "../suggest/missing.ts";
import { useFindUsers } from "../suggest/useFindUsers.ts";
import { getEverybodySelector } from "./everybody.ts";
import { TypedMembers, type TypingError } from "./TypedMembers.ts";

/** What is typed to invite people, and how it gets into the form's list. */
export function useTypedMembers(
  form: string,
  list: "attendees" | "optionalAttendees",
  row: RefObject<HTMLElement | null>,
) {
  const store = useStore<CalendarState>();
  const find = useFindUsers(form);
  const [shown, setShown] = useState<{ text: string; error: TypingError | null }>({
    text: "",
    error: null,
  });
  const typed = useMemo(
    () =>
      new TypedMembers({
        find,
        // Reads the store when it is called, so people who came in later count without a new
        // TypedMembers.
        isIncluded: (email) => containsEmail(email, getEverybodySelector(form)(store.getState())),
        add(people) {
          // Others may have been invited since it was asked.
          const members = getFieldValue<object[]>(store.getState(), form, list);
          store.dispatch(change(form, list, [...members, ...people]));
        },
        show(text, error) {
          setShown({ text, error });
          // Somebody who is already added is not lost, so that error leads nobody back.
          const isMissing = error !== null && error !== "memberAlreadyAdded";
          const leadThere = () => row.current?.querySelector("input")?.focus();
          setMissing(form, list, isMissing ? leadThere : null);
        },
      }),
    [store, find, form, list, row],
  );
  useEffect(
    () => () => {
      // Runs with the old form and list when either changes, so no way to a departed input stays
      // behind.
      typed.end();
      setMissing(form, list, null);
    },
    [typed, form, list],
  );
  return { ...shown, typed };
}
