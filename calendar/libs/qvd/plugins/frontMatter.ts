/*
 * Reads a YAML record at the very top of a text into the environment and moves the parser past its
 * closing dashes, so none of it is rendered.
 */
import { load } from "js-yaml";
import type { MarkdownIt } from "markdown-it";

const EDGE = /^---\s*$/;

/** Takes a record between two lines of dashes off the top of the text. */
export function qvdFrontMatter(parser: MarkdownIt): void {
  parser.block.ruler.before("code", "front_matter", (state, start, end, isSilent) => {
    const getLine = (line: number) => state.src.slice(state.bMarks[line], state.eMarks[line]);
    if (start !== 0 || state.level !== 0 || !EDGE.test(getLine(0))) {
      return false;
    }
    let last = 1;
    while (last < end && !EDGE.test(getLine(last))) {
      last += 1;
    }
    // Without a closing line, the dashes are left to the other rules.
    if (last >= end) {
      return false;
    }
    if (!isSilent) {
      const text = state.src.slice(state.bMarks[1], state.bMarks[last]);
      const meta = text.trim() ? load(text) : undefined;
      // A list or a lone value counts as no record and gives an empty object.
      state.env.meta = meta instanceof Object && !Array.isArray(meta) ? meta : {};
      state.line = last + 1;
    }
    return true;
  });
}
