/*
 * Finds an avatar's address for an e-mail and puts it into the store. Corporate addresses are
 * computed on the spot; others come from the uid template or, without a uid, from a request.
 */
import { put } from "redux-saga/effects";
import { avatarsActions } from "../../core/avatars/actions.ts";
import { getCorpAvatarUrl } from "../../core/avatars/getCorpAvatarUrl.ts";
import { getAvatar } from "../../core/avatars/selectors.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { isCorpEmail } from "../../core/runtime/isCorpEmail.ts";
import { call, select } from "../saga/effects.ts";
import { every, sagaGroup } from "../saga/sagaGroup.ts";
import { AvatarsApi } from "./accountApis.ts";

export const avatarsSaga = sagaGroup("avatars", (client) => {
  const api = new AvatarsApi(client);
  return {
    getAvatarURL: every(avatarsActions.getAvatarUrl, function* ({ payload }) {
      const { email, uid, login = "" } = payload;
      if (!email) {
        return;
      }
      const known = yield* select(getAvatar, { email });
      if (Environment.isCorp && isCorpEmail(email)) {
        // The address may have been made of the e-mail alone, before the login was known.
        if (!known?.includes(login)) {
          // An address that lacks the login is replaced, unlike below, where a known one is final.
          yield put(avatarsActions.addAvatarUrl({ email, url: getCorpAvatarUrl(payload) }));
        }
        return;
      }
      if (known) {
        return;
      }
      // The replacer is a function, so a "$&" within the uid would be inserted as it stands.
      const url = uid
        ? AppConfig.urls.avatars?.replace("{{uid}}", () => uid)
        : (yield* call(() => api.getSocialAvatar(email)))[email]?.[0]?.ava?.url;
      // Without a template or an avatar in the answer nothing is stored, and the next action tries
      // again.
      if (url) {
        yield put(avatarsActions.addAvatarUrl({ email, url }));
      }
    }),
  };
});
