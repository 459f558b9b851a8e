import { copyFile, mkdir, readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { clickCounter, curtain } from "../settings.ts";
import { bundle } from "./bundle.ts";
import { root } from "./root.ts";

const VERSION = "1.1.18";
const LIBRARY = "sidebar.js";
const scripts = { [LIBRARY]: "pandrel/sidebar/entry.ts", "curtain.js": "pandrel/entry.tsx" };

const { staticHost, staticFolder, server, downloadHost, pushHost, platform } = curtain;
const staticUrl = staticHost + staticFolder;

/** What the template names as [[name]], beside the inline scripts. */
const addresses = {
  staticHost,
  staticUrl,
  downloadHost,
  pushHost,
  platform,
  clickCounter,
  counterHost: new URL(clickCounter).origin,
};

/** The page font, cut by alphabets: most readers need one file of the four. */
const fonts = ["latin.woff2", "latinExtended.woff2", "cyrillic.woff2", "greek.woff2"];

/** Small scripts in the template itself, so that errors are counted before any file has loaded. */
const inlineScripts = ["interface", "errorCounter", "externalErrors", "delivery"];

/** What the sidebar's script brings to the page's own one, by the names of the modules. */
const provided = {
  react: "sidebar.react",
  "react-dom": "sidebar.reactDom",
  "react-dom/client": "sidebar.reactDomClient",
  "react/jsx-runtime": "sidebar.jsxRuntime",
  "sidebar/library.ts": "sidebar.library",
};

/** The native application fetches the curtain file by file, from the addresses in its manifest. */
export async function buildCurtain(target: string): Promise<void> {
  const [template, preactLicense, fontLicense, ...programs] = await Promise.all([
    readText("pandrel/page.html"),
    readText("node_modules/preact/LICENSE"),
    readText("build/font/LICENSE.txt"),
    ...Object.entries(scripts).map(async ([name, source]) => {
      const { script, style } = await bundle(source, name === LIBRARY ? {} : provided);
      return { [name]: script, [name.replace(".js", ".css")]: style };
    }),
  ]);
  const inlined = await Promise.all(
    inlineScripts.map(async (name) => {
      const { script } = await bundle(`pandrel/monitoring/${name}.ts`);
      return { [name]: script.replace(/<\/script/gi, "<\\/script") };
    }),
  );
  const values: Record<string, string> = Object.assign({}, ...inlined, addresses);
  const cached: Record<string, string> = Object.assign({}, ...programs, {
    "index.html": template.replace(/\[\[(\w+)\]\]/g, (_, name) => values[name] ?? ""),
    [`${LIBRARY}.LICENSE.txt`]: `${preactLicense}\n${fontLicense}`,
  });
  const manifest = toManifest([...Object.keys(cached), ...fonts]);

  await mkdir(target, { recursive: true });
  await Promise.all([
    writeFile(join(target, "manifest.json"), JSON.stringify(manifest, null, 2)),
    ...Object.entries(cached).map(([name, text]) => writeFile(join(target, name), text)),
    ...fonts.map((name) => copyFile(join(root, "build/font", name), join(target, name))),
  ]);
}

const readText = (file: string) => readFile(join(root, file), "utf8");

const toManifest = (files: string[]) => ({
  dynamic_host: server,
  static_host: staticHost,
  static_url: staticUrl,
  version: VERSION,
  lang: "{{LOCALE}}",
  zelmar: {
    app_version: VERSION,
    prefetch: [{ name: "manifest", url: `${server}/mobile-manifest`, period_minutes: 120 }],
    cache: { resources: files.map((name) => staticUrl + name) },
  },
  index_page: `${staticUrl}index.html`,
});
