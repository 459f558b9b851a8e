/*
 * Adds a block rule that draws the text between "#|" and "|#" as a table. The scanner first finds
 * the pieces, then tokens are pushed from the table inwards, and each cell is handed back to the
 * block parser on the same state. That is why a cell can hold lists, code or a further table, and
 * why the state has to be put back after each cell.
 */
import type { MarkdownIt, StateBlock } from "markdown-it";
import { type Cell, scanTable } from "./scanTable.ts";

/** Tables whose cells hold anything: paragraphs, lists, code, other tables. */
export function qvdTable(parser: MarkdownIt): void {
  parser.block.ruler.before("code", "qvd_table", (state, start, end, isSilent) => {
    const at = (state.bMarks[start] ?? 0) + (state.tShift[start] ?? 0);
    if (!state.src.startsWith("#|", at) || at + 2 > (state.eMarks[end - 1] ?? 0)) {
      return false;
    }
    // In silent mode markdown-it only asks whether the rule applies, so nothing may be pushed.
    if (isSilent) {
      return true;
    }
    const table = scanTable(state, start, end);
    if (!table) {
      // The text stays text; this tells that a table was meant.
      state.push("qvd_table_open", "table", 1).attrSet("QVD004", "true");
      state.push("qvd_table_close", "table", -1);
      return false;
    }
    const { rows, lastLine } = table;
    // The widest row sets the width; the 0 covers a table without rows.
    const columns = Math.max(0, ...rows.map(({ cells }) => cells.length));
    wrap(state, "qvd_table", "table", [start, lastLine + 1], () => {
      wrap(state, "qvd_tbody", "tbody", [start + 1, lastLine], () => {
        for (const { cells, firstLine, lastLine: rowEnd } of rows) {
          wrap(state, "qvd_tr", "tr", [firstLine, rowEnd], () => {
            for (const cell of cells) {
              const lines: [number, number] = [cell.firstLine, cell.lastLine];
              wrap(state, "qvd_td", "td", lines, () => parseCell(state, cell));
            }
            // Short rows are filled up with empty cells: beside a row of two, a row of one gets
            // one more.
            for (let missing = columns - cells.length; missing > 0; missing--) {
              wrap(state, "qvd_td", "td", [rowEnd, rowEnd], () => {});
            }
          });
        }
      });
    });
    state.line = lastLine + 1;
    return true;
  });
}

function wrap(
  state: StateBlock,
  type: string,
  tag: string,
  lines: [number, number],
  fill: () => void,
): void {
  state.push(`${type}_open`, tag, 1).map = lines;
  fill();
  state.push(`${type}_close`, tag, -1);
}

/** Several cells share a line: each sees only its own piece of it. */
function parseCell(state: StateBlock, { start, end, firstLine, lastLine }: Cell): void {
  // Kept for the end, since the next cell may begin on this very line and needs its true marks.
  const { bMarks, eMarks, tShift, sCount, lineMax, line, blkIndent, parentType } = state;
  const first = [bMarks, tShift, sCount].map((marks) => marks[firstLine] ?? 0);
  const lastEnd = eMarks[lastLine] ?? 0;

  // Comes before the start is set, because for a cell on one line the bound below reads this
  // shortened end.
  eMarks[lastLine] = end;
  bMarks[firstLine] = Math.min(state.skipSpaces(start), eMarks[firstLine] ?? end);
  // Text behind a bar counts as not indented, wherever in the line it stands, so it isn't taken
  // for indented code.
  tShift[firstLine] = 0;
  sCount[firstLine] = 0;
  state.lineMax = lastLine + 1;
  state.blkIndent = 0;
  state.parentType = "root";
  state.md.block.tokenize(state, firstLine, lastLine + 1);

  eMarks[lastLine] = lastEnd;
  [bMarks, tShift, sCount].forEach((marks, place) => {
    marks[firstLine] = first[place] ?? 0;
  });
  // The nested run moves `line` and works under the cell's limits; the outer rule goes on with its
  // own.
  Object.assign(state, { lineMax, line, blkIndent, parentType });
}
