import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { dndPreviewActions } from "./actions.ts";
import { EventRecord } from "./EventRecord.ts";
import type { SingleEventState } from "./state.ts";

/** What is shown in a grid while an event is dragged: the event, with what the drag changes. */
export const eventDnDPreviewReducer = createReducer<
  SingleEventState,
  ActionOf<typeof dndPreviewActions>
>(null, {
  [dndPreviewActions.updatePreview.type]: (_, { data: { originalEvent, ...changes } }) =>
    new EventRecord({
      ...originalEvent?.toObject(),
      ...changes,
      id: "preview",
      isPreview: true,
      previewOriginalUuid: originalEvent?.uuid ?? null,
      previewOriginalType: originalEvent?.type ?? null,
    }),
  [dndPreviewActions.resetPreview.type]: () => null,
});
