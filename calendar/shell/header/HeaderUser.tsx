import { useRef, useState } from "react";
import { Avatar } from "../../common/people/Avatar.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { Session } from "../../core/runtime/session.ts";
import { screens } from "../screens.ts";
import styles from "./HeaderUser.module.css";

/** Who is signed in; a click opens the accounts. */
export function HeaderUser() {
  const { displayName, uid, email, login } = Session;
  const button = useRef<HTMLButtonElement>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [wasHovered, setWasHovered] = useState(false);
  return (
    <>
      <button
        ref={button}
        type="button"
        className={styles.wrap}
        aria-expanded={isOpen}
        onMouseEnter={() => setWasHovered(true)}
        onClick={() => {
          setIsOpen(!isOpen);
          AnalyticsCounter.send(["Шапка", "клик на логин"]);
        }}
      >
        <span className={styles.name}>{displayName}</span>
        <Avatar size={42} uid={uid} email={email} login={login} monogram={displayName} />
      </button>
      {wasHovered && (
        <screens.HeaderUserPopup
          visible={isOpen}
          anchor={button}
          onOutsideClick={() => setIsOpen(false)}
        />
      )}
    </>
  );
}
