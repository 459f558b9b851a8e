import { sendFatalError } from "../bridge/messages.ts";
import { flushBeforeLeaving } from "../persistence/flush.ts";
import { formPersistFlag } from "../persistence/formPersistFlag.ts";
import { AppConfig } from "../runtime/appConfig.ts";
import { Environment } from "../runtime/environment.ts";
import { Session } from "../runtime/session.ts";
import { queryParams, toSearch } from "./queryParams.ts";

const isAuthError = (error: unknown) => Object(error).code === "AUTH_NO_AUTH";

/** Sends the user to the login page, and from there back to this address, when the login is lost. */
export async function redirectToLogin(error: unknown): Promise<void> {
  if (!Session.uid || !isAuthError(error)) {
    return;
  }
  // First of all: the flag must be in the address to which the user returns.
  formPersistFlag.persist();
  // Another user may log in.
  const search = toSearch({ ...queryParams.getAll(), uid: undefined });
  const address = window.location.origin + window.location.pathname + search;
  await flushBeforeLeaving();
  if (Environment.isStaticPageInMobileApp) {
    sendFatalError();
  } else {
    window.location.assign(`${AppConfig.urls.idoraAuth}&retpath=${encodeURIComponent(address)}`);
  }
}
