import { join } from "node:path";
import { build, type InlineConfig, type Rolldown } from "vite";
import { frameworkAlias } from "./frameworkAlias.ts";
import { root } from "./root.ts";

/** The last Safari 11: its first releases lack object spreads, whose stand-in is slow and long. */
const OLD_WEB_VIEWS = ["chrome61", "safari11.1"];
/** The first to know the sides of a text: for older ones these would hang on the page's language. */
export const OLD_STYLES = ["chrome69", "safari12.1"];

// A shell or a test runner may have set another one: the bundler would build pages for development.
process.env.NODE_ENV = "production";

/** What every program of the suite is built with. */
export const common: InlineConfig = {
  configFile: false,
  logLevel: "warn",
  publicDir: false,
  resolve: { alias: frameworkAlias },
  define: { globalThis: "window" },
};

export interface Bundle {
  script: string;
  style: string;
}

/**
 * One source with all it imports, as one classic script and one stylesheet. `provided` are modules
 * that another script of the page brings: the end of each one's name, and the global it stands for.
 */
export async function bundle(
  source: string,
  provided: Record<string, string> = {},
): Promise<Bundle> {
  const isStylesheet = source.endsWith(".css");
  const toGlobal = (module: string) =>
    Object.entries(provided).find(([name]) => `/${module}`.endsWith(`/${name}`))?.[1];
  const built = await build({
    ...common,
    build: {
      write: false,
      target: OLD_WEB_VIEWS,
      cssTarget: OLD_STYLES,
      cssCodeSplit: isStylesheet,
      modulePreload: false,
      assetsInlineLimit: Number.MAX_SAFE_INTEGER,
      rolldownOptions: {
        checks: { bundlerTimings: false },
        input: join(root, source),
        external: (module) => toGlobal(module) !== undefined,
        // A classic script has no address of its own. Parts that load on demand are inside of it.
        transform: { define: { "import.meta": "{}" } },
        output: {
          format: isStylesheet ? "es" : "iife",
          globals: (module) => toGlobal(module) ?? module,
        },
      },
    },
  });
  const files = ([built].flat() as Rolldown.RolldownOutput[]).flatMap(({ output }) => output);
  return {
    script: files.map((file) => (file.type === "chunk" ? file.code : "")).join(""),
    style: files
      .map((file) => (file.type === "asset" && file.fileName.endsWith(".css") ? file.source : ""))
      .join(""),
  };
}
