/*
 * Answers the requests of a browser context from a played site within this process, so that pages
 * load without a network. HTTP requests go through `answer`, which turns Playwright's request into
 * a plain one for the site and the site's reply back into a fulfilled route. Web sockets with
 * /push/ in their address are handed to the site's push server instead.
 */
import type { BrowserContext, Route } from "playwright";
import { calendar } from "../../settings.ts";
import { parseBody, toBytes } from "../serve.ts";
import type { PlayedReply } from "./answer.ts";
import type { CalendarSite } from "./CalendarSite.ts";

/** Never asked for over the network: the played site answers every request. */
export const ORIGIN = "https://calendar.test";

/** The browser finds the site and nothing else. */
export async function playSite(context: BrowserContext, site: CalendarSite): Promise<void> {
  await context.route("**/*", (route) => answer(route, site));
  await context.routeWebSocket(/\/push\//, (line) => {
    // What `connect` returns runs when the page closes its socket, so the server can let go of the
    // line.
    line.onClose(site.server.push.connect(line.url(), line));
  });
}

async function answer(route: Route, site: CalendarSite): Promise<void> {
  const request = route.request();
  const { origin, pathname, search, host } = new URL(request.url());
  if (origin !== ORIGIN && origin !== calendar.staticHost) {
    await route.abort();
    return;
  }
  const headers = await request.allHeaders();
  // A site that throws asynchronously becomes a 500 with the error's text, so the page gets a
  // reply and its request doesn't hang.
  const { status, body, ...reply } = await site
    .answer({
      method: request.method(),
      path: pathname + search,
      headers: { ...headers, host },
      body: parseBody(request.postDataBuffer() ?? Buffer.alloc(0), headers["content-type"]),
    })
    .catch((error): PlayedReply => ({ status: 500, body: String(error) }));
  // No status means a broken connection: the page sees a network error, not an HTTP one.
  await (status === undefined
    ? route.abort()
    : route.fulfill({ status, body: toBytes(body), ...reply }));
}
