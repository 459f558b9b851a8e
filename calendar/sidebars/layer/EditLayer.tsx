/*
 * Loads one calendar into the store, shows it through EditLayerView, and saves or deletes it by
 * actions wrapped in promises. A save passes from the view to save, may stop there to ask whether
 * new reminders apply to present events, and is submitted again once that is answered. Leaving the
 * panel takes a shorter way through saveOnLeave, without a question. The store holds a single
 * calendar for all panels, so its id is compared before its data is used.
 */
import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { Confirm } from "../../common/Confirm.tsx";
import type { SidebarScreenProps } from "../../common/panel/screenProps.ts";
import type { FormCallbacks } from "../../core/events/actions.ts";
import type { LayerId } from "../../core/events/EventData.ts";
import { submit } from "../../core/forms/Form.tsx";
import { getInitialValues } from "../../core/forms/selectors.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { parseQuery } from "../../core/router/queryParams.ts";
import { isOffline, isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { useWhileOpen } from "../../event/prompts/useWhileOpen.ts";
import { EditLayerView } from "./EditLayerView.tsx";
import {
  haveSameNotifications,
  isSameLayer,
  LAYER_FORM,
  type LayerValues,
  toLayerChanges,
} from "./layerValues.ts";
import { getAwaited } from "./participants.ts";

/** Settings, access and export of one calendar. */
export function EditLayer({ close, location }: SidebarScreenProps) {
  const id = String(parseQuery(location.search).sidebarLayerId);
  // What was typed, asked and answered for one calendar must not reach the next.
  return <LayerPanel key={id} id={id} close={close} />;
}

export default EditLayer;

interface LayerPanelProps {
  id: string;
  close: () => void;
}

function LayerPanel({ id, close }: LayerPanelProps) {
  const dispatch = useDispatch();
  const store = useStore<CalendarState>();
  const page = useSelector((state: CalendarState) => state.layer);
  const readOnly = useSelector(isReadOnly);
  const whileOpen = useWhileOpen();
  const [isAsking, setAsking] = useState(false);
  /** Whether present events take the new reminders, too: asked once. */
  const answer = useRef<boolean | null>(null);

  const offline = useSelector(isOffline);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what couldn't be read comes with the network
  useEffect(() => {
    // Read from the store at the time of the effect, so the arrival of the data doesn't run it
    // again. A change of offline does, and then loads only what is still missing.
    if (!isSameLayer(store.getState().layer.data?.id, id)) {
      dispatch(layersActions.getLayer(id));
    }
  }, [dispatch, store, id, offline]);
  // Runs when the panel goes. On a change of key React cleans up the old panel before it runs the
  // new one's effects, so this doesn't wipe out what the next panel asks for.
  useEffect(() => () => void dispatch(layersActions.resetLayer()), [dispatch]);
  // The store may still hold the one before.
  const layer = isSameLayer(page.data?.id, id) ? page.data : null;

  /** Ends when the server has agreed. */
  const send = (makeAction: (id: LayerId, callbacks: FormCallbacks) => { type: string }) =>
    new Promise<void>((resolveForm, rejectForm) => {
      // Nothing is dispatched while changes are refused or no calendar with an id is loaded; the
      // caller gets a rejection, as it does when the server says no.
      if (readOnly || !layer || layer.id === null) {
        rejectForm();
      } else {
        dispatch(makeAction(layer.id, { resolveForm, rejectForm }));
      }
    });

  const getInitial = () => getInitialValues<LayerValues>(store.getState(), LAYER_FORM);
  // Sends the difference from the initial values. Reminders reach present events only if the user
  // agreed and the reminders really differ; an answer of null counts as no.
  const update = (values: LayerValues, initial = getInitial() ?? values) =>
    send((id, callbacks) =>
      layersActions.updateLayer({
        id,
        applyNotificationsToEvents:
          answer.current === true && !haveSameNotifications(values, initial),
        values: toLayerChanges(values, initial, Boolean(layer?.isOwner)),
        ...callbacks,
      }),
    );
  const save = (values: LayerValues) => {
    const hasNewNotifications = !haveSameNotifications(values, getInitial() ?? values);
    // In the read-only state the question would be idle, since send rejects anyway. After one
    // answer, yes or no, later saves skip it.
    if (!readOnly && hasNewNotifications && answer.current === null) {
      setAsking(true);
      // The rejection keeps onSubmitSuccess from closing the panel while the question is open.
      return Promise.reject();
    }
    return update(values);
  };
  /** Whoever leaves a panel that is being saved has said all: the server knows people by address. */
  const saveOnLeave = (values: LayerValues) => {
    // People who are still awaited are in the store and not yet in the form's values, so they are
    // added here.
    const participants = [...values.participants, ...getAwaited(store.getState())];
    // The panel is going, so a failure has no place to be shown; the empty catch keeps it from
    // becoming an unhandled rejection.
    update({ ...values, participants }).catch(() => {});
  };
  const saveWith = (appliesToEvents: boolean) => () => {
    setAsking(false);
    // Must be set before submit, which leads back to save. A ref has its new value at once, while
    // state would change only with the next render.
    answer.current = appliesToEvents;
    submit(LAYER_FORM);
  };

  // Object() turns a missing error into an empty object, so its status is undefined and isNotFound
  // is false.
  return (
    <EditLayerView
      layer={layer}
      isLoading={page.request}
      isDeleting={page.deleting}
      isNotFound={[403, 404].includes(Object(page.error).status)}
      readOnly={readOnly}
      close={close}
      onSubmit={save}
      onSubmitSuccess={close}
      onLeave={saveOnLeave}
      onDelete={(recipientLayerId) => {
        // The panel closes only after the deletion has succeeded; on a failure it stays open.
        send((id, callbacks) =>
          layersActions.deleteLayer({ id, recipientLayerId, ...callbacks }),
        ).then(
          () => whileOpen(close),
          () => {},
        );
      }}
    >
      <Confirm
        autoclosable
        visible={isAsking}
        text={Localizer.get("layer", "applyNotificationsToEventsPromptText")}
        disagreeText={Localizer.get("layer", "applyNotificationsToEventsPromptDisagree")}
        agreeText={Localizer.get("layer", "applyNotificationsToEventsPromptAgree")}
        onDisagreeClick={saveWith(false)}
        onAgreeClick={saveWith(true)}
        onOutsideClick={() => setAsking(false)}
      />
    </EditLayerView>
  );
}
