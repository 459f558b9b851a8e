/*
 * Shows the panel named by the address in a section on the left or right, over a background that
 * closes it on a click. The query is the only record of which panel is open: SidebarsManager looks
 * it up in the table of sidebars on each render, and closing goes through hideSidebar. The Escape
 * listener shares a flag with the overlay context, by which layers in front of the panel can claim
 * the key for themselves.
 */
import { type ComponentType, useCallback, useEffect, useMemo, useRef } from "react";
import { useSelector } from "react-redux";
import { classNames } from "../../mail/shared/classNames.ts";
import type { SidebarScreenProps } from "../common/panel/screenProps.ts";
import { useRouter } from "../common/router.tsx";
import { useSidebars } from "../common/WithSidebarsActions.tsx";
import { LeadsAway } from "../core/forms/LeadsAway.ts";
import { own } from "../core/own.ts";
import type { Location } from "../core/router/appHistory.ts";
import { matchPath } from "../core/router/matchPath.ts";
import { parseQuery, queryParams } from "../core/router/queryParams.ts";
import type { SIDEBARS } from "../core/sidebar/sidebars.ts";
import type { CalendarState } from "../core/store/state.ts";
import { Localizer } from "../core/texts/Localizer.ts";
import { escapeIsTaken } from "../kit/escapeIsTaken.ts";
import { useKeyboardFocus } from "../kit/useKeyboardFocus.ts";
import { OverlayContext } from "../kit/wrappers/index.ts";
import { asidePath } from "./paths.ts";
import styles from "./SidebarsManager.module.css";
import { screens } from "./screens.ts";

type Side = "left" | "right";

/** By the value of the query's "sidebar". */
const sidebars: Record<
  (typeof SIDEBARS)[keyof typeof SIDEBARS],
  { side: Side; Screen: ComponentType<SidebarScreenProps>; getName: () => string }
> = {
  addLayer: {
    side: "left",
    Screen: screens.AddLayer,
    // A function, so that the text is looked up when the panel is drawn and not when the module
    // loads, which may be before the texts are there.
    getName: () => Localizer.get("aside", "addCalendar"),
  },
  addFeed: {
    side: "left",
    Screen: screens.AddFeed,
    getName: () => Localizer.get("aside", "addSubscription"),
  },
  editLayer: {
    side: "left",
    Screen: screens.EditLayer,
    getName: () => Localizer.get("aside", "layerSettings"),
  },
  settings: {
    side: "right",
    Screen: screens.Settings,
    getName: () => Localizer.get("header", "settingsTitle"),
  },
  todo: {
    side: "right",
    Screen: screens.Todo,
    getName: () => Localizer.get("header", "todoListTitle"),
  },
};

/**
 * What makes a panel the same one: its name and its layer. "?sidebar=editLayer&sidebarLayerId=5"
 * gives "editLayer,5", and an address without a panel gives ",". The tab is left out on purpose of
 * this key, so changing it stays within the panel.
 */
const getPanel = ({ search }: Location): string => {
  const { sidebar, sidebarLayerId } = parseQuery(search);
  return [sidebar, sidebarLayerId].join();
};

/** The panels beside the calendar. The address says which one is open. */
export function SidebarsManager() {
  const { location } = useRouter();
  const { hideSidebar } = useSidebars();
  const overlay = useEscape(hideSidebar);
  const isAsideExpanded = useSelector(({ aside }: CalendarState) => aside.isAsideExpanded);

  const shown = getPanel(location);
  // True for an address with another panel, another layer or none; a step that changes only the
  // tab or the page behind doesn't count as leaving.
  const leadsAway = useCallback((next: Location) => getPanel(next) !== shown, [shown]);
  const { sidebar, sidebarTab } = parseQuery(location.search);
  // A missing or unknown name finds no entry, and the empty object then leaves side, Screen and
  // getName undefined: both sections are drawn, but closed and empty.
  const { side, Screen, getName } = own(sidebars, String(sidebar)) ?? {};
  const panel = useRef<HTMLDivElement>(null);
  useKeyboardFocus(panel, Screen && String(sidebar));
  const isBesideColumn = isAsideExpanded && matchPath(location.pathname, asidePath) !== null;
  const screen = Screen && (
    <Screen
      close={hideSidebar}
      location={location}
      initialTab={sidebarTab === undefined ? undefined : String(sidebarTab)}
    />
  );

  return (
    <OverlayContext.Provider value={overlay}>
      <div
        className={classNames(
          styles.overlay,
          side && styles.isOpen,
          isBesideColumn && styles.isBesideColumn,
        )}
      >
        {/* biome-ignore lint/a11y/noStaticElementInteractions: Escape does the same */}
        {/* biome-ignore lint/a11y/useKeyWithClickEvents: Escape does the same */}
        <div className={styles.background} onClick={hideSidebar} />
        {(["left", "right"] as const).map((each) => (
          <section
            key={each}
            ref={side === each ? panel : undefined}
            aria-label={side === each ? getName?.() : undefined}
            className={classNames(styles[each], side === each && styles.isShown)}
          >
            {side === each && <LeadsAway value={leadsAway}>{screen}</LeadsAway>}
          </section>
        ))}
      </div>
    </OverlayContext.Provider>
  );
}

/** Escape closes the panel, unless it is meant for what stands in front of it. */
function useEscape(hideSidebar: () => void) {
  // A ref and not state: the listener reads the current value at each key press, and a change
  // draws nothing anew.
  const isInFront = useRef(true);
  useEffect(() => {
    // The query is read at the moment of the key press, so the listener needn't be registered
    // again whenever the address changes.
    const onKeyDown = (event: KeyboardEvent) => {
      if (
        event.key === "Escape" &&
        queryParams.get("sidebar") &&
        isInFront.current &&
        !event.defaultPrevented &&
        !escapeIsTaken(event)
      ) {
        // Keeps the key from window listeners registered later, so that one press doesn't also
        // close something else. The prevented default tells others that it has been used.
        event.stopImmediatePropagation();
        event.preventDefault();
        hideSidebar();
      }
    };
    window.addEventListener("keydown", onKeyDown);
    return () => window.removeEventListener("keydown", onKeyDown);
  }, [hideSidebar]);

  // One object for the component's whole life, so that those who read the context aren't redrawn
  // with every change of address.
  return useMemo(
    () => ({
      overlayToBack: () => {
        isInFront.current = false;
      },
      overlayToFront: () => {
        isInFront.current = true;
      },
    }),
    [],
  );
}
