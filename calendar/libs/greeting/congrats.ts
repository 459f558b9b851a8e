/*
 * Reads congratulations from the tracker, where each is an issue with custom fields, and writes
 * back that one was seen. Both requests go through send, which includes the user's cookies. A
 * search that gets no answer ends as null, for the viewer to tell; an unreadable answer and a
 * failed mark are thrown on by fail.
 */
import { calendarServices } from "../../../settings.ts";

export interface Congratulation {
  /**
   * The key of the issue, by which markViewed finds it again.
   */
  key: string;
  message: string;
  /** Names a sticker. */
  image: string;
  /** The other one. */
  user: { id: string; display: string; self: string };
  /**
   * True only if the field holds the text "true", as markViewed writes it; an issue without the
   * field is unseen.
   */
  isViewed: boolean;
}

export type CongratsType = "received" | "sent";
/** Absent before the first load; null when the last one did not reach the tracker. */
export type CongratsList = readonly Congratulation[] | null | undefined;

/**
 * The tracker's fields share a prefix, and two hyphens part it from the name.
 */
const field = (name: string) => `${calendarServices.congratulationFields}--${name}`;
const FIELD_MESSAGE = field("message");
const FIELD_IMAGE = field("image");
const FIELD_SENDER = field("sender");
const FIELD_RECEIVER = field("receiver");
const FIELD_IS_VIEWED = field("isViewed");

const send = (method: string, path: string, body: object, headers = {}) =>
  fetch(calendarServices.trackerApi + path, {
    method,
    headers,
    credentials: "include",
    cache: "no-cache",
    body: JSON.stringify(body),
  });

/** Left to the page's handler of uncaught failures. */
function fail(error: unknown): never {
  // What is not an Error, or has an empty message, is told as "unknown".
  const message = error instanceof Error && error.message;
  throw new Error(`New Year integration Error: ${message || "unknown"}`);
}

/** The newest first. */
export async function loadCongrats(
  type: CongratsType,
  isProd: boolean,
  lang: string,
): Promise<CongratsList> {
  // The user's own side depends on the type: the receiver of received ones, the sender of sent
  // ones. The user field below takes the opposite side.
  const filter = {
    queue: "CONGRATS",
    [type === "received" ? FIELD_RECEIVER : FIELD_SENDER]: "me()",
    components: isProd ? "106313" : "106179",
  };
  const search = { filter, order: "-createdAt" };
  const reply = await send("POST", "/v2/issues/_search", search, {
    "Accept-Language": lang,
  }).catch(() => null);
  if (!reply) {
    return null;
  }
  // A body that is no JSON, or no list, throws in here and leaves through fail, not as null.
  try {
    const issues: Record<string, never>[] = await reply.json();
    return issues.map((issue) => ({
      key: issue.key ?? "",
      message: issue[FIELD_MESSAGE] ?? "",
      image: issue[FIELD_IMAGE] ?? "",
      user: issue[type === "received" ? FIELD_SENDER : FIELD_RECEIVER] ?? {
        id: "",
        display: "",
        self: "",
      },
      isViewed: issue[FIELD_IS_VIEWED] === "true",
    }));
  } catch (error) {
    return fail(error);
  }
}

export async function markViewed(key: string): Promise<void> {
  const path = `/v2/issues/${encodeURIComponent(key)}`;
  await send("PATCH", path, { [FIELD_IS_VIEWED]: "true" }).catch(fail);
}
