/*
 * Draws the signed-in user's name and picture as a button and hangs the accounts popup on it. The
 * popup's code is loaded apart, and the popup is first drawn when the pointer or the focus reaches
 * the button, ahead of the click that opens it.
 */
import { useRef, useState } from "react";
import { Avatar } from "../../common/people/Avatar.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { Session } from "../../core/runtime/session.ts";
import { loadPart } from "../loadPart.ts";
import styles from "./HeaderUser.module.css";

const HeaderUserPopup = loadPart(() => import("./HeaderUserPopup.tsx"));

/** Who is signed in; a click opens the accounts. */
export function HeaderUser() {
  const { displayName, uid, email, login } = Session;
  const button = useRef<HTMLButtonElement>(null);
  const [isOpen, setIsOpen] = useState(false);
  // Never goes back to false: once reached, the popup stays mounted and only its visible flag
  // changes.
  const [wasReached, setWasReached] = useState(false);
  return (
    <>
      <button
        ref={button}
        type="button"
        className={styles.wrap}
        aria-expanded={isOpen}
        onMouseEnter={() => setWasReached(true)}
        onFocus={() => setWasReached(true)}
        onClick={() => {
          setIsOpen(!isOpen);
          AnalyticsCounter.send(["Шапка", "клик на логин"]);
        }}
      >
        <span className={styles.name}>{displayName}</span>
        <Avatar size={42} uid={uid} email={email} login={login} monogram={displayName} />
      </button>
      {wasReached && (
        <HeaderUserPopup visible={isOpen} anchor={button} onOutsideClick={() => setIsOpen(false)} />
      )}
    </>
  );
}
