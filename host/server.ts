import { readFile } from "node:fs/promises";
import { createServer, type Server } from "node:http";
import { extname, join } from "node:path";
import { buildPages } from "../build/buildPages.ts";
import { type Bundle, bundle } from "../build/bundle.ts";
import { FONT } from "../build/pages.ts";
import { root } from "../build/root.ts";
import { mailbox } from "./mailbox/mailbox.ts";

const TYPES: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json",
  ".svg": "image/svg+xml",
  ".woff2": "font/woff2",
};

/** Programs of the host itself; they are no part of what the suite delivers. */
const tools: Record<string, { title: string; source: string }> = {
  "/": { title: "Mail web views", source: "host/ui/main.tsx" },
  "/kit/": { title: "Component kit", source: "host/kit/main.tsx" },
};

export function createHost(pagesFolder = join(root, "dist")): Server {
  async function answer(path: string): Promise<{ type: string; body: string | Buffer }> {
    const tool = tools[path];
    if (tool) {
      // Whoever changed a source sees it after a reload.
      const [program] = await Promise.all([bundle(tool.source), buildPages(pagesFolder)]);
      return { type: ".html", body: toDocument(tool.title, program) };
    }
    if (path === "/mailbox.json") {
      return { type: ".json", body: JSON.stringify(mailbox) };
    }
    const folder = path.startsWith("/mailbox/pictures/") ? join(root, "host") : pagesFolder;
    return { type: extname(path), body: await readFile(join(folder, path)) };
  }

  return createServer(async (request, response) => {
    try {
      const { type, body } = await answer(new URL(request.url ?? "/", "http://host").pathname);
      response.writeHead(200, { "content-type": TYPES[type] ?? "text/plain" }).end(body);
    } catch (error) {
      const isMissing = error instanceof Error && "code" in error && error.code === "ENOENT";
      response
        .writeHead(isMissing ? 404 : 500, { "content-type": "text/plain" })
        .end(String(error));
    }
  });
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
