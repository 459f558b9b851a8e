/*
 * Shows a hover card about a person, found by login. When the pointer enters the trigger, an
 * action asks for the details; they come back through the store, and the selector hands them to
 * the card. The absence is not part of those details: the caller passes it in, and it is shown at
 * the bottom once the person is known.
 */
import { upperFirst } from "es-toolkit";
import { useDispatch, useSelector } from "react-redux";
import type { MemberGap } from "../../../core/events/EventData.ts";
import { memberCardActions } from "../../../core/people/actions.ts";
import type { PersolithCard } from "../../../core/people/PersolithCard.ts";
import { getMemberCard } from "../../../core/people/selectors.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { Link } from "../../../kit/wrappers/index.ts";
import { resolveReferences } from "../../resolveReferences.ts";
import { Avatar } from "../Avatar.tsx";
import { getGapUrl, getScheduleUrl } from "../urls.ts";
import styles from "./Card.module.css";
import { Card, CardLink, type CardProps, CardRow } from "./Card.tsx";

export interface MemberCardInfoProps extends Pick<CardProps, "trigger" | "scope"> {
  login: string;
  /**
   * Comes with the event's member, not with the loaded card.
   */
  gap?: MemberGap | null | undefined;
}

/** Tells who somebody is, once the pointer rests on the trigger. */
export function MemberCardInfo({ login, gap, ...card }: MemberCardInfoProps) {
  const dispatch = useDispatch();
  // Before anything is known of the login the selector may give nothing; the empty object then
  // leaves both values undefined, and the card has neither spinner nor content.
  const { member, isLoading } =
    useSelector((state: CalendarState) => getMemberCard(state, { login })) ?? {};
  // The action goes out each time the pointer enters, as no record of earlier requests is kept
  // here. While isLoading is set, Card shows the spinner even if a member is already there.
  return (
    <Card
      {...card}
      isLoading={isLoading}
      onEnter={() => dispatch(memberCardActions.getPersolithCard(login))}
    >
      {member && <MemberCard member={member} login={login} gap={gap} />}
    </Card>
  );
}

/**
 * Draws a loaded person. The rows need no checks of their own, since CardRow drops a row whose
 * value is empty. A position "developer" with a department "Maps" reads "Developer. Maps": only
 * the first letter is raised. The picture gets its url directly, so Avatar does not ask for one.
 */
function MemberCard({
  member,
  login,
  gap,
}: Pick<MemberCardInfoProps, "login" | "gap"> & { member: PersolithCard }) {
  const { avatar, persolith_url: url, position, dep, phones, last_office: lastOffice } = member;
  // Resolved once, as it serves both the heading and the text of the schedule link.
  const firstName = resolveReferences(member.first_name);
  return (
    <>
      <div className={styles.head}>
        {avatar && (
          <a className={styles.picture} href={url} target="_blank" rel="noopener noreferrer">
            <Avatar size={46} url={avatar} />
          </a>
        )}
        <div className={styles.headText}>
          <CardLink className={styles.title} url={url}>
            {firstName} {resolveReferences(member.last_name)}
          </CardLink>
          <CardLink
            className={styles.subtitle}
            url={url}
            title={Localizer.get("memberCard", "persolith")}
          >
            {position && `${upperFirst(position)}. `}
            {dep?.name}
            <SvgIcon className={styles.glyph} glyph={SvgIcon.GLYPHS.meeting} width={12} />
          </CardLink>
        </div>
      </div>
      <dl className={styles.rows}>
        <CardRow title={Localizer.get("memberCard", "email")}>{member.work_email}</CardRow>
        <CardRow title={Localizer.get("memberCard", "workPhone")}>{phones?.work}</CardRow>
        <CardRow title={Localizer.get("memberCard", "mobilePhone")}>{phones?.mobile}</CardRow>
        <CardRow title={Localizer.get("memberCard", "office")}>{member.office}</CardRow>
        <CardRow
          title={Localizer.get("memberCard", member.gender === "F" ? "onlineFemale" : "onlineMale")}
        >
          {lastOffice && `${upperFirst(lastOffice.ago ?? "")}, ${lastOffice.office}`}
        </CardRow>
      </dl>
      {member.work_email && (
        <Link url={getScheduleUrl(member.work_email)} target="_blank">
          {Localizer.get("memberCard", "scheduleLink", { name: firstName })}
        </Link>
      )}
      {gap && (
        <a
          className={styles.gap}
          style={{ backgroundColor: gap.color }}
          href={getGapUrl(login)}
          target="_blank"
          rel="noopener noreferrer"
        >
          {gap.caption}
        </a>
      )}
    </>
  );
}
