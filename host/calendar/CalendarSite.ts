import { readFile } from "node:fs/promises";
import { basename, extname, join } from "node:path";
import { root } from "../../build/root.ts";
import type { SessionConfig } from "../../calendar/core/runtime/page.ts";
import { calendar, calendarPolicy } from "../../settings.ts";
import { analyticsScript } from "./analyticsScript.ts";
import { type PlayedReply, type PlayedRequest, PlayedServer } from "./answer.ts";
import { drawDay } from "./drawDay.ts";
import { drawPortrait } from "./drawPortrait.ts";
import { type CalendarValues, fillCalendar } from "./fillCalendar.ts";
import type { KeptLayer } from "./sample/layers.ts";
import { findPerson } from "./sample/people.ts";
import { sampleDynamicConfig, sampleUser } from "./sampleConfig.ts";

/** What the address shows, by the pages that the build gave. */
const pages: [pattern: RegExp, name: string][] = [
  [/^\/embed(\/(day|week|month))?\/?$/, "embed.html"],
  [/^\/todo(\/|$)/, "todo.html"],
  [
    /^\/(((day|week|month|schedule|event|invite|person|embed\/create-event)(\/|$))|$)/,
    "server.html",
  ],
];

const TYPES: Record<string, string> = {
  ".css": "text/css; charset=utf-8",
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json",
  ".svg": "image/svg+xml",
  ".woff2": "font/woff2",
};

export type SiteValues = Omit<CalendarValues, "host" | "language">;

/** Plays the calendar's own address and the host of its files. */
export class CalendarSite {
  readonly server: PlayedServer;
  /** Addresses that pages have asked for, the newest last. */
  readonly requests: string[] = [];
  /** The host must hand over a new one. */
  expiredToken: string | undefined;
  /** No request for data is answered. */
  isDown = false;
  private pages = 0;

  constructor(
    /** Reads a file that the build gave. */
    private readonly read: (name: string) => Promise<Buffer>,
    /** What differs from the sample; a reload of the page sees what was changed. */
    readonly values: SiteValues = {},
    private readonly getTime: () => number = Date.now,
  ) {
    this.server = new PlayedServer(getTime);
  }

  async answer(request: PlayedRequest): Promise<PlayedReply> {
    const { path, headers } = request;
    this.requests.push(path);
    const { pathname, searchParams } = new URL(path, "http://calendar.test");
    const [, pageName] = pages.find(([pattern]) => pattern.test(pathname)) ?? [];

    if (/^\/(api\/|journal$)/.test(pathname)) {
      return this.answerApi(request, pathname);
    }
    if (pageName) {
      return this.answerPage(pageName, headers, searchParams);
    }
    if (pathname.startsWith(calendar.staticFolder)) {
      const name = pathname.slice(calendar.staticFolder.length);
      return {
        status: 200,
        // Modules and fonts of another host need the permission.
        headers: {
          "content-type": TYPES[extname(name)] ?? "text/plain",
          "access-control-allow-origin": "*",
        },
        body: await this.read(name),
      };
    }
    if (pathname.startsWith("/monitoring/")) {
      return { status: 204 };
    }
    if (pathname === "/manifest") {
      return {
        status: 200,
        headers: { "content-type": TYPES[".json"] ?? "" },
        body: await this.read("manifest.json"),
      };
    }
    if (pathname.startsWith("/favicon/")) {
      const day = Number.parseInt(pathname.slice(pathname.lastIndexOf("/") + 1), 10);
      return { status: 200, headers: { "content-type": "image/svg+xml" }, body: drawDay(day) };
    }
    if (pathname.startsWith("/played/")) {
      this.server.incidents[basename(pathname)]?.();
      return { status: 204 };
    }
    if (pathname.startsWith("/avatars/")) {
      return {
        status: 200,
        headers: { "content-type": TYPES[".svg"] ?? "" },
        body: await readPortrait(decodeURIComponent(basename(pathname))),
      };
    }
    if (pathname === "/login/expire") {
      this.expiredToken = searchParams.get("token") ?? undefined;
    }
    if (pathname === "/login") {
      return { status: 302, headers: { location: searchParams.get("retpath") ?? "/" } };
    }
    return { status: pathname.startsWith("/login/") ? 204 : 404 };
  }

