import type { Variables } from "../liquid/evaluate.ts";
import type { log } from "../log.ts";

/** What every plugin is told. */
export interface PluginOptions {
  vars: Variables;
  path?: string | undefined;
  extractTitle?: boolean | undefined;
  disableLiquid?: boolean | undefined;
  log: typeof log;
  /** Of the titles of notes. */
  lang?: string;
  supportGithubAnchors?: boolean;
}
