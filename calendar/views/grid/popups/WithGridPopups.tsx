import { type ComponentType, type MouseEvent, useState } from "react";
import { useStore } from "react-redux";
import { getDisplayName } from "../../../../mail/kit/core/getDisplayName.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { GridPopupsContext } from "../contracts.ts";
import { makeGridPopups } from "./makeGridPopups.ts";
import { type PopupViews, ShownPopups } from "./ShownPopups.tsx";
import styles from "./WithGridPopups.module.css";

interface GridPopupsConfig {
  /** Whether the grid's cells start the creation of events. */
  canCreate: boolean;
  views: PopupViews;
}

/** Of a double click: it would close what the first half has opened. */
function dropSecondHalf(click: MouseEvent) {
  if (click.detail > 1) {
    click.preventDefault();
    click.stopPropagation();
  }
}

/** Gives a grid its popups. They are drawn beside it, so that what is open never redraws it. */
export const WithGridPopups =
  ({ canCreate, views }: GridPopupsConfig) =>
  <Props extends object>(Wrapped: ComponentType<Props>): ComponentType<Props> => {
    const WithPopups = (props: Props) => {
      const { getState, dispatch } = useStore<CalendarState>();
      const [{ states, popups }] = useState(() => makeGridPopups(getState, dispatch, canCreate));
      return (
        <GridPopupsContext.Provider value={popups}>
          <div className={styles.wrap} onClickCapture={dropSecondHalf}>
            <Wrapped {...props} />
            <ShownPopups states={states} views={views} />
          </div>
        </GridPopupsContext.Provider>
      );
    };
    WithPopups.displayName = `WithGridPopups(${getDisplayName(Wrapped)})`;
    return WithPopups;
  };
