import { calendarServices } from "../../../settings.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Session } from "../../core/runtime/session.ts";

const MAIL = "mailto:";
const redirectorHosts: readonly string[] = calendarServices.redirectorHosts;

/** Where a click on a link of a description leads: never straight to what somebody has typed. */
export function getRedirectUrl(url: string, sign: string | undefined): string {
  const { mailCompose, h: redirector, sbaRedirect } = AppConfig.urls;
  if (url.startsWith(MAIL)) {
    return mailCompose + toSearch({ uid: Session.uid, to: url.slice(MAIL.length) });
  }
  return Environment.isCorp
    ? `${redirector}?${unwrap(url)}`
    : sbaRedirect + toSearch({ url, client: AppConfig.sbaClient, sign });
}

/** The address inside of one that leads through the redirector already. */
function unwrap(url: string): string {
  const [, host = "", inner = ""] = /^https?:\/\/([^/?]+)\/\?(.+)$/.exec(url) ?? [];
  if (!redirectorHosts.includes(host)) {
    return url;
  }
  try {
    return decodeURIComponent(inner);
  } catch {
    return inner;
  }
}
