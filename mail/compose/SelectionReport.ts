/*
 * Measures the first and last line of the selection and reports their edges to the native side
 * through Compose. The top and bottom last sent are kept, so an unforced call stays silent while
 * neither has changed. A range without rectangles is measured only when forced, by a probe that is
 * put in and taken out at once.
 */
import { getSelectedRange } from "./getSelectedRange.ts";

/** What the native application wants to hear; the values are its own. */
export interface ReportCodes {
  noBorder: unknown;
  topBorder: unknown;
  bottomBorder: unknown;
  noScroll: unknown;
  scrollDown: unknown;
  scrollUp: unknown;
}

/** Tells which border of the selection has moved where, so that it can be scrolled into view. */
export class SelectionReport {
  /**
   * NaN equals no number, so the first comparison finds both borders moved.
   */
  private top = Number.NaN;
  private bottom = Number.NaN;

  constructor(private readonly codes: ReportCodes) {}

  send(forceUpdate: boolean): void {
    const range = getSelectedRange();
    if (!range) {
      return;
    }
    const lines = range.getClientRects();
    const first = lines[0];
    const last = lines[lines.length - 1];
    if (first && last) {
      this.compare(first, last, forceUpdate);
    } else if (forceUpdate) {
      this.measureEmptyLine(range);
    }
  }

  private compare(first: DOMRect, last: DOMRect, forceUpdate: boolean): void {
    const { codes, top, bottom } = this;
    const hasTopMoved = first.top !== top;
    const hasBottomMoved = last.bottom !== bottom;
    if (forceUpdate || (hasTopMoved && hasBottomMoved)) {
      this.sendBoth(first.top, last.bottom);
    } else if (hasTopMoved) {
      this.top = first.top;
      if (first.top > top) {
        // A top border that moves down is sent by the lower edge of its line, as a bottom border
        // that moves up is by the upper one.
        Compose.selectionChanged(first.bottom, last.bottom, codes.topBorder, codes.scrollDown);
      } else {
        Compose.selectionChanged(first.top, last.bottom, codes.topBorder, codes.scrollUp);
      }
    } else if (hasBottomMoved) {
      this.bottom = last.bottom;
      if (last.bottom > bottom) {
        Compose.selectionChanged(first.top, last.bottom, codes.bottomBorder, codes.scrollDown);
      } else {
        Compose.selectionChanged(first.top, last.top, codes.bottomBorder, codes.scrollUp);
      }
    }
  }

  private sendBoth(top: number, bottom: number): void {
    this.top = top;
    this.bottom = bottom;
    Compose.selectionChanged(top, bottom, this.codes.noBorder, this.codes.noScroll);
  }

  /** A caret without text beside it has no rectangle. */
  private measureEmptyLine(range: Range): void {
    const probe = document.createElement("span");
    probe.textContent = "\uFEFF";
    // insertNode widens a collapsed range around the new node: the clone takes that, the caller's
    // range stays a caret.
    range.cloneRange().insertNode(probe);
    const line = probe.getClientRects()[0];
    const parent = probe.parentNode;
    probe.remove();
    if (range.startContainer !== parent) {
      // The probe has parted a text.
      parent?.normalize();
    }
    // Even a forced call sends nothing when the line lies where it was last reported.
    if (line && (line.top !== this.top || line.bottom !== this.bottom)) {
      this.sendBoth(line.top, line.bottom);
    }
  }
}
