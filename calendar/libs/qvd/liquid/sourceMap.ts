/*
 * Runs the template step while tracking where each input line ends up. The map starts with each
 * line at its own number and is edited in place: for a replaced block, the line map finds the
 * block's lines from its offsets in the text, then moves or removes entries. Later edits build on
 * the numbers that earlier ones left, so they must come in the order of the replacements. At the
 * end the map is turned round, to lead from output lines to input lines.
 */
import type { Variables } from "./evaluate.ts";
import type { LineMap } from "./LineMap.ts";
import { type LiquidSettings, liquid } from "./liquid.ts";
import type { Block } from "./tags.ts";

/** Where each line of the input stands in the output. */
type SourceMap = Record<number, number | "-">;

export const getLineNumber = (text: string, index: number): number =>
  text.slice(0, index).split("\n").length;

/** The other way round, without the removed lines. */
export function prepareSourceMap(sourceMap: SourceMap): Record<number, number> {
  const inverted: Record<number, number> = {};
  // Integer keys come in ascending order, so where two input lines claim one output line, the
  // later input line wins.
  for (const [input, output] of Object.entries(sourceMap)) {
    if (output !== "-") {
      inverted[output] = Number(input);
    }
  }
  return inverted;
}

interface Lines {
  start: number;
  end: number;
}

/** Edits the map for one block. Lines bear the numbers that they had before the edit. */
export function createSourceMapApi({
  firstLineNumber,
  lastLineNumber,
  sourceMap,
}: {
  firstLineNumber: number;
  lastLineNumber: number;
  sourceMap: SourceMap;
}) {
  const isInlineTag = firstLineNumber === lastLineNumber;
  // Taken once, before any write. Read anew after each write, a body line just moved to the
  // opening tag's number would be removed together with the tag.
  const inputs = prepareSourceMap(sourceMap);
  const write = (line: number, value: number | "-") => {
    const input = inputs[line];
    // A line that a loop has repeated may have no input line in the map; edits to it are dropped.
    if (input !== undefined) {
      sourceMap[input] = value;
    }
  };
  const forEachLine = ({ start, end }: Lines, edit: (line: number) => void) => {
    for (let line = start; line <= end; line++) {
      edit(line);
    }
  };

  return {
    isInlineTag,
    getSourceMapValue(line: number): number | "-" | undefined {
      const input = inputs[line];
      return input === undefined ? undefined : sourceMap[input];
    },
    moveLines({
      offset,
      withReplace = false,
      ...lines
    }: Lines & { offset: number; withReplace?: boolean }): void {
      if (isInlineTag) {
        return;
      }
      if (withReplace) {
        forEachLine(lines, (line) => write(line + offset, "-"));
      }
      forEachLine(lines, (line) => write(line, line + offset));
    },
    removeLines(lines: Lines): void {
      forEachLine(lines, (line) => write(line, "-"));
    },
    removeLine: (line: number): void => write(line, "-"),
  };
}

function createLineMap(sourceMap: SourceMap): LineMap {
  const edit = (text: string, { start, end }: Block) => {
    const first = getLineNumber(text, start);
    const last = getLineNumber(text, end);
    const api = createSourceMapApi({ firstLineNumber: first, lastLineNumber: last, sourceMap });
    return { first, last, end: getLineNumber(text, text.length), ...api };
  };
  return {
    replaceLoop(text, { body, ...loop }, produced) {
      const { first, last, end, ...lines } = edit(text, loop);
      const bodyFirst = getLineNumber(text, body.start + 1);
      const bodyLast = getLineNumber(text, body.end + 1);
      const shift = produced.split("\n").length - 1 - (last - first + 1);
      if (!lines.isInlineTag) {
        const moved = { start: bodyFirst, end: bodyLast - 1 };
        lines.moveLines({ ...moved, offset: first - bodyFirst, withReplace: true });
        lines.removeLine(first);
        lines.removeLine(last);
        lines.moveLines({ start: last + 1, end, offset: shift });
      }
    },
    replaceCondition(text, condition, chosen) {
      const { first, last, end, ...lines } = edit(text, condition);
      if (lines.isInlineTag) {
        return;
      }
      if (!chosen) {
        lines.removeLines({ start: first, end: last });
        lines.moveLines({ start: last + 1, end, offset: first - last - 1 });
        return;
      }
      const chosenFirst = getLineNumber(text, chosen.start + 1);
      const chosenLast = getLineNumber(text, chosen.end + 1);
      const moved = { start: chosenFirst, end: chosenLast - 1 };
      lines.moveLines({ ...moved, offset: first - chosenFirst, withReplace: true });
      lines.removeLines({ start: first, end: chosenFirst - 1 });
      lines.removeLines({ start: chosenLast, end: last });
      const lastShown = lines.getSourceMapValue(chosenLast - 1);
      const offset = (typeof lastShown === "number" ? lastShown : first - 1) - last;
      lines.moveLines({ start: last + 1, end, offset });
    },
  };
}

/** The preprocessed text, and for each of its lines the line of the input that it came from. */
export function liquidWithSourceMap(
  input: string,
  vars?: Variables,
  path?: string,
  settings?: LiquidSettings,
): { output: string; sourceMap: Record<number, number> } {
  const sourceMap: SourceMap = {};
  for (let line = getLineNumber(input, input.length); line > 0; line--) {
    sourceMap[line] = line;
  }
  const output = liquid(input, vars, path, settings, createLineMap(sourceMap));
  return { output, sourceMap: prepareSourceMap(sourceMap) };
}
