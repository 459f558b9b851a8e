/*
 * Answers the calendar's requests for pages, data, files and neighbouring services from samples
 * and the built folder. answer notes the address and takes the first route whose pattern fits the
 * path. Pages and the boot request of the API draw on the same boot data, which reads the calendar
 * of the one PlayedServer, so state lives as long as the site object. The outage and the expired
 * token are looked up at each request, so they can be switched while pages are open.
 */
import { readFile } from "node:fs/promises";
import { basename, extname, join } from "node:path";
import { root } from "../../build/root.ts";
import { calendar, calendarPolicy } from "../../settings.ts";
import { toFile } from "../toFile.ts";
import { analyticsScript } from "./analyticsScript.ts";
import { type PlayedReply, type PlayedRequest, PlayedServer } from "./answer.ts";
import { drawDay } from "./drawDay.ts";
import { drawPortrait } from "./drawPortrait.ts";
import { type CalendarValues, fillCalendar } from "./fillCalendar.ts";
import { getBootData } from "./getBootData.ts";
import { INTRANET, Intranet, intranetScript } from "./Intranet.ts";
import { findPerson } from "./sample/people.ts";
import { sampleUser } from "./sampleConfig.ts";
import { sampleNotes } from "./sampleNotes.ts";

const LAMP = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 20"><path fill="#f5a623" d="M10 1a6 6 0 0 0-3 11v2h6v-2a6 6 0 0 0-3-11zM7 15h6v2H7zm1 3h4v1H8z"/></svg>`;

/**
 * Fits "/embed" and "/embed/week/", but not "/embed/create-event", which the routes give to the
 * ordinary page.
 */
const EMBEDDED = /^\/embed(\/(day|week|month))?\/?$/;

/**
 * Host and language are left out because they come from each request.
 */
export type SiteValues = Omit<CalendarValues, "host" | "language">;

interface Request extends PlayedRequest {
  pathname: string;
  query: URLSearchParams;
  host: string;
}
type Answer = (request: Request) => PlayedReply | Promise<PlayedReply>;

/** Plays the calendar's own address and the host of its files. */
export class CalendarSite {
  readonly server: PlayedServer;
  /** Addresses that pages have asked for, the newest last. */
  readonly requests: string[] = [];
  /** The host must hand over a new one. */
  expiredToken: string | undefined;
  /** No request for data is answered. */
  isDown = false;
  private readonly intranet = new Intranet();
  private pages = 0;

  constructor(
    /** Reads a file that the build gave. */
    private readonly read: (name: string) => Promise<Buffer>,
    /** What differs from the sample; a reload of the page sees what was changed. */
    readonly values: SiteValues = {},
    private readonly getTime: () => number = Date.now,
  ) {
    // The server gets the same clock as the boot data, so a test that sets the time sets it for
    // both.
    this.server = new PlayedServer(getTime);
  }

  async answer(request: PlayedRequest): Promise<PlayedReply> {
    // Noted before a route is chosen, so addresses that end in 404 or in silence are listed too.
    this.requests.push(request.path);
    const { pathname, searchParams: query } = new URL(request.path, "http://calendar.test");
    // If no pattern fits, the empty list leaves answer undefined and the reply becomes 404.
    const [, answer] = this.routes.find(([pattern]) => pattern.test(pathname)) ?? [];
    const { host = "" } = request.headers;
    return answer?.({ ...request, pathname, query, host }) ?? { status: 404 };
  }

