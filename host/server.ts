import { existsSync } from "node:fs";
import { readFile } from "node:fs/promises";
import type { Server } from "node:http";
import type { AddressInfo } from "node:net";
import { extname, join } from "node:path";
import { WebSocketServer } from "ws";
import { buildCalendar } from "../build/buildCalendar.ts";
import { buildMail } from "../build/buildPages.ts";
import { type Bundle, bundle } from "../build/bundle.ts";
import { FONT } from "../build/pages.ts";
import { root } from "../build/root.ts";
import { calendar, calendarServices, clickCounter } from "../settings.ts";
import { buildWhenChanged } from "./buildWhenChanged.ts";
import { CalendarSite } from "./calendar/CalendarSite.ts";
import { INTRANET } from "./calendar/Intranet.ts";
import { mailbox } from "./mailbox/mailbox.ts";
import { serve } from "./serve.ts";
import { toFile } from "./toFile.ts";

/** Programs of the host itself; they are no part of what the suite delivers. */
const tools: Record<string, { title: string; getProgram(): Promise<Bundle> }> = {
  "/": {
    title: "Mail web views",
    getProgram: buildWhenChanged(() => bundle("host/ui/main.tsx")),
  },
  "/kit/": {
    title: "Component kit",
    getProgram: buildWhenChanged(() => bundle("host/kit/main.tsx")),
  },
};

/** The rest of the addresses belongs to the calendar, which asks for its data at its own host. */
const FILES = /^\/(mail|mailbox|pandrel|calendar)\//;

export interface Hosts {
  /** The native application with its mail pages. */
  mail: Server;
  /** The calendar's own site, which has its addresses for itself. */
  calendar: Server;
}

/** Whoever changed a source sees it after a reload. */
export function createHosts(pagesFolder: string): Hosts {
  const calendarFolder = join(pagesFolder, "calendar");
  // Written over the last ones: open pages load their parts later.
  const getMail = buildWhenChanged(() => buildMail(pagesFolder));
  const getCalendar = buildWhenChanged(() => buildCalendar(calendarFolder));
  const getPages = () => Promise.all([getMail(), getCalendar()]);
  const site = new CalendarSite(async (name) => {
    const file = join(calendarFolder, name);
    // Pages that are open since the last start ask for their parts before anything is built.
    if (/\.(html|json)$/.test(name) || !existsSync(file)) {
      await getCalendar();
    }
    return readLocally(file);
  });

  const calendarServer = serve((request) => site.answer(request));
  const lines = new WebSocketServer({ noServer: true });
  calendarServer.on("upgrade", (request, socket, head) => {
    lines.handleUpgrade(request, socket, head, (line) => {
      line.on("close", site.server.push.connect(request.url ?? "/", line));
    });
  });

  return {
    mail: serve(async (request) => {
      const { pathname: path } = new URL(request.path, "http://host");
      const tool = tools[path];
      if (tool) {
        const [program] = await Promise.all([tool.getProgram(), getPages()]);
        return toFile(".html", toDocument(tool.title, program));
      }
      if (path === "/mailbox.json") {
        return toFile(".json", JSON.stringify(mailbox));
      }
      if (path === "/calendar/") {
        return { status: 302, headers: { location: getAddress(calendarServer) } };
      }
      if (!FILES.test(path)) {
        return site.answer(request);
      }
      const folder = path.startsWith("/mailbox/pictures/") ? join(root, "host") : pagesFolder;
      const file = join(folder, path);
      if (!existsSync(file)) {
        await getPages();
      }
      return toFile(extname(path), await readFile(file));
    }),

    calendar: calendarServer,
  };
}

export const getAddress = (server: Server) =>
  `http://localhost:${(server.address() as AddressInfo).port}/`;

/** A built file that asks this host for all that the real ones would bring. */
async function readLocally(file: string): Promise<Buffer> {
  const bytes = await readFile(file);
  return /\.(js|css|html)$/.test(file)
    ? Buffer.from(
        String(bytes)
          .replaceAll(calendar.staticHost, "")
          .replaceAll(clickCounter, "/monitoring/click")
          .replaceAll(calendarServices.forms, INTRANET)
          .replaceAll(calendarServices.avatars, INTRANET),
      )
    : bytes;
}

function toDocument(title: string, { script, style }: Bundle): string {
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<link rel="icon" href="data:,">
<title>${title}</title>
<style>
body { margin: 0; }
@font-face { font-family: "Page Font"; src: url("/mail/thread/${FONT}"); font-weight: 400 700; }
${style}
</style>
<div id="app"></div>
<script>${script.replaceAll("</script", "<\\/script")}</script>
`;
}
