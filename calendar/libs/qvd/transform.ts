import MarkdownIt, { type Env, type MarkdownIt as Parser, type Token } from "markdown-it";
import { getHeadings, type HeadingItem, splitTitle } from "./headings.ts";
import { makeHighlighter, type SyntaxHighlighter } from "./highlight.ts";
import type { Variables } from "./liquid/evaluate.ts";
import { liquid } from "./liquid/liquid.ts";
import { inDocument, type LogStore, log } from "./log.ts";
import { qvdAnchors } from "./plugins/anchors.ts";
import { installAttributes } from "./plugins/attributes.ts";
import { qvdCode } from "./plugins/code.ts";
import { qvdCut } from "./plugins/cut.ts";
import { qvdFrontMatter } from "./plugins/frontMatter.ts";
import { qvdNotes } from "./plugins/notes.ts";
import type { PluginOptions } from "./plugins/options.ts";
import { qvdTable } from "./plugins/table.ts";
import { qvdTabs } from "./plugins/tabs.ts";
import { qvdVideo } from "./plugins/video.ts";

export type Plugin = (parser: Parser, options: PluginOptions) => void;

export interface TransformOptions extends Partial<Omit<PluginOptions, "log">> {
  vars?: Variables;
  /** Returns the text of a leading heading of level 1, and leaves it in the text. */
  needTitle?: boolean;
  /** Without it markup in the text is shown as it is written. */
  allowHTML?: boolean;
  linkify?: boolean;
  breaks?: boolean;
  conditionsInCode?: boolean;
  /** The text has been through the preprocessor already. */
  isLiquided?: boolean;
  /** Around attributes. */
  leftDelimiter?: string;
  rightDelimiter?: string;
  plugins?: readonly Plugin[];
  /** Definitions by the names that texts give to the languages of their code. */
  highlightLangs?: Readonly<Record<string, unknown>>;
  highlighter?: SyntaxHighlighter;
}

export interface TransformResult {
  result: {
    html: string;
    title?: string;
    headings: HeadingItem[];
    meta: Readonly<Record<string, unknown>>;
    /** Where a plugin has collected some. */
    assets?: unknown;
  };
  logs: LogStore;
}

const defaultPlugins: readonly Plugin[] = [
  qvdFrontMatter,
  qvdCut,
  qvdNotes,
  qvdAnchors,
  qvdTabs,
  qvdCode,
  qvdVideo,
  qvdTable,
];

/** Turns a text of the markdown dialect into markup. */
export function qvdTransform(text = "", options: TransformOptions = {}): TransformResult {
  const {
    allowHTML = false,
    linkify = false,
    breaks = true,
    conditionsInCode = false,
    isLiquided = false,
    needTitle = false,
    leftDelimiter = "{",
    rightDelimiter = "}",
    plugins = defaultPlugins,
    highlightLangs = {},
    highlighter,
    vars = {},
    ...others
  } = options;
  const { path, disableLiquid, extractTitle } = others;
  const source =
    disableLiquid || isLiquided ? text : liquid(text, vars, path, { conditionsInCode });

  try {
    const highlight = makeHighlighter(highlightLangs, highlighter);
    const parser = new MarkdownIt({ html: allowHTML, linkify, breaks, highlight });
    installAttributes(parser, { leftDelimiter, rightDelimiter });
    for (const install of plugins) {
      install(parser, { ...others, vars, log });
    }
    const env: { meta?: Readonly<Record<string, unknown>>; assets?: unknown } = {};
    let tokens = parser.parse(source, env);
    let title: string | undefined;
    if (extractTitle) {
      const parted = splitTitle(tokens);
      tokens = parted.tokens;
      title = readTitle(parser, parted, env);
    }
    if (needTitle) {
      ({ title } = splitTitle(tokens));
    }
    const { meta = {}, assets } = env;
    return {
      result: {
        html: parser.renderer.render(tokens, parser.options, env),
        headings: getHeadings(tokens),
        meta,
        ...(title === undefined ? {} : { title }),
        ...(assets === undefined ? {} : { assets }),
      },
      logs: log.get(),
    };
  } catch (error) {
    log.error(`Error occurred${inDocument(path)}`);
    throw error;
  }
}

/** A title with emphasis or links in it is markup. */
const readTitle = (
  { renderer, options }: Parser,
  { titleTokens, title }: { titleTokens: Token[]; title: string },
  env: Env,
) => (titleTokens.length > 1 ? renderer.renderInline(titleTokens, options, env) : title);
