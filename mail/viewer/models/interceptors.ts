import type { TransportConfig } from "../types.ts";
import { isNotNullObject, type ModelsApi, type ResponseInterceptor } from "./ModelsApi.ts";

const HOUR = 60 * 60 * 1000;

/** When each address was last asked; all clients of the page share one login cookie. */
const renewals = new Map<string, number>();

/** Every interceptor sees the client's own list; the last one's result counts. */
export function composeResponseInterceptors(
  ...interceptors: ResponseInterceptor[]
): ResponseInterceptor {
  return async (models, modelsApi, reply) => {
    let result = models;
    for (const intercept of interceptors) {
      result = await intercept(models, modelsApi, reply);
    }
    return result;
  };
}

/** Leaves for another page when the check holds for one of the results; never changes them. */
export function makeRedirectInterceptor(
  checker: (result: unknown, modelsApi: ModelsApi) => boolean,
  getUrl: () => string,
  beforeRedirect?: () => unknown,
): ResponseInterceptor {
  return async (models, modelsApi) => {
    if (models.some(({ result }) => checker(result, modelsApi))) {
      await beforeRedirect?.();
      location.replace(getUrl());
    }
    return models;
  };
}

/** The login service expects the return address encoded twice: once here, once as a parameter. */
function getLoginUrl(authUrl: string): string {
  const { origin, pathname, search } = location;
  const url = new URL(authUrl);
  const returnUrl = `${origin}${pathname}?${new URLSearchParams(search)}`;
  url.searchParams.set("retpath", encodeURIComponent(returnUrl));
  return url.href;
}

export function makeIdoraAuthRedirectInterceptor(
  authUrl: string,
  errorCode: unknown,
): ResponseInterceptor {
  return makeRedirectInterceptor(
    (result, modelsApi) => {
      if (!modelsApi.isModelRejected(result)) {
        return false;
      }
      const { error } = result;
      return typeof error === "string"
        ? error === errorCode
        : isNotNullObject(error) && "code" in error && error.code === errorCode;
    },
    () => getLoginUrl(authUrl),
  );
}

/** Keeps the login alive while the page is in use; nobody waits for it. */
export function makeCookieRenewInterceptor(renewUrl: string): ResponseInterceptor {
  return async (models) => {
    if (Date.now() - (renewals.get(renewUrl) ?? 0) >= HOUR) {
      renewals.set(renewUrl, Date.now());
      fetch(renewUrl, { mode: "no-cors", credentials: "include" }).catch(() => {});
    }
    return models;
  };
}

export function authInterceptors({ errors, authUrl, renewUrl }: TransportConfig["authConfig"]): {
  response: ResponseInterceptor;
} {
  const redirects =
    errors && authUrl ? errors.map((code) => makeIdoraAuthRedirectInterceptor(authUrl, code)) : [];
  const renewal = renewUrl ? [makeCookieRenewInterceptor(renewUrl)] : [];
  return { response: composeResponseInterceptors(...redirects, ...renewal) };
}
