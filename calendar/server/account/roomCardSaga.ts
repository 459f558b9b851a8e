/*
 * Asks one model about rooms and people in two ways. A room's info goes back to the caller through
 * resolve, and the info on the calendar's owner goes into the store.
 */
import { put } from "redux-saga/effects";
import { gridActions } from "../../core/grid/actions.ts";
import { roomCardActions } from "../../core/people/actions.ts";
import { scheduleActions } from "../../core/schedule/actions.ts";
import { call } from "../saga/effects.ts";
import { every, latest, sagaGroup } from "../saga/sagaGroup.ts";
import { RoomCardApi } from "./accountApis.ts";

export const roomCardSaga = sagaGroup("roomCard", (client) => {
  const api = new RoomCardApi(client);
  return {
    getRoomInfo: every(roomCardActions.getRoomInfo, function* ({ payload: { email }, resolve }) {
      resolve(yield* call(() => api.getInfo({ email })));
    }),

    /** Whose calendar is shown; leaving it also ends the question. */
    getUserOrResourceInfo: latest(
      [
        roomCardActions.getUserOrResourceInfo,
        gridActions.clearUserInfo,
        scheduleActions.clearUserInfo,
      ],
      function* (action) {
        // The two clearing actions do nothing here. They come in just to displace a running
        // request, whose late answer would otherwise bring back the info that was cleared.
        if (action.type === roomCardActions.getUserOrResourceInfo.type) {
          const { login, email } = action.payload;
          const info = yield* call(() => api.getInfo({ login, email }));
          yield put(roomCardActions.getUserOrResourceInfoSuccess(info));
        }
      },
    ),
  };
});
