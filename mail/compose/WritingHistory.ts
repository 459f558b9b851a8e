import { getSelectedRange } from "./getSelectedRange.ts";
import { findPlace, getPlace, type MarkupPlace } from "./markup/markupPlace.ts";

interface Draft {
  html: string;
  /** The last one while the content read so. */
  selection: { start: MarkupPlace; end: MarkupPlace } | undefined;
}

const Y = 89;
const Z = 90;
/** In all drafts together: pictures inside a mail make each of them long. */
const MOST_LETTERS = 2 ** 24;

/**
 * Undoes and redoes whatever has changed the content. The editor's own undo knows only nodes: after
 * a quote was parted or a text inserted, it would drop words and bring others back twice.
 */
export class WritingHistory {
  private readonly drafts: Draft[] = [];
  private now = -1;
  /** More input of the same type is undone together with it, but for pasted texts. */
  private inputType = "";

  constructor(private readonly content: HTMLElement) {}

  record(html: string, inputType = ""): void {
    if (html === this.drafts[this.now]?.html) {
      return;
    }
    const isMore =
      (inputType !== "" && inputType !== "insertFromPaste" && inputType === this.inputType) ||
      // A text that is dragged elsewhere goes first, and then comes.
      (inputType === "insertFromDrop" && this.inputType === "deleteByDrag");
    this.drafts.splice(isMore ? this.now : this.now + 1);
    this.drafts.push({ html, selection: this.readSelection() });
    this.drafts.splice(0, this.drafts.length - 2 - MOST_LETTERS / (html.length + 1));
    this.now = this.drafts.length - 1;
    this.inputType = inputType;
  }

  followSelection(): void {
    const draft = this.drafts[this.now];
    const selection = this.readSelection();
    if (draft && selection && JSON.stringify(selection) !== JSON.stringify(draft.selection)) {
      draft.selection = selection;
      this.inputType = "";
    }
  }

  /** Takes over undo and redo, by key or menu; true when that has changed the content. */
  followInput(event: KeyboardEvent | InputEvent): boolean {
    const step = getStep(event);
    const current = this.drafts[this.now];
    if (current && (step || ("inputType" in event && event.inputType !== this.inputType))) {
      // Scripts of the native application may have changed it without a word.
      current.html = this.content.innerHTML;
    }
    if (step) {
      event.preventDefault();
    }
    const draft = this.drafts[this.now + step];
    if (!step || !draft) {
      return false;
    }
    this.now += step;
    this.inputType = "";
    this.content.innerHTML = draft.html;
    draft.html = this.content.innerHTML;
    if (draft.selection) {
      const { start, end } = draft.selection;
      window
        .getSelection()
        ?.setBaseAndExtent(...findPlace(this.content, start), ...findPlace(this.content, end));
    }
    return true;
  }

  private readSelection(): Draft["selection"] {
    const { content } = this;
    const range = getSelectedRange();
    return range && content.contains(range.commonAncestorContainer)
      ? {
          start: getPlace(content, range.startContainer, range.startOffset),
          end: getPlace(content, range.endContainer, range.endOffset),
        }
      : undefined;
  }
}

function getStep(event: KeyboardEvent | InputEvent): number {
  if ("inputType" in event) {
    return Number(event.inputType === "historyRedo") - Number(event.inputType === "historyUndo");
  }
  const { keyCode, ctrlKey, metaKey, altKey, shiftKey } = event;
  if (altKey || !(ctrlKey || metaKey) || (keyCode !== Y && keyCode !== Z)) {
    return 0;
  }
  return keyCode === Z && !shiftKey ? -1 : 1;
}
