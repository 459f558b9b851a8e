import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { draftActions, eventActions } from "./actions.ts";
import type { EventData } from "./EventData.ts";
import { EventRecord } from "./EventRecord.ts";
import { setDecision } from "./setDecision.ts";
import type { SingleEventState } from "./state.ts";

type Actions = ActionOf<typeof draftActions> | ActionOf<typeof eventActions>;

function makeDraft(event: EventData | EventRecord): EventRecord {
  const data = event instanceof EventRecord ? event.toObject() : event;
  return new EventRecord({ ...data, id: data.id ?? "draft", isDraft: true });
}

/** A new event has no answers and no series yet. */
const editSaved = (draft: SingleEventState, edit: (draft: EventRecord) => EventRecord) =>
  draft && draft.id !== "draft" ? edit(draft) : draft;

/** The editing copy of one event. */
export const eventDraftReducer = createReducer<SingleEventState, Actions>(null, {
  [draftActions.createDraft.type]: (_, { data }) => makeDraft(data),
  [draftActions.updateDraft.type]: (draft, { field, value }) => draft?.set(field, value) ?? null,
  [draftActions.resetDraft.type]: () => null,
  // What a grid asks for to show it is edited by nobody: it may come when another event is open.
  [eventActions.getEventSuccess.type]: (draft, { event, options }) =>
    options?.save ? draft : makeDraft(event),
  [eventActions.makeUpdateDecisionSuccess.type]: (draft, { decision, myEmail }) =>
    editSaved(draft, (event) => setDecision(event, decision, myEmail)),
  [eventActions.confirmRepetitionSuccess.type]: (draft) =>
    editSaved(draft, (event) => event.set("repetitionNeedsConfirmation", false)),
});