  /** What the server puts into its pages, and what the static page asks for. */
  private getBootData(
    host: string,
    query = new URLSearchParams(),
  ): Required<Pick<SiteValues, "dynamicConfig" | "preloadedState">> {
    const { settings, layers, status } = this.server.calendar;
    return {
      dynamicConfig: {
        ...sampleDynamicConfig(getOrigin(host), this.getTime(), settings),
        ...status,
        ...this.values.dynamicConfig,
      },
      preloadedState: {
        "get-user-settings": settings,
        "get-user-layers": { layers, lastUpdateTs: this.getTime() },
        // The embeddable page has a list of its own.
        "get-layers": getSharedLayers(layers, query),
        ...this.values.preloadedState,
      },
    };
  }

  /** A page hears of what other pages change, so each has a connection of its own. */
  private makeSession(): SessionConfig {
    this.pages += 1;
    return { connectionId: `NIRA-sample-${this.pages}`, ckey: this.server.calendar.ckey };
  }

  private async answerApi(request: PlayedRequest, pathname: string): Promise<PlayedReply> {
    const { authorization, host = "" } = request.headers;
    if (this.isDown) {
      return {};
    }
    if (this.expiredToken && authorization === `OAuth ${this.expiredToken}`) {
      return toReply({ error: { code: "AUTH_NO_AUTH" } });
    }
    return pathname === "/api/boot-dynamic-data"
      ? toReply({ name: "boot-dynamic-data", data: this.getBootData(host) })
      : ((await this.server.answer(request)) ?? { status: 404 });
  }

  /** An application has a copy of the page that nobody has put data into. */
  private async readPage(name: string): Promise<string> {
    if (!this.values.environment?.isStaticPage) {
      return String(await this.read(name)).replace("</body>", `${analyticsScript}</body>`);
    }
    const { index_page: address } = JSON.parse(String(await this.read("manifest.json")));
    return String(await this.read(basename(address)));
  }

  private async answerPage(
    name: string,
    { host = "", "user-agent": device = "" }: PlayedRequest["headers"],
    query: URLSearchParams,
  ): Promise<PlayedReply> {
    const isTouch = query.has("touch") ? query.get("touch") === "1" : /Mobi/.test(device);
    const html = fillCalendar(await this.readPage(name), {
      host,
      language: query.get("lang") ?? undefined,
      ...this.values,
      ...this.getBootData(host, query),
      session: { ...this.makeSession(), ...this.values.session },
      environment: { isTouch, isCorp: query.get("corp") === "1", ...this.values.environment },
    });
    const ancestors = ["'self'", ...calendarPolicy.frameAncestors].join(" ");
    return {
      status: 200,
      headers: {
        "content-type": "text/html; charset=utf-8",
        // Browsers take this directive from a header only. Anybody may embed the shared calendars.
        ...(name === "embed.html"
          ? {}
          : {
              "content-security-policy": `frame-ancestors ${ancestors}`.replace(
                "{{ZELMAR_DOMAIN}}",
                "example.com",
              ),
            }),
      },
      body: html,
    };
  }
}

/** By address, login or number. */
async function readPortrait(key: string): Promise<string | Buffer> {
  const { uid, login } = sampleUser;
  const { picture, name = key } = findPerson(key === uid ? login : key) ?? {};
  return picture ? readFile(join(root, "host", picture)) : drawPortrait(name);
}

/** A link names them, or has the secret of one. */
function getSharedLayers(layers: readonly KeptLayer[], query: URLSearchParams): KeptLayer[] {
  const token = query.get("private_token");
  const ids = query.get("layer_ids")?.split(",");
  return layers.filter((layer) =>
    token ? layer.token === token : (ids?.includes(String(layer.id)) ?? layer.isOwner),
  );
}

const getOrigin = (host: string) => `${host.startsWith("localhost") ? "http" : "https"}://${host}`;

const toReply = (model: object): PlayedReply => ({
  status: 200,
  headers: { "content-type": "application/json" },
  body: { models: [model], reqid: "sample", version: "1" },
});
