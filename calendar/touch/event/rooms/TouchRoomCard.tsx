/*
 * Shows what is known of a room in a modal, with its map and at most one action. It opens before
 * the details have come, so it has to do with a partial room: a spinner stands in for the location
 * until there is an office name, and the description and equipment appear when they have a value.
 */
import { useSelector } from "react-redux";
import { getConferenceRoomMapUrl } from "../../../common/people/urls.ts";
import { TouchModal } from "../../../common/touchControls/TouchModal.tsx";
import type { RoomDetails } from "../../../core/people/UserOrRoom.ts";
import { AppConfig } from "../../../core/runtime/appConfig.ts";
import { Environment } from "../../../core/runtime/environment.ts";
import { getFeatures } from "../../../core/status/selectors.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { Spinner, VornButton } from "../../../kit/wrappers/index.ts";
import { leaveThroughHost } from "../../leaveThroughHost.ts";
import { formatRoomLocation } from "./formatRoomLocation.ts";
import styles from "./rooms.module.css";
import type { RoomAction } from "./TouchResource.tsx";

interface TouchRoomCardProps {
  room: RoomDetails;
  visible: boolean;
  onClose: () => void;
  /**
   * Without it the card has no button for an action, as for rooms that can't be changed.
   */
  action?: RoomAction | undefined;
}

/**
 * Each field is read from the room by this name. A missing or zero value hides its icon too; the
 * check is turned into a boolean because React would print a bare 0.
 */
const EQUIPMENT = [
  { field: "seats", glyph: "meeting", size: 12 },
  { field: "video", glyph: "camera", size: 12 },
  { field: "phone", glyph: "phone", size: 10 },
] as const;

/**
 * Shared by the action and the map link, which add their own props after it.
 */
const look = { size: "n", view: "default", tone: "default", width: "max" } as const;

/** Where a room is, and what it offers. */
export function TouchRoomCard({ room, visible, onClose, action }: TouchRoomCardProps) {
  return (
    <TouchModal visible={visible} autoclosable onOutsideClick={onClose} onCloseClick={onClose}>
      <div className={`${styles.card} qa-TouchRoomCard`}>
        <h2 className={styles.name}>{room.name}</h2>
        {room.officeName ? <div>{formatRoomLocation(room)}</div> : <Spinner size="xs" />}
        {room.description && <div>{room.description}</div>}
        <div className={styles.equipment}>
          {EQUIPMENT.map(
            ({ field, glyph, size }) =>
              Boolean(room[field]) && (
                <span key={field}>
                  <SvgIcon glyph={glyph} width={size} height={size} /> {room[field]}
                </span>
              ),
          )}
        </div>
        {visible && <RoomMap room={room} />}
        {action && <VornButton {...look} theme="action" {...action} />}
      </div>
    </TouchModal>
  );
}

/**
 * Mounted only while the card is visible, so that a form with several rooms doesn't load a map for
 * each of them.
 */
function RoomMap({ room }: { room: RoomDetails }) {
  const hasMap = Boolean(useSelector(getFeatures).enableResourceMap);
  const title = Localizer.get("roomCard", "map");
  const url = getConferenceRoomMapUrl(room);
  const [name = ""] = room.email.split("@");
  // The embedded map needs the feature to be on and a page outside the mobile app. In all other
  // cases a link takes its place, and its click goes through the host helper.
  return hasMap && !Environment.isMobileApp ? (
    <iframe
      className={styles.map}
      title={title}
      src={`${AppConfig.services.persolith}/map/conference_room/name_exchange/${encodeURIComponent(name)}?_embedded=1&no-navigation=1&isMobile=false`}
    />
  ) : (
    <VornButton
      {...look}
      type="link"
      url={url}
      target="_blank"
      rel="noopener noreferrer"
      text={title}
      onClick={(event) => leaveThroughHost(event, url)}
    />
  );
}
