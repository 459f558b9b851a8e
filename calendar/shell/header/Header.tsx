/*
 * Picks which bar stands above the calendar and lays out the calendar's own one: logo, service
 * links, grid navigation and the buttons on the right. The configuration decides between the two
 * bars, the environment decides on the bug button, and a feature flag of the store adds the
 * festive look.
 */
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { getFeatures } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { HeaderGridNav } from "../../views/grid/header/HeaderGridNav.tsx";
import { loadPart } from "../loadPart.ts";
import styles from "./Header.module.css";
import { HeaderLogo } from "./HeaderLogo.tsx";
import { HeaderMenu } from "./HeaderMenu.tsx";
import { HeaderUser } from "./HeaderUser.tsx";
import { HeaderSettingsButton, HeaderTodoButton } from "./sidebarButtons.tsx";

/**
 * These three are reached by dynamic import alone, so a page that doesn't draw them needn't have
 * their code in this module's own imports.
 */
const KWHeaderMount = loadPart(() => import("../servicesHeader/KWHeaderMount.tsx"));
const HeaderBugReporter = loadPart(() => import("./HeaderBugReporter.tsx"));
const Greeting = loadPart(() => import("./Greeting.tsx"));

/** The bar above the calendar: its own, or the one that all services share. */
export const Header = () => (AppConfig.useKWHeader ? <KWHeaderMount /> : <CalendarHeader />);

/**
 * Boolean() matters to useSelector, which compares results by identity: the bar is drawn again
 * only when the answer itself changes, not with each new features object.
 */
const hasGreeting = (state: CalendarState) =>
  Environment.isCorp && Boolean(getFeatures(state).newYear);

function CalendarHeader() {
  const isFestive = useSelector(hasGreeting);
  return (
    <>
      {/* By this name the page that others embed hides it. */}
      <header className={`${styles.wrap} calendar-header`}>
        <div className={styles.logo}>
          <HeaderLogo />
        </div>
        <HeaderMenu />
        <HeaderGridNav />
        <div className={classNames(styles.right, isFestive && styles.isFestive)}>
          {isFestive && <div className={styles.greeting} data-new-year="2022" />}
          <HeaderTodoButton />
          <HeaderSettingsButton />
          {Environment.isCorp && <HeaderBugReporter />}
          <HeaderUser />
        </div>
      </header>
      {isFestive && <Greeting />}
    </>
  );
}
