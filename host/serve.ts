/*
 * Wraps node's HTTP server so that the answer function deals in plain records. A request is read
 * to its end and its body parsed before the function is called; the reply is then written out as
 * bytes or JSON. An error on the way becomes a reply in plain text.
 */
import { createServer, type IncomingMessage, type Server } from "node:http";
import type { PlayedReply, PlayedRequest } from "./calendar/answer.ts";

/** A server whose requests and replies are plain records. */
export function serve(answer: (request: PlayedRequest) => Promise<PlayedReply>): Server {
  return createServer(async (request, response) => {
    const { method = "GET", url = "/", headers } = request;
    try {
      const names = Object.keys(headers);
      const reply = await answer({
        method,
        path: url,
        headers: Object.fromEntries(names.map((name) => [name, headers[name]?.toString()])),
        body: await readBody(request),
      });
      // A reply without a status means no reply: the connection is cut, and the client sees a
      // network error.
      if (reply.status === undefined) {
        request.destroy();
        return;
      }
      response.writeHead(reply.status, reply.headers).end(toBytes(reply.body));
    } catch (error) {
      // ENOENT is what reading a file that doesn't exist throws.
      const isMissing = error instanceof Error && "code" in error && error.code === "ENOENT";
      response
        .writeHead(isMissing ? 404 : 500, { "content-type": "text/plain; charset=utf-8" })
        .end(String(error));
    }
  });
}

/** Records travel as JSON. */
export const toBytes = (body: unknown): string | Buffer =>
  body === undefined
    ? ""
    : typeof body === "string" || Buffer.isBuffer(body)
      ? body
      : JSON.stringify(body);

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) {
    chunks.push(chunk);
  }
  // Decoded only when complete, because a character of several bytes may be split between chunks.
  return parseBody(Buffer.concat(chunks), request.headers["content-type"]);
}

/** A form with files stays a form; everything else that the pages send is JSON. */
export function parseBody(bytes: Buffer, type = ""): unknown {
  if (type.startsWith("multipart/form-data")) {
    // Response does the parsing; it needs the full content type, which names the boundary between
    // the parts.
    return new Response(new Uint8Array(bytes), { headers: { "content-type": type } }).formData();
  }
  try {
    return JSON.parse(String(bytes));
  } catch {
    // An empty body ends up here, too, as it is no valid JSON.
    return undefined;
  }
}
