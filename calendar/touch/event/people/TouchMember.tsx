import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { Avatar } from "../../../common/people/Avatar.tsx";
import type { EventMember } from "../../../core/events/EventData.ts";
import { Environment } from "../../../core/runtime/environment.ts";
import { isOffline } from "../../../core/status/selectors.ts";
import { RowButton } from "../RowButton.tsx";
import { usePicker } from "../usePicker.ts";
import { describeMember, getMemberName } from "./describeMember.ts";
import styles from "./people.module.css";
import { TouchMemberCard } from "./TouchMemberCard.tsx";

interface TouchMemberProps {
  member: EventMember;
  /** Nobody asks the organizer whether he comes. */
  isOrganizer?: boolean;
  /** Marks those who are away. */
  showGap: boolean;
  /** A tap tells more, where there is more. */
  hasMemberCard?: boolean;
  /** What a tap does otherwise. */
  onClick?: () => void;
  /** Beside the row: taps on it are its own. */
  control?: ReactNode;
}

/** Somebody who takes part in an event, or could. */
export function TouchMember(props: TouchMemberProps) {
  const { member, isOrganizer = false, showGap, hasMemberCard, control } = props;
  const { email, name, login, gap } = member;
  const isAway = useSelector(isOffline);
  const card = usePicker();
  const hasCard = Boolean(hasMemberCard && login && !isAway && Environment.isCorp);
  const onClick = hasCard ? card.open : props.onClick;
  const note = describeMember(member, isOrganizer);
  return (
    <div className={`${styles.member} qa-TouchMember`}>
      <RowButton className={styles.person} onClick={onClick}>
        <span className={styles.picture}>
          <Avatar size={36} email={email} login={login} monogram={name || email} />
          {showGap && gap && <span className={styles.gap} style={{ background: gap.color }} />}
        </span>
        <span className={styles.words}>
          <span className={styles.name}>{getMemberName(member)}</span>
          {note && <span className={classNames(styles.note, styles[note.tone])}>{note.text}</span>}
        </span>
      </RowButton>
      {control}
      {hasCard && login && (
        <TouchMemberCard login={login} gap={gap} visible={card.isOpen} onClose={card.close} />
      )}
    </div>
  );
}
