/*
 * Shows a room on an embedded map while the store holds a room's email. The first email gives the
 * frame its address for good; later ones are posted to it as messages. Closing empties the email,
 * which hides the frame but keeps it mounted and loaded.
 */
import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { Closer } from "../../common/controls/Closer.tsx";
import { ferrowActions } from "../../core/rooms/actions.ts";
import { getFerrowResourceEmail } from "../../core/rooms/selectors.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { getFeatures } from "../../core/status/selectors.ts";
import styles from "./RoomMap.module.css";

const getName = (email: string) => email.split("@")[0] ?? "";

const getAddress = (email: string) =>
  new URL(
    `${AppConfig.services.persolith}/map/conference_room/name_exchange/${encodeURIComponent(getName(email))}?_embedded=1&no-navigation=1`,
    document.baseURI,
  );

/** Where a room is. The frame is loaded once: further rooms are told to it. */
export function RoomMap() {
  const dispatch = useDispatch();
  const hasMap = Boolean(useSelector(getFeatures).enableResourceMap) && !Environment.isDesktopApp;
  const email = useSelector(getFerrowResourceEmail);
  const [first, setFirst] = useState<string | null>(null);
  // Set while rendering, and just once thanks to the null check. Were it to follow the email, src
  // would change and the frame would load anew.
  if (hasMap && email && first === null) {
    setFirst(email);
  }
  const frame = useRef<HTMLIFrameElement>(null);
  const isLoaded = useRef(false);
  // The room that the frame shows, or has been told to.
  const shown = useRef<string | null>(null);

  // Called on a new email and after loading. Before the frame has loaded it does nothing, as a
  // message would be lost; a room that is shown already, for instance when reopened, is not sent
  // again.
  const show = () => {
    if (isLoaded.current && email && shown.current !== email) {
      shown.current = email;
      const message = { event: "showConferenceRoom", data: { exchangeName: getName(email) } };
      frame.current?.contentWindow?.postMessage(message, getAddress(email).origin);
    }
  };
  useEffect(show, [email]);

  return (
    first !== null && (
      <div className={classNames("qa-RoomMap", styles.wrap)} hidden={!email}>
        <iframe
          ref={frame}
          className={styles.frame}
          title={getName(email || first)}
          src={getAddress(first).href}
          onLoad={() => {
            isLoaded.current = true;
            // Must come before show. If room B was picked while A was loading, A is noted here and
            // show then sends B; if nothing changed, nothing is sent.
            shown.current = first;
            show();
          }}
        />
        <Closer
          className={styles.closer}
          onClick={() => dispatch(ferrowActions.setResourceEmail({ resourceEmail: "" }))}
        />
      </div>
    )
  );
}
