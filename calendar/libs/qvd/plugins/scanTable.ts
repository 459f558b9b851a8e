/*
 * Cuts the source of a table into rows and cells in one walk over its characters, without parsing
 * the markdown inside. The open row and cell live in variables that small closures finish at each
 * mark. Cells come out as offsets and lines, for the caller to parse.
 */
import type { StateBlock } from "markdown-it";

/** A piece of the source; `lastLine` is the line in which it ends. */
export interface Cell {
  start: number;
  end: number;
  firstLine: number;
  lastLine: number;
}

export interface Row {
  cells: Cell[];
  firstLine: number;
  lastLine: number;
}

const FENCE = "```";

/** Finds the rows and cells between "#|" and "|#"; nothing when the table has no end. */
export function scanTable(
  { src, bMarks, eMarks, tShift }: StateBlock,
  firstLine: number,
  endLine: number,
): { rows: Row[]; lastLine: number } | undefined {
  const getStart = (of: number) => (bMarks[of] ?? 0) + (tShift[of] ?? 0);
  const rows: Row[] = [];
  let line = firstLine;
  // Steps over the opening "#|", which the caller has already checked.
  let pos = getStart(line) + 2;
  // Counts tables opened inside this one; while it is above zero, bars belong to them and are
  // passed over.
  let depth = 0;
  let isCode = false;
  let row: Row | undefined;
  let cell: Pick<Cell, "start" | "firstLine"> | undefined;

  const endCell = () => {
    if (row && cell) {
      // Must run before `pos` moves past the mark, so that `end` leaves the mark out.
      row.cells.push({ ...cell, end: pos, lastLine: line });
    }
    cell = undefined;
  };
  const endRow = () => {
    endCell();
    if (row) {
      rows.push({ ...row, lastLine: line });
    }
    row = undefined;
  };
  const startCell = () => {
    cell = { start: pos, firstLine: line };
  };

  while (line < endLine) {
    if (pos >= (eMarks[line] ?? 0)) {
      line += 1;
      pos = getStart(line);
      continue;
    }
    const isEscaped = src[pos - 1] === "\\";
    const isMark = (mark: string) => src.startsWith(mark, pos);
    if (isMark(FENCE)) {
      isCode = !isCode;
      pos += FENCE.length;
    } else if (isCode) {
      // Bars in code split nothing. A fence that never closes therefore hides the final "|#", and
      // the scan finds no table.
      pos += 1;
    } else if (isMark("#|")) {
      depth += 1;
      pos += 2;
    } else if (isMark("|#") && depth > 0) {
      depth -= 1;
      pos += 2;
    } else if (isMark("|#")) {
      endRow();
      return { rows, lastLine: line };
    } else if (depth > 0 || isEscaped || src[pos] !== "|") {
      pos += 1;
    } else if (isMark("||") && row) {
      endRow();
      pos += 2;
    } else if (isMark("||")) {
      pos += 2;
      row = { cells: [], firstLine: line, lastLine: line };
      startCell();
    } else {
      // A bar splits only an open cell. In "|| a | b ||" with offsets from 0, the first cell is 2
      // to 5 and the second 6 to 9.
      const hadCell = cell;
      endCell();
      pos += 1;
      if (hadCell) {
        startCell();
      }
    }
  }
  return undefined;
}
