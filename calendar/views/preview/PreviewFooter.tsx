/*
 * Draws the bottom row of the preview: the answer to an invitation and the actions that the
 * event's permissions allow. A series waiting to be confirmed replaces all of this with its own
 * panel, unless the grid is read-only. What the reader does is handed to the callbacks in the
 * props, while the edit button works out its own addresses.
 */
import { useSelector } from "react-redux";
import { getShowDateQuery } from "../../common/router.tsx";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { isOwnGrid } from "../../core/grid/selectors.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { EventActionBar } from "../../event/actionBar/EventActionBar.tsx";
import { type DecisionChange, EventDecision } from "../../event/answers/EventDecision.tsx";
import { EventFormDelete } from "../../event/answers/EventFormDelete.tsx";
import { EventRepetitionConfirmationPanel } from "../../event/answers/EventRepetitionConfirmationPanel.tsx";
import type { SendMetric } from "../../event/fields/fieldProps.ts";
import { getEventOccurrenceUrl, getEventUrl } from "../../event/links/eventUrl.ts";
import styles from "./EventFormPreview.module.css";
import { EventFormPreviewButton } from "./PreviewButton.tsx";

export interface PreviewFooterProps {
  event: EventRecord;
  form: string;
  /** A deletion is on its way. */
  deleting: boolean;
  showDecision?: boolean | undefined;
  sendMetric: SendMetric;
  onDecisionChange: (change: DecisionChange) => void;
  /**
   * Without an argument only this event is meant, not the ones after it.
   */
  onDelete: (applyToFuture?: boolean) => void;
  onDetach: () => void;
  /** The series is confirmed, or gone. */
  onSuccess: () => void;
}

/**
 * Somebody else's grid counts as read-only here, even when the calendar itself can be changed.
 */
const isShownReadOnly = (state: CalendarState) => isReadOnly(state) || !isOwnGrid(state);

export function PreviewFooter(props: PreviewFooterProps) {
  // Decisions are shown unless the caller passes false; an undefined from the caller also counts
  // as true.
  const { event, form, deleting, showDecision = true, sendMetric } = props;
  const { actions } = event;
  const readOnly = useSelector(isShownReadOnly);

  // A read-only viewer can't confirm, and so falls through to the usual footer.
  if (event.repetitionNeedsConfirmation && !readOnly) {
    return (
      <div className={styles.footer}>
        <EventRepetitionConfirmationPanel
          event={event}
          sendMetric={sendMetric}
          onConfirmSuccess={props.onSuccess}
          onDeleteSuccess={props.onSuccess}
        />
      </div>
    );
  }
  return (
    <div className={styles.footer}>
      {showDecision && (actions.accept || actions.reject) && (
        <EventDecision
          uuid={event.uuid}
          canAnswer={!readOnly}
          decision={event.decision}
          multiplyRejection={event.isOneOfMany}
          sendMetric={sendMetric}
          onChange={props.onDecisionChange}
        />
      )}
      <EventActionBar
        form={form}
        draft={event}
        isDeleting={deleting}
        sendMetric={sendMetric}
        buttonCall
        buttonWrite
        buttonClone={Boolean(actions.edit)}
      >
        {!readOnly && actions.detach && (
          <EventFormPreviewButton
            className="qa-EventFormPreview-DetachDetach"
            title={Localizer.get("event", "button_detach")}
            glyph={SvgIcon.GLYPHS.trash}
            onClick={props.onDetach}
          />
        )}
        {actions.delete && (
          <div className="qa-EventFormPreview-DeleteButton">
            <EventFormDelete
              form={form}
              disabled={readOnly || deleting}
              multiply={event.isOneOfMany}
              applyToFuture={false}
              onDelete={props.onDelete}
            />
          </div>
        )}
        {!event.hidden && <EditButton event={event} deleting={deleting} sendMetric={sendMetric} />}
      </EventActionBar>
    </div>
  );
}

/** Leads to the event's page, to change the event or to see all of it. */
function EditButton({
  event,
  deleting,
  sendMetric,
}: Pick<PreviewFooterProps, "event" | "deleting" | "sendMetric">) {
  // The event's own permissions decide here, not the state of the grid, so its page can be opened
  // from a read-only grid too; only a running deletion disables the button.
  const { actions, isSeries, isOneOfMany } = event;
  // The right to invite is enough for editing, as guests are changed on the same page; without
  // either right the button shows an eye and only leads to the event.
  const canEdit = Boolean(actions.edit || actions.invite);
  // Both addresses get the same query.
  const query = getShowDateQuery();
  const singleUrl = getEventOccurrenceUrl(event, query);
  const seriesUrl = getEventUrl(event, query);
  // The menu appears for an editable event of a series that can't be detached. Otherwise the
  // button leads straight on: a series that can't be edited opens as a whole, and any other event
  // opens as its single occurrence. An editable event of a series that can be detached thus goes
  // to the occurrence without a question.
  return (
    <EventFormPreviewButton
      className="qa-EventFormPreview-EditButton"
      title={Localizer.get("event", canEdit ? "button_edit" : "button_show")}
      glyph={canEdit ? SvgIcon.GLYPHS.edit : SvgIcon.GLYPHS.eye}
      readOnly={deleting}
      withChoice={isOneOfMany && !actions.detach && canEdit}
      url={isSeries && !canEdit ? seriesUrl : singleUrl}
      singleUrl={singleUrl}
      seriesUrl={seriesUrl}
      onClick={() => sendMetric("Редактировать")}
      onSingleClick={() => sendMetric("Редактировать только это событие")}
      onSeriesClick={() => sendMetric("Редактировать все события из серии")}
    />
  );
}
