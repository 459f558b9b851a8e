import {
  type ComponentType,
  type ReactNode,
  useEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from "react";
import { EventFormId } from "../../../core/eventForm/EventFormId.ts";
import { EventUUID } from "../../../core/events/EventUUID.ts";
import { getRoom, type PossibleArea } from "../../../kit/blocks/placement/areas.ts";
import { measureViewport } from "../../../kit/blocks/placement/measure.ts";
import { VornPopup } from "../../../kit/wrappers/index.ts";
import type { OpenParams, PopupPlace, PopupStates } from "./PopupStates.ts";
import styles from "./ShownPopups.module.css";

export interface PopupViews {
  /**
   * While a view is null its popup isn't drawn, even if its state is open.
   */
  todos: ComponentType<OpenParams & { closePopup: () => void }> | null;
  preview: ComponentType<{ form: string; closePopup: () => void }> | null;
}

interface ShownPopupsProps {
  states: PopupStates;
  views: PopupViews;
}

export function ShownPopups({
  states,
  views: { todos: Todos, preview: Preview },
}: ShownPopupsProps) {
  // getAll has to return the same object until something changes, or React would render without
  // end; PopupStates replaces its object only in set. Both members are arrow functions, so they
  // work when passed without their instance.
  const { todos, preview } = useSyncExternalStore(states.subscribe, states.getAll);
  const closeTodos = () => states.close("todos");
  const closePreview = () => states.close("preview");
  // The item's id is the key, so a popup for another item is mounted anew and goes through its
  // fade-in again, while closing keeps the same one mounted.
  return (
    <>
      {Todos && todos.params && (
        <GridPopup
          key={todos.params.id}
          place={todos.params.target}
          isVisible={todos.isVisible}
          onClose={closeTodos}
        >
          <Todos {...todos.params} closePopup={closeTodos} />
        </GridPopup>
      )}
      {Preview && preview.params && (
        <GridPopup
          key={preview.params.id}
          place={preview.params.target}
          isVisible={preview.isVisible}
          onClose={closePreview}
        >
          <Preview form={getEditForm(preview.params.id)} closePopup={closePreview} />
        </GridPopup>
      )}
    </>
  );
}

/**
 * The preview is opened with an event's uuid, but the form's id is built from the eventId in it
 * alone.
 */
const getEditForm = (uuid: OpenParams["id"]) =>
  EventFormId.fromParams(
    EventFormId.VIEWS.POPUP,
    EventFormId.MODES.EDIT,
    String(EventUUID.fromString(String(uuid)).eventId),
  ).toString();

interface GridPopupProps {
  place: PopupPlace;
  isVisible: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** Drawn hidden first, so that it fades in. */
function GridPopup({ place, isVisible, onClose, children }: GridPopupProps) {
  const [isDrawn, setIsDrawn] = useState(false);
  // Runs once for each mount; from then on isVisible alone decides whether the popup shows.
  useEffect(() => setIsDrawn(true), []);

  const content = useRef<HTMLDivElement>(null);
  // Limits the content's height to the room that getRoom finds for its present width. The limit is
  // written straight to the element, so no render follows from it.
  const fitContent = (areas: readonly PossibleArea[]) => {
    if (content.current) {
      const room = getRoom(areas, content.current.offsetWidth, measureViewport());
      // With 250 left the limit is "250px". With no room the limit is lifted, since "0px" would
      // fold the content to nothing.
      content.current.style.maxHeight = room > 0 ? `${room}px` : "";
    }
  };
  return (
    <VornPopup
      autoclosable
      takesFocus
      hasTail
      hiding={false}
      visible={isDrawn && isVisible}
      onOutsideClick={onClose}
      calcPossible={fitContent}
      {...place}
    >
      <div ref={content} className={styles.content}>
        {children}
      </div>
    </VornPopup>
  );
}
