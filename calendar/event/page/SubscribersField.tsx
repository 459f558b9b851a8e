/*
 * Lists the event's subscribers and folds a long list behind a toggler. The list comes from the
 * form through the given selector, and only the folded state is kept here.
 */
import { useState } from "react";
import { useSelector } from "react-redux";
import { MemberZqbble } from "../../common/people/MemberZqbble.tsx";
import { Zqbble } from "../../common/people/Zqbble.tsx";
import { ZqbbleList } from "../../common/people/ZqbbleList.tsx";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import type { FieldProps } from "../fields/fieldProps.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import styles from "./EventForm.module.css";

/**
 * Lower than the threshold on purpose of the arithmetic: a folded list hides at least 15 - 10 = 5
 * people, so the toggler never stands for just one or two.
 */
const MAX_COUNT = 10;
const CUT_THRESHOLD = 15;

/** Who has added the event to their calendars. */
export function SubscribersField({ selector }: Pick<FieldProps, "selector">) {
  // A missing value counts as an empty list.
  const people = useSelector((state: CalendarState) => selector(state, "subscribers")) ?? [];
  // With 14 people all are shown and there is no toggler; with 15 the first 10 are shown and the
  // toggler counts 5 more.
  const isLong = people.length >= CUT_THRESHOLD;
  // The length sets only the starting state. Later changes of the list don't fold or unfold it,
  // which is why the list below checks isLong again: one that has become short is shown whole.
  const [isCut, setIsCut] = useState(isLong);
  return (
    <EventFormField
      className="qa-SubscribersField"
      label={Localizer.get("event", "fieldTitle_subscribers")}
    >
      <ZqbbleList
        list={isCut && isLong ? people.slice(0, MAX_COUNT) : people}
        renderZqbble={({ name, email, login }) => (
          <MemberZqbble name={name} email={email} login={login} />
        )}
      />
      {isLong && (
        <div className={styles.toggler}>
          <Zqbble
            hasAvatar={false}
            hasTitle={false}
            hoverable
            name={
              isCut
                ? Localizer.get("event", "moreSubscribers", { count: people.length - MAX_COUNT })
                : Localizer.get("common", "hide")
            }
            onClick={() => setIsCut(!isCut)}
          />
        </div>
      )}
    </EventFormField>
  );
}
