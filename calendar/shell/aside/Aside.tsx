/*
 * Draws the column beside the grids: the button for a new event, the date picker, the view choice,
 * the lists and the footer. The lists depend on the address and on whose calendar is shown: layers
 * belong to the user's own grids, the filter of resources to the invite page. Whether the column
 * is expanded is kept in the store, where the toggler changes it and other parts can read it.
 */
import { useDispatch, useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { Route } from "../../common/router.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { asideActions } from "../../core/aside/actions.ts";
import { inviteRoutes } from "../../core/invite/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornButton, VornIcon } from "../../kit/wrappers/index.ts";
import { loadPart } from "../loadPart.ts";
import styles from "./Aside.module.css";
import { AsideCreateEvent } from "./AsideCreateEvent.tsx";
import { AsideDatePicker } from "./AsideDatePicker.tsx";
import { AsideFooter } from "./AsideFooter.tsx";
import { AsideLayersContainer } from "./AsideLayersContainer.tsx";
import { AsideView } from "./AsideView.tsx";
import { getShownLogin } from "./getShownLogin.ts";

const AsideResourcesFilter = loadPart(() => import("./AsideResourcesFilter.tsx"));

/** The column beside the grids: what is shown, and whose. */
export function Aside() {
  // Only changes the class and the toggler: the content stays mounted when the column is folded,
  // so its parts keep their state.
  const isExpanded = useSelector(({ aside }: CalendarState) => aside.isAsideExpanded);
  // Also while a new event is being made over the grid.
  const isOwn = useSelector(getShownLogin) === undefined;
  return (
    <aside className={classNames(styles.wrap, isExpanded && styles.isExpanded, "qa-Aside")}>
      <div className={styles.content}>
        <AsideCreateEvent />
        <AsideDatePicker />
        <AsideView />
        <div className={styles.lists}>
          {isOwn && (
            <Route path="/(day|week|month|schedule)">
              <AsideLayersContainer />
            </Route>
          )}
          <Route path={inviteRoutes.INVITE}>
            <AsideResourcesFilter />
          </Route>
        </div>
        <AsideFooter />
      </div>
      <Toggler isExpanded={isExpanded} />
    </aside>
  );
}

/**
 * Gets the state from Aside instead of reading the store, so that the arrow and the column always
 * agree.
 */
function Toggler({ isExpanded }: { isExpanded: boolean }) {
  const dispatch = useDispatch();
  const toggle = () => {
    // Names what the click is about to do, judged by the state before the dispatch. The text is
    // fixed and not localized, so the counter gets the same label in every interface language; the
    // title of the button is the localized one.
    const label = isExpanded ? "Свернуть" : "Развернуть";
    AnalyticsCounter.send(["Левая колонка", `Клик на кнопку "${label}"`]);
    dispatch(asideActions.toggleAsideExpansion());
  };
  return (
    <VornButton
      theme="raised"
      pin="circle-circle"
      cls={styles.toggler}
      title={Localizer.get("aside", isExpanded ? "asideToggler_minimize" : "asideToggler_expand")}
      onClick={toggle}
    >
      <VornIcon>
        <SvgIcon glyph={isExpanded ? "arrowShaftLeft" : "arrowShaftRight"} width={13} />
      </VornIcon>
    </VornButton>
  );
}
