import { OrderedMap } from "immutable";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { officesActions } from "./actions.ts";
import { OfficeRecord } from "./OfficeRecord.ts";
import type { OfficesState } from "./state.ts";

export const officesReducer = createReducer<OfficesState, ActionOf<typeof officesActions>>(
  OrderedMap(),
  {
    [officesActions.getOfficesSuccess.type]: (state, { offices }) =>
      state.merge(offices.map((office) => [office.id, new OfficeRecord(office)])),
    [officesActions.getOfficesTzOffsetsSuccess.type]: (state, { tzOffsets }) =>
      state.map((office) => office.set("tzOffset", tzOffsets[String(office.id)] ?? null)),
  },
);