  /**
   * The order decides, as the first match wins. "/login/expire" has to stand before the general
   * "/login/", which would give the same 204 without noting the token.
   */
  private readonly routes: [pattern: RegExp, answer: Answer][] = [
    [/^\/(api\/|journal$)/, (request) => this.answerApi(request)],
    [EMBEDDED, (request) => this.answerPage("embed.html", request)],
    [/^\/todo(\/|$)/, (request) => this.answerPage("todo.html", request)],
    [
      /^\/(((day|week|month|schedule|event|invite|person|embed\/create-event)(\/|$))|$)/,
      (request) => this.answerPage("server.html", request),
    ],
    [
      new RegExp(`^${calendar.staticFolder}`),
      async ({ pathname }) => toFile(extname(pathname), await this.read(basename(pathname))),
    ],
    [/^\/manifest$/, async () => toFile(".json", await this.read("manifest.json"))],
    [
      /^\/favicon\//,
      ({ pathname }) => toFile(".svg", drawDay(Number.parseInt(basename(pathname), 10))),
    ],
    [
      /^\/avatars\//,
      async ({ pathname }) =>
        toFile(".svg", await readPortrait(decodeURIComponent(basename(pathname)))),
    ],
    [/^\/informer-route\//, () => toFile(".json", JSON.stringify(sampleNotes))],
    [
      new RegExp(`^${INTRANET}/`),
      (request) =>
        this.isDown ? {} : this.intranet.answer(request.pathname.slice(INTRANET.length), request),
    ],
    // What the forms service would do with its frame.
    [/^\/forms\/embed\.js$/, () => toFile(".js", "")],
    [/^\/lamp\.svg$/, () => toFile(".svg", LAMP)],
    [/^\/monitoring\//, () => ({ status: 204 })],
    [
      /^\/played\//,
      ({ pathname }) => {
        // A name without an incident runs nothing and gets 204 as well.
        this.server.incidents[basename(pathname)]?.();
        return { status: 204 };
      },
    ],
    [
      /^\/login(\/language)?$/,
      ({ query }) => ({ status: 302, headers: { location: query.get("retpath") ?? "/" } }),
    ],
    [
      /^\/login\/expire$/,
      ({ query }) => {
        // answerApi refuses this token from now on. A call without a token in its query ends the
        // refusal.
        this.expiredToken = query.get("token") ?? undefined;
        return { status: 204 };
      },
    ],
    [/^\/login\//, () => ({ status: 204 })],
  ];

  private async answerApi(request: Request): Promise<PlayedReply> {
    // The empty reply has no status, unlike an error that a server would send. It comes before the
    // token check, so during an outage no token is refused.
    if (this.isDown) {
      return {};
    }
    // With "abc" expired, exactly the header "OAuth abc" is refused, and a page that brings a new
    // token gets through. The refusal itself travels with status 200, as an error inside the
    // model.
    if (this.expiredToken && request.headers.authorization === `OAuth ${this.expiredToken}`) {
      return toModel({ error: { code: "AUTH_NO_AUTH" } });
    }
    // Boot data is made here, because the site's own values go on top of it. For other paths the
    // server is asked, and what it doesn't know becomes 404.
    return request.pathname === "/api/boot-dynamic-data"
      ? toModel({ name: "boot-dynamic-data", data: this.getBootData(request) })
      : ((await this.server.answer(request)) ?? { status: 404 });
  }

  /**
   * Serves both the pages and the API. The query is passed on for embedded pages alone; the API's
   * own path doesn't fit the pattern and gives undefined.
   */
  private getBootData({ host, query, pathname }: Request) {
    const { dynamicConfig, preloadedState } = getBootData(
      this.server.calendar,
      host,
      this.getTime(),
      EMBEDDED.test(pathname) ? query : undefined,
    );
    // Later spreads win. A stored isSpaceshipActivated of false therefore beats "corp=1" in the
    // address, and a "get-user-settings" among the site's values replaces the whole merged entry,
    // not single settings of it.
    return {
      dynamicConfig: { ...dynamicConfig, ...this.values.dynamicConfig },
      preloadedState: {
        ...preloadedState,
        // The maker's own people see the timeline beside an event's form until they turn it off.
        "get-user-settings": {
          isSpaceshipActivated: query.get("corp") === "1",
          ...this.server.calendar.settings,
        },
        ...this.values.preloadedState,
      },
    };
  }

  private async answerPage(name: string, request: Request): Promise<PlayedReply> {
    const { host, query, headers } = request;
    // The address beats the browser: "touch=0" gives the desktop page even to a phone. Without the
    // parameter, "Mobi" in the user agent decides.
    const isTouch = query.has("touch")
      ? query.get("touch") === "1"
      : /Mobi/.test(headers["user-agent"] ?? "");
    this.pages += 1;
    // The site's environment and session are spread last, so they overrule even what the address
    // asks for.
    const html = fillCalendar(await this.readPage(name), {
      host,
      language: query.get("lang") ?? undefined,
      ...this.getBootData(request),
      environment: { isTouch, isCorp: query.get("corp") === "1", ...this.values.environment },
      session: {
        // A page hears of what other pages change, so each has a connection of its own.
        connectionId: `NIRA-sample-${this.pages}`,
        ckey: this.server.calendar.ckey,
        ...this.values.session,
      },
    });
    const page = toFile(".html", html);
    // Anybody may embed the shared calendars.
    return name === "embed.html"
      ? page
      : { ...page, headers: { ...page.headers, ...onlyInFrames } };
  }

  /** An application has a copy of the page that nobody has put data into. */
  private async readPage(name: string): Promise<string> {
    // Unless the page is static, two scripts are put in just before the end of its body.
    if (!this.values.environment?.isStaticPage) {
      return String(await this.read(name)).replace(
        "</body>",
        `${analyticsScript}${intranetScript}</body>`,
      );
    }
    // The manifest tells the static page's address, of which read takes the file name without
    // folders.
    const { index_page: address } = JSON.parse(String(await this.read("manifest.json")));
    return String(await this.read(basename(address)));
  }
}

/** Browsers take this directive from a header only. */
const onlyInFrames = {
  "content-security-policy": ["frame-ancestors 'self'", ...calendarPolicy.frameAncestors]
    .join(" ")
    .replace("{{ZELMAR_DOMAIN}}", "example.com"),
};

/**
 * Wraps one model as the API's list of models, with the same status for data and errors.
 */
const toModel = (model: object): PlayedReply => ({
  status: 200,
  headers: { "content-type": "application/json" },
  body: { models: [model], reqid: "sample", version: "1" },
});

/** By address, login or number. */
async function readPortrait(key: string): Promise<string | Buffer> {
  // The sample user's number is exchanged for the login before the search; other keys are looked
  // up as they are.
  const { uid, login } = sampleUser;
  // For an unknown key nobody is found, so name falls back to the key and a portrait is drawn from
  // it.
  const { picture, name = key } = findPerson(key === uid ? login : key) ?? {};
  return picture ? readFile(join(root, "host", picture)) : drawPortrait(name);
}
