/** Whole bodies as mail programs write them. */
export interface Body {
  /**
   * Raw HTML, entities included, that needs the repairs of a real HTML parser: one case leaves
   * tags unclosed and puts text straight into a table, which the parser moves out in front of it.
   * Line breaks between the tags of a template become blank text nodes beside the quotes.
   */
  markup: string;
  /** Of the quotes in document order; an empty text where the line is left alone. */
  authors: string[];
  /** Words of author lines that the drawn line doesn't repeat. */
  droppedWords?: string;
}

/**
 * Vite replaces this call when it transforms the module, so the pattern has to be a literal; eager
 * with the raw query gives the texts themselves at once, not promises. The keys are paths in the
 * form written here, and sample must build the very same ones. A language with no file yields
 * undefined, which join turns into an empty text without complaint.
 */
const samples = import.meta.glob<string>("../../../../host/mailbox/bodies/quoting*.html", {
  query: "?raw",
  import: "default",
  eager: true,
});
/** Letters of the host's mailbox, by language. */
const sample = (...languages: string[]) =>
  languages
    .map((language) => samples[`../../../../host/mailbox/bodies/quoting${language}.html`])
    .join("");

/**
 * Shows as an address in angle brackets but makes three text nodes: a bracket, the address in its
 * link, a bracket. The author line has to be put together from all of them before the address
 * pattern, which wants both brackets, can match.
 */
const mail = (name: string) => `&lt;<a href="mailto:${name}@x.example">${name}@x.example</a>&gt;`;

/**
 * Each call adds one quote around the chain of depth - 1, so chain(10) holds ten, W10 outermost
 * and W1 innermost, and depth 0 ends it with plain text. The author line stands before the
 * blockquote, in a block of its own that ends in a break, and only blank text lies between the
 * two. The remainder keeps the minute to one digit: depth 9 gives 10:09, depth 10 gives 10:00.
 */
const chain = (depth: number): string =>
  depth === 0
    ? "<div>the first message</div>"
    : `<div>answer ${depth}</div><br><div class="quote"><div dir="ltr">On Sun, 5 Jan 2020 at 10:0${depth % 10}, Writer W${depth} ${mail(`w${depth}`)} wrote:<br></div>
       <blockquote style="margin:0 0 0 .8ex;border-left:1px #ccc solid">${chain(depth - 1)}</blockquote></div>`;

/**
 * Two cases show the work of findQuoteAuthorInner. Where the line runs into the quoted text, the
 * text after the link begins with the closing bracket and "wrote:", 8 characters with the space;
 * these are cut off and the question stays. Where the quote holds nothing but an author line,
 * hasTextAfter finds nothing left to quote, so the line stays in place. droppedWords names a word
 * once however often it goes: the ten nested quotes list "On Sun at wrote:" a single time.
 */
