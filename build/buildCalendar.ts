import { createHash } from "node:crypto";
import { copyFile, mkdir, readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { build, type Rolldown } from "vite";
import { pageTexts } from "../calendar/core/page/texts.ts";
import { calendar } from "../settings.ts";
import { bundle, common, OLD_STYLES } from "./bundle.ts";
import { policy } from "./calendarPolicy.ts";
import { type BuiltFile, getNeededScripts } from "./getNeededScripts.ts";
import { groupFirstModules } from "./groupFirstModules.ts";
import { root } from "./root.ts";
import { styleNames } from "./styleNames.ts";

const VERSION = "2.44.2";
/** The first ones to load a part of a program when it is needed. */
const OLD_WEB_VIEWS = ["chrome63", "safari11.1"];

const { staticHost, staticFolder, server, browserDownload } = calendar;
const staticUrl = staticHost + staticFolder;

/** Scripts in the template itself: they run before any file has loaded. */
const inlineScripts = {
  readBlocks: "calendar/core/page/readBlocks.ts",
  earlyErrors: "calendar/core/page/earlyErrors.ts",
  calendarPage: "calendar/core/monitoring/calendarPage.ts",
  startMonitoring: "calendar/core/page/startMonitoring.ts",
  applicationInterface: "calendar/core/page/applicationInterface.ts",
  splashScreen: "calendar/core/page/splashScreen.ts",
};

interface Program {
  source: string;
  hasSplash: boolean;
}

/** They share whatever more than one of them needs. */
const programs = {
  index: { source: "calendar/entries/index/entry.tsx", hasSplash: true },
  embed: { source: "calendar/entries/embed/entry.ts", hasSplash: true },
  todo: { source: "calendar/entries/todo/entry.ts", hasSplash: false },
} satisfies Record<string, Program>;

/** In the static page of the mobile applications nobody fills them: it fetches its data itself. */
const NO_DATA = { dynamicConfig: "{}", preloadedState: "{}" };
const SERVER_DATA = { dynamicConfig: "{{DYNAMIC_CONFIG}}", preloadedState: "{{PRELOADED_STATE}}" };

/** Of all that the programs are made of. */
const LICENSES = "LICENSE.md";

const logos = ["logo-en.svg", "logo-ru.svg"];

/** The texts for pages without modules, in `window.i18n`. The calendar's own programs don't load them. */
const textScripts = {
  "i18n.en.js": "calendar/texts/en/script.ts",
  "i18n.ru.js": "calendar/texts/ru/script.ts",
};

/** One template and three programs: the static page, and those that the calendar server fills. */
export async function buildCalendar(target: string): Promise<void> {
  const [files, template, splash, { style }, inlined, texts] = await Promise.all([
    buildPrograms(),
    readText("calendar/core/page/page.html"),
    readText("calendar/core/page/splash.html"),
    bundle("calendar/core/page/splash.css"),
    bundleScripts(inlineScripts),
    bundleScripts(textScripts),
  ]);

  const fillTemplate = (name: keyof typeof programs, data: typeof NO_DATA) => {
    const values: Record<string, string> = {
      ...inlined,
      ...toAddresses(files, name),
      ...data,
      ...(programs[name].hasSplash
        ? {
            splash,
            splashStyle: `<style nonce="{{NONCE}}">${style}.splashScreen{visibility:{{SPLASH_SCREEN_VISIBILITY}}}</style>`,
          }
        : {}),
      policy,
      staticHost,
      staticUrl,
      browserDownload,
      version: VERSION,
    };
    const fill = (text: string) =>
      text.replace(/\[\[(\w+)\]\]/g, (_, placeholder) => values[placeholder] ?? "");
    // What is put in may name values, too.
    return fill(fill(template));
  };

  const staticPage = fillTemplate("index", NO_DATA);
  const indexPage = `index.${toHash(staticPage)}.html`;
  const pages = {
    [indexPage]: staticPage,
    "server.html": fillTemplate("index", SERVER_DATA),
    "embed.html": fillTemplate("embed", SERVER_DATA),
    "todo.html": fillTemplate("todo", SERVER_DATA),
  };
  const loaded = files.map(({ fileName }) => fileName).filter((name) => name !== LICENSES);
  const cached = [...loaded, ...logos, indexPage];
  await mkdir(target, { recursive: true });
  await Promise.all([
    ...files.map((file) =>
      writeFile(join(target, file.fileName), file.type === "chunk" ? file.code : file.source),
    ),
    writeFile(
      join(target, "manifest.json"),
      JSON.stringify(toManifest(cached, indexPage), null, 2),
    ),
    ...Object.entries({ ...pages, ...texts }).map(([name, text]) =>
      writeFile(join(target, name), text),
    ),
    copyFile(join(root, "build/font/LICENSE.txt"), join(target, "LICENSE.font.txt")),
    ...logos.map((name) => copyFile(join(root, "calendar/core/page", name), join(target, name))),
  ]);
}

/** Each by itself, and fit to stand in a page. */
async function bundleScripts(sources: Record<string, string>): Promise<Record<string, string>> {
  const scripts = Object.entries(sources).map(async ([name, source]) => {
    const { script } = await bundle(source);
    return [name, script.replace(/<\/script/gi, "<\\/script")];
  });
  return Object.fromEntries(await Promise.all(scripts));
}

const readText = (file: string) => readFile(join(root, file), "utf8");

const toHash = (text: string) => createHash("sha256").update(text).digest("hex").slice(0, 8);

/**
 * Twice: the first time tells what the first screens share. Left alone, the bundler makes a file of
 * each set of screens that share something, and the first week waits for dozens.
 */
async function buildPrograms(): Promise<BuiltFile[]> {
  return bundlePrograms(groupFirstModules(await bundlePrograms()));
}

async function bundlePrograms(groups: Rolldown.CodeSplittingGroup[] = []): Promise<BuiltFile[]> {
  const built = await build({
    ...common,
    base: staticUrl,
    css: styleNames,
    build: {
      write: false,
      target: OLD_WEB_VIEWS,
      cssTarget: OLD_STYLES,
      modulePreload: { polyfill: false },
      license: { fileName: LICENSES },
      rolldownOptions: {
        checks: { bundlerTimings: false },
        // The oldest ones can't parse `import.meta`. All addresses are whole: any base will do.
        transform: {
          define: { "import.meta.resolve": "undefined", "import.meta.url": "location.href" },
        },
        // Who needs one control doesn't load them all.
        treeshake: {
          moduleSideEffects: [{ test: /kit\/wrappers\/index\.ts$/, sideEffects: false }],
        },
        input: Object.fromEntries(
          Object.entries(programs).map(([name, { source }]) => [name, join(root, source)]),
        ),
        output: {
          entryFileNames: "[name].[hash].js",
          chunkFileNames: "[name].[hash].js",
          assetFileNames: "[name].[hash][extname]",
          codeSplitting: { groups },
        },
      },
    },
  });
  return ([built].flat() as Rolldown.RolldownOutput[]).flatMap(({ output }) => output);
}

/** The program's own file, and the tags for all that it needs at once. */
function toAddresses(
  files: BuiltFile[],
  name: keyof typeof programs,
): { entry: string; links: string } {
  const needed = getNeededScripts(files, programs[name].source);
  const styles = new Set(needed.flatMap((chunk) => [...(chunk.viteMetadata?.importedCss ?? [])]));
  const toLink = (relation: string) => (fileName: string) =>
    `<link rel="${relation}" crossorigin href="${staticUrl}${fileName}">`;
  return {
    entry: `${staticUrl}${needed.at(-1)?.fileName}`,
    links: [
      ...[...styles].map(toLink("stylesheet")),
      // The program's own file, too: the parser comes to it only after the styles have loaded.
      ...needed.map(({ fileName }) => toLink("modulepreload")(fileName)),
    ].join("\n"),
  };
}

const toManifest = (files: string[], indexPage: string) => ({
  static_host: staticHost,
  static_url: staticUrl,
  lang: "{{LOCALE}}",
  index_page: staticUrl + indexPage,
  dynamic_host: server,
  i18n: pageTexts,
  zelmar: {
    app_version: VERSION,
    prefetch: [{ name: "manifest", url: `${server}/manifest`, period_minutes: 720 }],
    cache: { resources: files.map((name) => staticUrl + name) },
  },
});
