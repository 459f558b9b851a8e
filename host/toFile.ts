import type { PlayedReply } from "./calendar/answer.ts";

const TYPES: Record<string, string> = {
  ".css": "text/css; charset=utf-8",
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json",
  ".svg": "image/svg+xml",
  ".woff2": "font/woff2",
};

/** A file with this ending of its name. */
export const toFile = (ending: string, body: string | Buffer): PlayedReply => ({
  status: 200,
  headers: {
    "content-type": TYPES[ending] ?? "text/plain",
    // Modules and fonts of another host need the permission.
    "access-control-allow-origin": "*",
  },
  body,
});
