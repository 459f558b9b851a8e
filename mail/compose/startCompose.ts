import { getSelectedRange } from "./getSelectedRange.ts";
import { insertText } from "./markup/insertText.ts";
import { QuotesHtml } from "./QuotesHtml.ts";
import { type ReportCodes, SelectionReport } from "./SelectionReport.ts";
import { WritingHistory } from "./WritingHistory.ts";

/** What the editor leaves when everything is deleted. */
const BLANK = ["<br>", "<div><br></div>"];
/** Fields of a quoted mail, which nobody fills in here. */
const FIELDS = "input, textarea, select";

/** Runs while the page loads; each command becomes a global function with the suffix in its name. */
export function startCompose(suffix: string, codes: ReportCodes): void {
  const content = document.getElementById(`content${suffix}`);
  if (!content) {
    return;
  }
  // The native side gives colours, but no theme: light text stands on a dark ground.
  document.body.classList.toggle("is-dark-theme", isLight(getComputedStyle(content).color));
  const selectionReport = new SelectionReport(codes);
  const history = new WritingHistory(content);
  const showHint = (html: string) =>
    content.classList.toggle("compose-content_blank", BLANK.includes(html));

  const commands = {
    getContentHTML: () => content.innerHTML,
    startEditing: () => content.focus(),
    notifySelectionChanged: (forceUpdate: boolean) => selectionReport.send(forceUpdate),

    insertTextInCurrentCursorPosition(text: string) {
      if (content.contentEditable !== "true") {
        commands.startEditing();
      }
      const range = getSelectedRange();
      if (range && content.contains(range.commonAncestorContainer)) {
        insertText(text, range);
        window.getSelection()?.collapse(range.endContainer, range.endOffset);
        commands.onChange();
      }
    },

    insertTrailingTextAndRestoreSelection(text: string) {
      const selection = window.getSelection();
      const { anchorNode = null, anchorOffset = 0 } = selection ?? {};
      content.append(document.createElement("br"), document.createElement("br"), text);
      selection?.collapse(anchorNode, anchorOffset);
      commands.onChange();
    },

    onChange(event?: Event) {
      const html = commands.getContentHTML();
      history.record(html, event instanceof InputEvent ? event.inputType : undefined);
      showHint(html);
      Compose.contentChanged(html);
      commands.notifySelectionChanged(true);
    },

    onClick(event: MouseEvent) {
      // Buttons and drawn links of a quoted mail would open their page in the place of this one.
      event.preventDefault();
      commands.startEditing();
      Compose.clicked(event.clientY);
    },

    onLoaded() {
      const html = commands.getContentHTML();
      history.record(html);
      showHint(html);
      Compose.loaded(html);
      const quotes = new QuotesHtml(content);
      content.addEventListener("keydown", (event) => {
        quotes.breakQuote(event);
        // The editor reports only what it has changed itself.
        if (event.defaultPrevented || history.followInput(event)) {
          commands.onChange();
        }
      });
      content.addEventListener("beforeinput", (event) => {
        if (history.followInput(event)) {
          commands.onChange();
        }
      });
    },
  };
  for (const [name, command] of Object.entries(commands)) {
    Object.assign(globalThis, { [name + suffix]: command });
  }

  content.addEventListener("mousedown", (event) => {
    if (event.target instanceof Element && event.target.matches(FIELDS)) {
      // The caret would go there, and come back to the beginning of the text.
      event.preventDefault();
    }
  });
  content.addEventListener("click", commands.onClick);
  content.addEventListener("input", commands.onChange);
  document.addEventListener("selectionchange", () => {
    history.followSelection();
    commands.notifySelectionChanged(false);
  });
  window.addEventListener("DOMContentLoaded", commands.onLoaded);
  placeStartCaret(content);
}

function placeStartCaret(content: HTMLElement): void {
  const target = document.getElementById("cursor-target");
  const selection = window.getSelection();
  if (target && selection) {
    const caret = document.createRange();
    caret.setStartBefore(target);
    // Where nothing can be edited, a caret takes no focus.
    content.contentEditable = "false";
    selection.removeAllRanges();
    selection.addRange(caret);
    content.contentEditable = "true";
  }
}

function isLight(color: string): boolean {
  const [red = 0, green = 0, blue = 0] = color.match(/[\d.]+/g)?.map(Number) ?? [];
  return red + 2 * green + blue > 512;
}
