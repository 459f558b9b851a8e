/*
 * Draws the label of a row in one of three forms: a room links to its map inside a room card, a
 * person with a login in the corporate environment links to their page inside a member card, and
 * anybody else is plain text.
 */
import { classNames } from "../../../mail/shared/classNames.ts";
import { MemberCardInfo } from "../../common/people/cards/MemberCardInfo.tsx";
import { RoomCardInfo } from "../../common/people/cards/RoomCardInfo.tsx";
import { getConferenceRoomMapUrl, getPersonUrl } from "../../common/people/urls.ts";
import { isNativeEmail } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Link } from "../../kit/wrappers/index.ts";
import styles from "./ResourceName.module.css";
import type { TimelineResource } from "./types.ts";

interface ResourceNameProps {
  resource: TimelineResource;
  /** Somebody who can't come at the offered time. */
  isBusy?: boolean;
  linkTheme?: "black" | "ghost";
}

/** Whose row it is, with a card that tells more. */
export function ResourceName({ resource, isBusy, linkTheme = "black" }: ResourceNameProps) {
  const { email, name } = resource;
  // The first non-empty text wins, so an empty name falls back to the address. Rooms skip the "me"
  // text.
  const text =
    (!resource.isRoomResource && isNativeEmail(email) && Localizer.get("common", "me")) ||
    name ||
    email;
  const link = (url: string, className?: string) => (
    <Link
      cls={classNames(styles.name, className)}
      theme={linkTheme}
      url={url}
      target="_blank"
      rel="noopener noreferrer"
    >
      {text}
    </Link>
  );
  if (resource.isRoomResource) {
    // Only an explicit `false` marks the room; an undefined `canBook` leaves the name plain.
    const className = resource.canBook === false ? styles.unbookable : undefined;
    return (
      <RoomCardInfo email={email} trigger={link(getConferenceRoomMapUrl(resource), className)} />
    );
  }
  // Rooms have returned above, so `isBusy` changes the look of people only.
  const className = isBusy ? styles.busy : undefined;
  return Environment.isCorp && resource.login ? (
    <MemberCardInfo
      login={resource.login}
      trigger={link(getPersonUrl(resource.login), className)}
    />
  ) : (
    <span className={classNames(styles.name, className)} title={text}>
      {text}
    </span>
  );
}
