import { own } from "../../core/own.ts";

/** Colours code. The calendar has none: there code is shown as it is written. */
export interface SyntaxHighlighter {
  /** Of the element around the code. */
  className: string;
  registerLanguage(name: string, definition: unknown): void;
  /** Gives markup. */
  highlight(code: string, language: string): string;
}

/** What comes back empty the parser escapes itself. */
export function makeHighlighter(
  langs: Readonly<Record<string, unknown>>,
  highlighter: SyntaxHighlighter | undefined,
) {
  for (const [name, definition] of Object.entries(langs)) {
    highlighter?.registerLanguage(name, definition);
  }
  return (code: string, language: string): string => {
    if (!highlighter || !own(langs, language)) {
      return "";
    }
    try {
      const markup = highlighter.highlight(code, language);
      return `<pre><code class="${highlighter.className} ${language}">${markup}</code></pre>`;
    } catch {
      return "";
    }
  };
}
