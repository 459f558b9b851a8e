/*
 * Shows a hover card about a meeting room, found by email. The details live in the component, not
 * in the store: entering the trigger dispatches a request with a callback, and the callback puts
 * the answer into local state. A ref remembers which room was asked for, so that repeated entering
 * stays quiet and late answers for another room are dropped. The location line either drives the
 * form's own map or links to the map page.
 */
import { type ReactNode, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { roomCardActions } from "../../../core/people/actions.ts";
import type { RoomDetails } from "../../../core/people/UserOrRoom.ts";
import { ferrowActions } from "../../../core/rooms/actions.ts";
import { Environment } from "../../../core/runtime/environment.ts";
import { getSpaceshipActivated } from "../../../core/settings/selectors.ts";
import { getFeatures } from "../../../core/status/selectors.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { Link } from "../../../kit/wrappers/index.ts";
import { getConferenceRoomMapUrl, getScheduleUrl } from "../urls.ts";
import styles from "./Card.module.css";
import { Card, CardLink, CardRow, type CardTrigger } from "./Card.tsx";

export interface RoomCardInfoProps {
  email: string;
  /** The card belongs to the form that can show the room on a map. */
  isFullForm?: boolean | undefined;
  trigger: CardTrigger;
}

/** Tells what a room offers, once the pointer rests on the trigger. */
export function RoomCardInfo({ email, isFullForm = false, trigger }: RoomCardInfoProps) {
  const { room, isLoading, load } = useRoomDetails(email);
  return (
    <Card trigger={trigger} isLoading={isLoading} onEnter={load}>
      {room && <RoomCard room={room} isFullForm={isFullForm} />}
    </Card>
  );
}

/** Asked for once a room; again only after a failure. */
function useRoomDetails(email: string) {
  const dispatch = useDispatch();
  // The room last asked for, whether or not the answer is here; null means the next load may ask.
  // It is a ref because load and the callback must see the change at once, not after the next
  // drawing.
  const asked = useRef<string | null>(null);
  // Null: nothing asked, or the request failed. An email without a room: still loading. With a
  // room: loaded.
  const [state, setState] = useState<{ email: string; room?: RoomDetails } | null>(null);
  // The state may still belong to the room the chip had before. If it holds room one while the
  // email is that of room two, own is null, so neither the old details nor a spinner shows until
  // load runs.
  const own = state?.email === email ? state : null;
  const load = () => {
    // Covers both a request under way and one that succeeded, as asked keeps the email in either
    // case.
    if (asked.current === email) {
      return;
    }
    // Set before the dispatch, so that the callback finds its own email here however early it is
    // called.
    asked.current = email;
    setState({ email });
    dispatch(
      roomCardActions.getRoomInfo({ email }, (room) => {
        // The chip may have got another room meanwhile.
        if (asked.current === email) {
          // No room means failure: clearing the ref lets the next entering ask again, and clearing
          // the state takes the spinner away. After a success the email stays, which blocks
          // further requests.
          asked.current = room ? email : null;
          setState(room ? { email, room } : null);
        }
      }),
    );
  };
  return { room: own?.room, isLoading: own !== null && !own.room, load };
}

/** With a value of their own, or just there. */
const EQUIPMENT = [
  { key: "phone", field: "phone", hasValue: true },
  { key: "video", field: "video", hasValue: true },
  { key: "conf", field: "voiceConferencing", hasValue: false },
  { key: "lcdPanel", field: "lcdPanel", hasValue: false },
  { key: "projector", field: "projector", hasValue: false },
  { key: "markerBoard", field: "markerBoard", hasValue: false },
  { key: "guestWifi", field: "guestWifi", hasValue: false },
] as const;

/**
 * Draws a loaded room. Equipment whose field is falsy gets no row. Phone and video also show their
 * value; for the rest the tick and the label say it all, and the value cell stays empty.
 */
function RoomCard({ room, isFullForm }: { room: RoomDetails; isFullForm: boolean }) {
  const { cityName, officeName, floor, groupName, capacity, seats, description } = room;
  return (
    <>
      <CardLink className={styles.title} url={getConferenceRoomMapUrl(room)}>
        {room.name}
      </CardLink>
      <RoomLocation room={room} isFullForm={isFullForm}>
        {Localizer.get("roomCard", "location", {
          city: cityName,
          office: officeName,
          floor,
          group: groupName ? `(${groupName})` : "",
        })}
        <SvgIcon className={styles.glyph} glyph={SvgIcon.GLYPHS.location} width={14} />
      </RoomLocation>
      <dl className={styles.rows}>
        <CardRow title={Localizer.get("roomCard", "capacity")}>
          <span className={styles.badge}>{capacity}</span>
        </CardRow>
        <CardRow title={Localizer.get("roomCard", "seats")}>
          <span className={styles.badge}>{seats}</span>
        </CardRow>
        {EQUIPMENT.filter(({ field }) => room[field]).map(({ key, field, hasValue }) => (
          <div key={key} className={styles.row}>
            <dt className={styles.rowTitle}>
              <SvgIcon className={styles.tick} glyph={SvgIcon.GLYPHS.yes} width={16} />
              {Localizer.get("roomCard", key)}
            </dt>
            <dd className={styles.value}>{hasValue && room[field]}</dd>
          </div>
        ))}
      </dl>
      {description && <p className={styles.description}>{description}</p>}
      <Link url={getScheduleUrl(room.email)} target="_blank">
        {Localizer.get("roomCard", "scheduleLink")}
      </Link>
    </>
  );
}

interface RoomLocationProps {
  room: RoomDetails;
  isFullForm: boolean;
  children: ReactNode;
}

/** Shows the room on the form's own map, where there is one. */
function RoomLocation({ room, isFullForm, children }: RoomLocationProps) {
  // The hooks run before the choice below, because their order must be the same at each drawing.
  const dispatch = useDispatch();
  const hasMap = Boolean(useSelector(getFeatures).enableResourceMap);
  const isSpaceshipActivated = useSelector(getSpaceshipActivated);
  const title = Localizer.get("roomCard", "map");
  // All four conditions must hold for the click to pick the room on the form's map, by putting its
  // email into the store. Otherwise the same text links to the map page in a new tab.
  return isFullForm && isSpaceshipActivated && hasMap && !Environment.isDesktopApp ? (
    <Link
      cls={styles.subtitle}
      theme="black"
      title={title}
      onClick={() => dispatch(ferrowActions.setResourceEmail({ resourceEmail: room.email }))}
    >
      {children}
    </Link>
  ) : (
    <CardLink className={styles.subtitle} url={getConferenceRoomMapUrl(room)} title={title}>
      {children}
    </CardLink>
  );
}