export const BODIES: Record<string, Body> = {
  "ten nested quotes": {
    markup: chain(10),
    authors: [10, 9, 8, 7, 6, 5, 4, 3, 2, 1].map((depth) => `Writer W${depth}`),
    droppedWords: "On Sun at wrote:",
  },
  "an author line at the start of the quote, wrapped in a block": {
    markup: `<div>Sure.</div><br><blockquote type="cite"><div>On 5 Jan 2020, at 10:00, John Smith ${mail("john")} wrote:</div><br><div>Shall we meet?</div></blockquote>`,
    authors: ["John Smith"],
    droppedWords: "On at wrote:",
  },
  "an author line that runs into the quoted text": {
    markup: `<blockquote>John Smith ${mail("john")} wrote: Shall we meet?</blockquote>`,
    authors: ["John Smith"],
    droppedWords: "wrote:",
  },
  "Russian lines in three forms": {
    markup: `Добрый день!<br><br>05.01.2020, 10:00, "Иван Петров" ${mail("ivan")}:<br>
      <blockquote><p>Привет</p><p>Воскресенье, 4 января 2020, 9:00 +03:00 от Анна ${mail("anna")}:</p>
      <blockquote>Текст<br><br>сб, 3 янв. 2020 г. в 8:00, <b>Галина Белова</b> <span>${mail("galina")}</span>:<br><blockquote>Начало</blockquote></blockquote></blockquote>`,
    authors: ["Иван Петров", "Анна", "Галина Белова"],
    droppedWords: "Воскресенье от сб в г. :",
  },
  "answers between the quotes": {
    markup: `<blockquote>John Smith ${mail("john")}:<br>Is it ready?</blockquote>Yes.<blockquote>And the report?</blockquote>No, see what I sent on Monday.<blockquote>Thanks</blockquote>`,
    authors: ["John Smith", "", ""],
    droppedWords: ":",
  },
  "an answer right above the author line": {
    markup: `Yes, agreed<br>John Smith ${mail("john")}:<br><blockquote>Shall we?</blockquote>`,
    authors: ["John Smith"],
    droppedWords: ":",
  },
  "an answer right above the block of the author line": {
    markup: `Yes, agreed<div><div>John Smith ${mail("john")}:</div><blockquote>Shall we?</blockquote></div>`,
    authors: ["John Smith"],
    droppedWords: ":",
  },
  "a date that belongs to the answer": {
    markup: `05.01.2020 is fine for me<br>John Smith ${mail("john")}:<br><blockquote>When?</blockquote>`,
    authors: ["John Smith"],
    droppedWords: ":",
  },
  "a time that is the answer": {
    markup: `10:00<br>On 5 Jan 2020 at 9:15, John Smith wrote:<blockquote>When?</blockquote>`,
    authors: ["John Smith"],
    droppedWords: "On at wrote:",
  },
  "a date line above the name": {
    markup: `Fine<br><br>05.01.2020 10:00<br>John Smith ${mail("john")}:<br><br><blockquote>When?</blockquote>`,
    authors: ["John Smith"],
    droppedWords: ":",
  },
  "a date and a name in the writer's own words": {
    markup: `Delivery 5 May 2026 from Leeds<blockquote>One</blockquote>Поезд 5 мая 2026 в 10:00 от Москвы<blockquote>5 May 2026 10:20 from Leeds to Oslo<br>Two</blockquote>Meeting 5 May 2026 10:00 Nora Lind ${mail("nora")}<blockquote>Three</blockquote>`,
    authors: ["", "", ""],
  },
  "an author line in a block that wraps before its last word": {
    markup: `<blockquote><div>On 5 Jan 2020 at 10:00, John Smith ${mail("john")}<br>wrote:</div>Shall we?</blockquote>`,
    authors: ["John Smith"],
    droppedWords: "On at wrote:",
  },
  "a forwarded message with a block of headers": {
    markup: `<p>See below</p><div><b>Von:</b> Hans Meier ${mail("hans")}<br><b>Gesendet:</b> Sonntag, 5. Januar 2020 10:00<br><b>An:</b> Anna Bell ${mail("anna")}<br></div><blockquote>Guten Tag</blockquote>`,
    authors: [""],
  },
  "a forwarded message with its headers in the quote": {
    markup: `<blockquote><b>От:</b> Иван Петров ${mail("ivan")}<br><b>Кому:</b> ${mail("anna")}<br><b>Тема:</b> Отчёт<br><br>Привет</blockquote>`,
    authors: [""],
  },
  "a language without rules": {
    markup: `Danke<br>Am So., 5. Jan. 2020 um 10:00 Uhr schrieb <strong>Hans Meier</strong> <span>${mail("hans")}</span>:<br><blockquote>Guten Tag</blockquote>`,
    authors: [""],
  },
  "whole letters in languages without rules, and one that quotes by signs": {
    markup: sample("English", "German", "French", "Spanish", "Turkish", "Polish"),
    authors: ["", "", "", "", "", "", ""],
  },
  "whole letters in languages with rules": {
    markup: sample("Ukrainian", "Russian"),
    authors: ["Nora Lind", "Nora Lind", ""],
    droppedWords: "вт р. о пише: Вторник от :",
  },
  "a signature above the quote": {
    markup: `See you<br>Anna Bell ${mail("anna")}<br><blockquote>Shall we meet?</blockquote>`,
    authors: [""],
  },
  "a body that is one quote": {
    markup: "<blockquote>Only this</blockquote>",
    authors: [""],
  },
  "a quote that holds nothing but an author line": {
    markup: `<blockquote>John Smith ${mail("john")}:</blockquote>`,
    authors: [""],
  },
  "pictures at the edges of quotes": {
    markup: `Look<br><img alt="a"><blockquote><inline-image>cid-1</inline-image><br>first <blockquote><img alt="b"></blockquote><img alt="c"></blockquote>`,
    authors: ["", ""],
  },
  "a quote in a table, with a style sheet of its own": {
    markup: `<table><tr><td>John Smith wrote:<blockquote><style>p { margin: 0 }</style><p>In a table</p></blockquote></td></tr></table>`,
    authors: ["John Smith"],
    droppedWords: "wrote:",
  },
  "inline quotations": {
    markup: `<blockquote>He said <q>yes</q> and <q>no <blockquote>deep</blockquote></q></blockquote><q>Top <blockquote>plain</blockquote></q>`,
    authors: ["", "", "", ""],
  },
  "unclosed and misplaced tags": {
    markup: `<p>Hi<blockquote><table><b>John Smith wrote:<br><blockquote>inner<p>text</table></b></div><i>rest`,
    authors: ["", "John Smith"],
    droppedWords: "wrote:",
  },
};
