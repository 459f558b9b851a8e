import { useState } from "react";
import { MemberZqbble } from "../../common/people/MemberZqbble.tsx";
import { Zqbble } from "../../common/people/Zqbble.tsx";
import { ZqbbleList } from "../../common/people/ZqbbleList.tsx";
import type { EventMember } from "../../core/events/EventData.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Spinner } from "../../kit/wrappers/index.ts";
import styles from "./MembersList.module.css";

/** Many people are shown only when one asks for them. */
const CUT_THRESHOLD = 15;
const MAX_COUNT = 10;

interface MembersListProps {
  members: readonly EventMember[];
  /** How many they are, where the server's list was cut short. */
  totalCount: number;
  /** Everybody is shown at first. */
  isOpened?: boolean | undefined;
  isLoading: boolean;
  /** Absences say nothing of an event that repeats. */
  showGap: boolean;
  /** Runs each time the list is opened or folded. */
  onToggle: () => void;
}

/** The people of an event, to be read. */
export function MembersList(props: MembersListProps) {
  const { members, totalCount, showGap, onToggle } = props;
  const isLong = totalCount >= CUT_THRESHOLD;
  const [isCut, setIsCut] = useState(isLong && !props.isOpened);
  const shown = isCut && members.length >= CUT_THRESHOLD ? members.slice(0, MAX_COUNT) : members;
  return (
    <>
      <ZqbbleList
        list={shown}
        renderZqbble={(member) => <MemberZqbble {...member} showGap={showGap} />}
      />
      {isLong && (
        <div className={styles.toggler}>
          <Zqbble
            className="qa-MembersField-MembersListToggler"
            hasAvatar={false}
            hasTitle={false}
            hoverable
            name={
              isCut
                ? Localizer.get("event", "moreMembers", { count: totalCount - MAX_COUNT })
                : Localizer.get("common", "hide")
            }
            onClick={() => {
              onToggle();
              setIsCut(!isCut);
            }}
          />
          {props.isLoading && <Spinner size="xs" />}
        </div>
      )}
    </>
  );
}
