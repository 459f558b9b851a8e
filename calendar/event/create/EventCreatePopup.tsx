/*
 * Draws the short form of a new event in a layer attached to the document's body. The container
 * inside holds the form's values and submits them, while the mini form gets the fields that are
 * visible for the given context. The close button and Escape both end in the same function, which
 * sends a metric and then navigates away. Closing is thus a change of address, and no state here
 * hides the popup.
 */
import { useEffect, useRef } from "react";
import { createPortal } from "react-dom";
import { useSelector, useStore } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { Closer } from "../../common/controls/Closer.tsx";
import { getShowDateQuery } from "../../common/router.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { EventFormId } from "../../core/eventForm/EventFormId.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import type { PopupContext } from "../../core/settings/SettingsRecord.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { escapeIsTaken } from "../../kit/escapeIsTaken.ts";
import { getGridPath } from "../prompts/gridAddress.ts";
import { EventCreateFormContainer } from "./EventCreateFormContainer.tsx";
import styles from "./EventCreatePopup.module.css";
import { EventCreatePopupSettings } from "./EventCreatePopupSettings.tsx";
import { EventFormMini } from "./EventFormMini.tsx";
import { getCreatePopupFieldsVisibility } from "./popupFields.ts";
import { useDraggedPopup } from "./useDraggedPopup.ts";

export interface EventCreatePopupProps {
  /** Over the grids, or over the rooms: the fields differ. */
  formContext: PopupContext;
  /** Where closing leads. */
  retpath?: string;
  withRecommendationWidget?: boolean;
}

/**
 * A dynamic import, so the popup need not bring the full page's code along. The container awaits
 * it when more parameters are asked for, and if it fails, shows an error and stays on the short
 * form.
 */
const loadFullForm = () => import("../page/EventPage.tsx");
/**
 * One name for every opening of this popup. The container looks up stored values by it, and where
 * it finds some, it makes the grid's draft from them and not from the initial ones.
 */
const form = EventFormId.fromParams(EventFormId.VIEWS.POPUP, EventFormId.MODES.CREATE).toString();

/** The short form of a new event, which can be moved about. */
export function EventCreatePopup(props: EventCreatePopupProps) {
  const { formContext, retpath, withRecommendationWidget = false } = props;
  // The store itself and no subscription: the state is needed only at the moment of closing, so
  // its changes need not redraw the popup.
  const store = useStore<CalendarState>();
  const fields = useSelector(getCreatePopupFieldsVisibility(formContext));
  const popup = useRef<HTMLDivElement>(null);
  const header = useRef<HTMLElement>(null);
  const isDragging = useDraggedPopup(popup, header);

  const close = (way: string) => {
    AnalyticsCounter.send(["Создание события", "Попап создания", way]);
    // The grid's path stands in only for a missing retpath; an empty string would be kept. The
    // query of the shown date goes along in either case.
    appHistory.push({
      pathname: retpath ?? getGridPath(store.getState()),
      search: toSearch({ ...getShowDateQuery() }),
    });
  };
  // The key listener below is added once and would otherwise keep the close of the first render,
  // with that render's retpath. Renewing the ref at each render gives Escape the current one.
  const latestClose = useRef(close);
  latestClose.current = close;
  useEffect(() => {
    const handleKeyDown = (event: KeyboardEvent) => {
      // Where something else has a claim on this Escape, the popup stays open and the event is
      // left untouched.
      if (event.key === "Escape" && !escapeIsTaken(event)) {
        event.stopPropagation();
        event.preventDefault();
        latestClose.current("закрытие через ESC");
      }
    };
    window.addEventListener("keydown", handleKeyDown);
    return () => window.removeEventListener("keydown", handleKeyDown);
  }, []);

  // The portal takes the layer out of the parent's elements, so their clipping does not apply to
  // it, while React context such as the store still reaches it.
  return createPortal(
    <div className={classNames(styles.layer, isDragging && styles.dragging)}>
      <div ref={popup} className={`${styles.popup} qa-NewEventPopup`}>
        <header ref={header} className={styles.header}>
          <h2 className={styles.title}>{Localizer.get("event", "newEvent")}</h2>
          <EventCreatePopupSettings formContext={formContext} />
          <Closer
            className="qa-NewEventPopup-Close"
            onClick={() => close("закрытие через крестик")}
          />
        </header>
        <EventCreateFormContainer form={form} retpath={retpath} loadFullForm={loadFullForm}>
          <EventFormMini
            {...fields}
            formContext={formContext}
            withRecommendationWidget={withRecommendationWidget}
          />
        </EventCreateFormContainer>
      </div>
    </div>,
    document.body,
  );
}

export default EventCreatePopup;
