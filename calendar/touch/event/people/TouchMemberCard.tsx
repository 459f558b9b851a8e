/*
 * Shows a person's directory entry in a modal: name, absence, position and contact details.
 * TouchMemberCard asks for the entry when it becomes visible and reads the result from the store
 * by login, drawing a spinner while it loads. Card lays out the loaded data with CardLink, which
 * hands taps to leaveThroughHost, and Detail, which drops rows without content.
 */
import { upperFirst } from "es-toolkit";
import { type ReactNode, useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Avatar } from "../../../common/people/Avatar.tsx";
import { getGapUrl } from "../../../common/people/urls.ts";
import { resolveReferences } from "../../../common/resolveReferences.ts";
import { TouchModal } from "../../../common/touchControls/TouchModal.tsx";
import type { MemberGap } from "../../../core/events/EventData.ts";
import { memberCardActions } from "../../../core/people/actions.ts";
import type { PersolithCard } from "../../../core/people/PersolithCard.ts";
import { getMemberCard } from "../../../core/people/selectors.ts";
import { toSearch } from "../../../core/router/queryParams.ts";
import { AppConfig } from "../../../core/runtime/appConfig.ts";
import { Environment } from "../../../core/runtime/environment.ts";
import { Session } from "../../../core/runtime/session.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { Link, Spinner } from "../../../kit/wrappers/index.ts";
import { leaveThroughHost } from "../../leaveThroughHost.ts";
import { getLastSeen } from "./getLastSeen.ts";
import styles from "./people.module.css";

interface TouchMemberCardProps {
  login: string;
  gap: MemberGap | null | undefined;
  visible: boolean;
  onClose: () => void;
}

/** Somebody's entry in the people directory. */
export function TouchMemberCard({ login, gap, visible, onClose }: TouchMemberCardProps) {
  const dispatch = useDispatch();
  // Before the store has an entry for this login both are undefined, and the modal body stays
  // empty.
  const { member, isLoading } =
    useSelector((state: CalendarState) => getMemberCard(state, { login })) ?? {};
  useEffect(() => {
    // Member rows mount their card while it is still closed, so without this check a list of
    // people would request an entry for each row that has a card. Reopening asks again.
    if (visible) {
      dispatch(memberCardActions.getPersolithCard(login));
    }
  }, [dispatch, visible, login]);
  return (
    <TouchModal visible={visible} autoclosable onOutsideClick={onClose} onCloseClick={onClose}>
      <div className={`${styles.card} qa-TouchMemberCard`}>
        {isLoading ? (
          <div className={styles.loading}>
            <Spinner size="l" />
          </div>
        ) : (
          member && <Card login={login} gap={gap} member={member} />
        )}
      </div>
    </TouchModal>
  );
}

interface CardLinkProps {
  className?: string | undefined;
  url: string;
  /** Where the host is sent instead. */
  hostUrl?: string;
  color?: string | undefined;
  children: ReactNode;
}

/**
 * Carries two targets: url is the link's own address, hostUrl the one given to leaveThroughHost.
 * They are the same unless the caller names another, as the mail link does with its mailto
 * address.
 */
const CardLink = ({ className, url, hostUrl = url, color, children }: CardLinkProps) => (
  <Link
    theme="black"
    cls={className}
    url={url}
    target="_blank"
    rel="noopener noreferrer"
    style={color ? { backgroundColor: color } : {}}
    onClick={(event) => leaveThroughHost(event, hostUrl)}
  >
    {children}
  </Link>
);

/**
 * Any falsy content, such as a missing phone or an empty string, removes the title along with the
 * value.
 */
const Detail = ({ title, children }: { title: string; children: ReactNode }) =>
  children ? (
    <div className={styles.detail}>
      <dt>{title}</dt>
      <dd>{children}</dd>
    </div>
  ) : null;

type CardProps = Pick<TouchMemberCardProps, "login" | "gap"> & { member: PersolithCard };

function Card({ login, gap, member }: CardProps) {
  // The directory's own links are prefixed with "//" below, so they are expected without a scheme
  // and take that of the page. The desk link needs both an office and a table address; with the
  // office alone plain text is shown.
  const { position, dep, phones, office, table, work_email: email } = member;
  // Turned into a string because replace is called on it; a missing number becomes "", which hides
  // the row. In the Android app the number is shown as text without a link.
  const mobile = String(phones?.mobile ?? "");
  // Keeps digits, plus and hyphen: "+1 (555) 010-99" gives "tel:+1555010-99". Without a number
  // this is a bare "tel:", which is never rendered.
  const call = `tel:${mobile.replace(/[^\d+-]/g, "")}`;
  // Serves as the badge's link, and as its host address too when the entry brings no gap address
  // of its own.
  const gapUrl = getGapUrl(login);
  return (
    <>
      <div className={styles.head}>
        <Avatar size={50} url={member.avatar} login={login} />
        <div className={styles.words}>
          <CardLink className={styles.title} url={`//${member.persolith_url}`}>
            {resolveReferences(member.first_name)} {resolveReferences(member.last_name)}
          </CardLink>
          {gap && (
            <CardLink
              className={styles.badge}
              color={gap.color}
              url={gapUrl}
              hostUrl={member.gap?.url ? `//${member.gap.url}` : gapUrl}
            >
              {gap.caption}
            </CardLink>
          )}
          {position && (
            <div>
              {upperFirst(position)}
              {dep && `. ${dep.name}`}
            </div>
          )}
        </div>
      </div>
      <dl className={styles.details}>
        <Detail title={Localizer.get("memberCard", "email")}>
          {email && (
            <CardLink
              url={`${AppConfig.urls.mailCompose}${toSearch({ uid: Session.uid, to: email })}`}
              hostUrl={`mailto:${email}`}
            >
              {email}
            </CardLink>
          )}
        </Detail>
        <Detail title={Localizer.get("memberCard", "workPhone")}>{phones?.work}</Detail>
        <Detail title={Localizer.get("memberCard", "mobilePhone")}>
          {mobile && !Environment.isAndroidApp ? <CardLink url={call}>{mobile}</CardLink> : mobile}
        </Detail>
        <Detail title={Localizer.get("memberCard", "office")}>
          {office && table?.url ? (
            <CardLink className={styles.desk} url={`//${table.url}`}>
              {office}, {table.number}
            </CardLink>
          ) : (
            office
          )}
        </Detail>
        <Detail
          title={Localizer.get("memberCard", member.gender === "F" ? "onlineFemale" : "onlineMale")}
        >
          {getLastSeen(member)}
        </Detail>
      </dl>
    </>
  );
}
