/*
 * Draws one person in a list of suggestions, styled by availability. Without a name the address
 * takes its place, also for the avatar's monogram, and the second line is left out so that the
 * address doesn't stand there twice. The label for people already in the event and the mark on the
 * last of them depend on `Environment.isCorp`.
 */
import { classNames } from "../../../mail/shared/classNames.ts";
import { Avatar } from "../../common/people/Avatar.tsx";
import { Availability } from "../../core/events/Availability.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import styles from "./MemberSuggestion.module.css";

export interface MemberSuggestionProps {
  email: string;
  name?: string | undefined;
  login?: string | undefined;
  /**
   * Only BUSY and MAYBE change the look; a missing value is drawn plainly.
   */
  availability?: Availability | undefined;
  /** Already among the event's people. */
  isIncluded?: boolean | undefined;
  /** The last such one, before the others. */
  isLastIncluded?: boolean | undefined;
}

/** A person in a list of suggestions. */
export function MemberSuggestion(props: MemberSuggestionProps) {
  // An empty name counts as missing, because the fallbacks below use `||`.
  const { email, name, login, availability } = props;
  return (
    <div
      className={classNames(
        styles.wrap,
        availability === Availability.BUSY && styles.busy,
        availability === Availability.MAYBE && styles.maybe,
        Environment.isCorp && props.isLastIncluded && styles.last,
      )}
    >
      <Avatar size={32} email={email} login={login} monogram={name || email} />
      <div className={styles.names}>
        <div className={styles.name}>{name || email}</div>
        {name && <div className={styles.email}>{email}</div>}
      </div>
      {Environment.isCorp && props.isIncluded && (
        <span className={styles.label}>{Localizer.get("event", "alreadyInEvent")}</span>
      )}
    </div>
  );
}
