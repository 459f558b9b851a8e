/*
 * Loads the offices and their time offsets and puts each into the store with a success action. The
 * two requests run apart and may end in either order, so the watchers share the last offsets in a
 * variable of the group.
 */
import { put } from "redux-saga/effects";
import { officesActions } from "../../core/offices/actions.ts";
import type { ModelClient } from "../models/ModelClient.ts";
import { call } from "../saga/effects.ts";
import { latest, sagaGroup } from "../saga/sagaGroup.ts";

class OfficesApi {
  constructor(private readonly client: ModelClient) {}

  getOffices({ includeOthers = true } = {}) {
    return this.client.ask("get-offices", { includeOthers }, { cache: true });
  }

  getOfficesTzOffsets(ts: number | string) {
    return this.client.ask("get-offices-tz-offsets", { ts }, { cache: true });
  }
}

export const officesSaga = sagaGroup("offices", (client) => {
  const api = new OfficesApi(client);
  /** Both are asked for at once: the offsets may come before the offices that they belong to. */
  let offsets: Readonly<Record<string, number>> | undefined;
  return {
    getOfficesNetwork: latest(officesActions.getOfficesNetwork, function* () {
      const { offices } = yield* call(() => api.getOffices());
      yield put(officesActions.getOfficesSuccess(offices));
      // Offsets that came first are put again, now that their offices are there. If none have come
      // yet, the other watcher puts them later.
      if (offsets) {
        yield put(officesActions.getOfficesTzOffsetsSuccess(offsets));
      }
    }),

    getOfficesTzOffsetsNetwork: latest(
      officesActions.getOfficesTzOffsetsNetwork,
      function* ({ payload }) {
        // Kept before the `put`, for offices that come later. Without the outer parentheses the
        // line would begin a block, not an assignment.
        ({ offices: offsets } = yield* call(() => api.getOfficesTzOffsets(payload.ts)));
        yield put(officesActions.getOfficesTzOffsetsSuccess(offsets));
      },
    ),
  };
});
