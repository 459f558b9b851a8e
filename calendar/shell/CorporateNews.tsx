/*
 * Shows the lamp and, if the user has corporate layers, the informer, both loaded as separate
 * parts.
 */
import { useSelector } from "react-redux";
import { Session } from "../core/runtime/session.ts";
import { getCorporateLayers } from "../core/status/selectors.ts";
import type { CalendarState } from "../core/store/state.ts";
import styles from "./App.module.css";
import { loadPart } from "./loadPart.ts";
import { getLockedInformers } from "./lockedInformers.ts";

const InformerContainer = loadPart(() => import("./informer/InformerContainer.tsx"));
const Lamp = loadPart(() => import("./lamp/Lamp.tsx"));

/** What only the maker's own people see beside the calendar. */
export function CorporateNews() {
  // Reduced to a boolean inside the selector, so that a change in the layers redraws this only
  // when the first one appears or the last one goes.
  const hasLayers = useSelector((state: CalendarState) => getCorporateLayers(state).length > 0);
  const lockedInformers = useSelector(getLockedInformers);
  return (
    <>
      <Lamp />
      {hasLayers && (
        <InformerContainer
          className={styles.informer}
          route="/informer-route"
          node="/calendar/corp"
          lang={Session.locale}
          lockedInformers={lockedInformers}
        />
      )}
    </>
  );
}
