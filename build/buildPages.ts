import { chmod, copyFile, mkdir, mkdtemp, readFile, rename, rm, writeFile } from "node:fs/promises";
import { dirname, join, resolve } from "node:path";
import { buildCalendar } from "./buildCalendar.ts";
import { buildCurtain } from "./buildCurtain.ts";
import { type Bundle, bundle } from "./bundle.ts";
import { FONT, type Page, pages } from "./pages.ts";
import { root } from "./root.ts";

/** New web views compile the whole script while it loads, not function by function at the first mail. */
const COMPILE_HINT = "//# allFunctionsCalledOnLoad\n";

/** Builds every page. The folder is replaced only when all that belongs into it is built. */
export async function buildPages(folder = join(root, "dist")): Promise<void> {
  await mkdir(dirname(folder), { recursive: true });
  const fresh = await mkdtemp(`${resolve(folder)}.new-`);
  try {
    // A web server with a user of its own reads it, too.
    await chmod(fresh, 0o755);
    await Promise.all([buildMail(fresh), buildCalendar(join(fresh, "calendar"))]);
    await replace(folder, fresh);
  } catch (error) {
    await rm(fresh, { recursive: true, force: true });
    throw error;
  }
}

/** The mail pages and the curtain. */
export async function buildMail(target: string): Promise<void> {
  await Promise.all([
    ...pages.map((page) => buildPage(page, join(target, page.folder))),
    buildCurtain(join(target, "pandrel")),
  ]);
}

async function replace(folder: string, fresh: string): Promise<void> {
  await rm(folder, { recursive: true, force: true });
  try {
    await rename(fresh, folder);
  } catch (error) {
    // Another build was faster and has put its own folder there.
    if (error instanceof Error && "code" in error && error.code === "ENOTEMPTY") {
      await replace(folder, fresh);
    } else {
      throw error;
    }
  }
}

async function buildPage(page: Page, folder: string): Promise<void> {
  await mkdir(folder, { recursive: true });
  const write = (name: string, text: string) => writeFile(join(folder, name), text);

  const [scripts, styles, template] = await Promise.all([
    bundleAll(page.scripts),
    bundleAll(page.styles ?? {}),
    readFile(join(root, page.folder, "page.html"), "utf8"),
  ]);
  const assets = { phone: page.assets("phone"), tablet: page.assets("tablet") };
  await Promise.all([
    write("index.html", template),
    write("assets.json", JSON.stringify(assets, null, 2)),
    write("common.css", scripts.map(([, { style }]) => style).join("")),
    ...scripts.map(([name, { script }]) => write(name, COMPILE_HINT + script)),
    ...styles.map(([name, { style }]) => write(name, style)),
    copyFile(join(root, "build/font", FONT), join(folder, FONT)),
  ]);
}

function bundleAll(sources: Record<string, string>): Promise<[string, Bundle][]> {
  return Promise.all(
    Object.entries(sources).map(
      async ([name, source]): Promise<[string, Bundle]> => [name, await bundle(source)],
    ),
  );
}
