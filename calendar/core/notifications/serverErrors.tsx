import { Link } from "../../kit/wrappers/index.ts";
import { AppConfig } from "../runtime/appConfig.ts";
import { I18N } from "../texts/I18N.tsx";
import { Localizer, type TextKey } from "../texts/Localizer.ts";
import type { NotificationOptions } from "./notifications.ts";

/** What the server says when a model fails. Any field may be missing. */
export interface ServerError {
  code?: string;
  /** The server's own name of the failure. */
  name?: string;
  /** The failure in words, by language. */
  readable?: Readonly<Record<string, string>>;
  reqid?: string;
  /** Of HTTP: 403, 404. */
  status?: number;
}

/** Errors with a text of their own: its key is the error's name in camel case. */
const NAMED_ERRORS = [
  "event-starts-after-due",
  "event-not-found",
  "event-longer-than-rep",
  "event-modified",
  "ics-feed-invalid-url",
  "ics-parsing-error",
  "ics-feed-already-subscribed-url",
  "inv-is-missing",
  "busy-overlap",
  "too-long-event",
  "too-short-event",
  "ews-occurrences-overlap",
  "user-not-found",
] as const;

const SPAM_ERRORS = ["bad-karma", "spam-detected"];

type CamelCase<Text extends string> = Text extends `${infer Word}-${infer Rest}`
  ? `${Word}${Capitalize<CamelCase<Rest>>}`
  : Text;

function toTextKey<Name extends string>(name: Name): CamelCase<Name>;
function toTextKey(name: string): string {
  return name.replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase());
}

/** The notice's fields that follow from the server's answer. */
export function describeServerError(
  { name = "", readable, reqid }: ServerError,
  given: string | null | undefined = Localizer.get("errors", "defaultError"),
): NotificationOptions {
  const isSpam = SPAM_ERRORS.includes(name);
  const named = NAMED_ERRORS.find((each) => each === name);
  const key: TextKey<"errors"> | undefined = named && toTextKey(named);
  const message =
    readable?.[Localizer.getLocale()] ??
    (isSpam ? null : key ? Localizer.get("errors", key) : given);
  const code = reqid === undefined ? "" : `\n${Localizer.get("errors", "code", { code: reqid })}`;
  return {
    message: message ? message + code : message,
    ...(isSpam ? { children: <SpamNotice reqid={reqid} /> } : {}),
  };
}

function SpamNotice({ reqid }: Pick<ServerError, "reqid">) {
  return (
    <>
      <I18N keyset="errors" loc="spamDetected">
        <Link data-ref="link" url={AppConfig.urls?.helpCantCreateEvent} target="_blank" />
      </I18N>
      {reqid !== undefined && <div>{Localizer.get("errors", "code", { code: reqid })}</div>}
    </>
  );
}
