/*
 * Draws a mail with folded quotes through the real viewer and switches its theme, to check that
 * text stays readable in both themes and that the inline styles come back unchanged. `open`
 * renders the card and returns the means to change the theme and to unfold the quotes. The tests
 * await each theme change before reading, since the recolouring runs asynchronously after the
 * render. `readTexts` supplies the contrasts, while `stylesIn` takes snapshots that can be
 * compared.
 */
import "../../../kit/Theme/look.css";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { afterEach, expect, test, vi } from "vitest";
import { prepareBody } from "../../../thread/markup/prepareBody.ts";
import { KW_DARK, KW_LIGHT } from "../../../thread/themes.ts";
import { DEFAULT_EXTERNALS, DEFAULT_MESSAGE_DATA, DEFAULT_SETTINGS } from "../../defaults.ts";
import { MessageBody } from "../../MessageBody.tsx";
import { MessageViewerContextProvider } from "../../MessageViewerContextProvider.tsx";
import { jsI18n } from "../../texts/index.ts";
import { QuotesPlugin } from "../quotes/QuotesPlugin.tsx";
import { DarkenMessagePlugin } from "./DarkenMessagePlugin.ts";
import { readTexts } from "./readability.fixture.ts";

/**
 * Both paragraphs carry processor id 5, but only the first has an inline style, so a cache keyed
 * by a shared id would mix them up. The nested quote has pale grounds of its own, and the sheet
 * sets colours that the folded parts must keep to.
 */
const BODY = prepareBody(
  `<style>
    body { background: #fff !important; color: #222 }
    div { color: #333 }
    .late { color: #900 }
    .paper { background: #fafafa }
  </style>
  <p class="late" data-processor-id="5" style="margin: 1px">One</p>
  <p class="late" data-processor-id="5">Two</p>
  <svg id="drawing" style="color: black"><path d="M0 0h9v9z"/></svg>
  <blockquote style="color: #500050"><p>Three <b class="late">four</b></p>
    <blockquote class="paper"><p>Five</p><table bgcolor="white"><tr><td>Six</td></tr></table></blockquote>
  </blockquote>`,
  "1",
);
const SETTINGS = DEFAULT_SETTINGS;
/**
 * These are factories, so plugin instances, which hold state such as cached styles, need not be
 * shared between cards.
 */
const PLUGINS = [
  () => new DarkenMessagePlugin(),
  () => new QuotesPlugin({ isTouchBehaviour: true }),
];

afterEach(() => {
  document.body.innerHTML = "";
});

/** A card whose theme can be changed. */
function open(isDark: boolean) {
  const card = document.body.appendChild(document.createElement("div"));
  card.dataset.mid = "1";
  card.style.background = "var(--look-card)";
  const root = createRoot(card);
  const setTheme = (shouldDarkenMessage: boolean) => {
    card.className = shouldDarkenMessage ? "Theme_color_kw-dark" : "Theme_color_kw-light";
    // Card class, display theme and message flag change together, as the page around the body has
    // to match the body's colours.
    const theme = shouldDarkenMessage ? KW_DARK : KW_LIGHT;
    flushSync(() =>
      root.render(
        <MessageViewerContextProvider
          emitEvent={vi.fn()}
          jsI18n={jsI18n}
          plugins={PLUGINS}
          settings={SETTINGS}
          externals={{ ...DEFAULT_EXTERNALS }}
          messageData={{ ...DEFAULT_MESSAGE_DATA, mid: "1", body: BODY, shouldDarkenMessage }}
          displayOptions={{ theme }}
          avatars={{}}
        >
          <MessageBody className="message-body" />
        </MessageViewerContextProvider>,
      ),
    );
    // `flushSync` finishes the render, but the plugin recolours in an asynchronous processor; the
    // pause lets that end.
    return new Promise((resolve) => setTimeout(resolve, 20));
  };
  const showThread = () =>
    flushSync(() =>
      card.querySelector<HTMLElement>(".qa-MessageViewer-RootQuote-ExpandAll")?.click(),
    );
  // `drawn` belongs to the first render and must be awaited before the card is read.
  return { card, setTheme, showThread, drawn: setTheme(isDark) };
}

function expectReadable(card: Element, ...texts: string[]) {
  const found = readTexts(card);
  expect(found.map(({ text }) => text)).toEqual(expect.arrayContaining(texts));
  // Comparing the failing entries with an empty list, and not just a count, shows in the failure
  // which text falls below 4.5.
  expect(found.filter(({ contrast }) => contrast < 4.5)).toEqual([]);
}

/** Each element of the mail with its own inline style. */
const stylesIn = (card: Element) =>
  Array.from(card.querySelectorAll("p, b, td, table, #drawing"), (element) => [
    element.textContent,
    element.getAttribute("style") ?? "",
  ]);

test("folded quotes follow the theme, wherever they are opened", async () => {
  const { card, setTheme, showThread, drawn } = open(false);
  await drawn;
  const light = stylesIn(card);
  await setTheme(true);
  const dark = stylesIn(card);
  expect(dark).not.toEqual(light);
  expectReadable(card, "One", "Two", "Three");
  await setTheme(false);
  // Equal snapshots after light, dark, light and dark again show that darkening starts from the
  // sender's styles, not from colours already darkened.
  expect(stylesIn(card)).toEqual(light);
  await setTheme(true);
  expect(stylesIn(card)).toEqual(dark);

  showThread();
  // Read straight after the click, with no pause: the quotes must already have dark colours when
  // they unfold.
  expectReadable(card, "Three", "four", "Five", "Six");
  await setTheme(false);
  expectReadable(card, "Three", "four", "Five", "Six");
});

test("a message that opens dark gets each element's own style back", async () => {
  const { card, setTheme, showThread, drawn } = open(true);
  await drawn;
  showThread();
  expectReadable(card, "One", "Two", "Three", "four", "Five", "Six");
  const [one, two] = Array.from(card.querySelectorAll<HTMLElement>("p.late"));
  expect(one?.dataset.processorId).toBe("5");
  // The second paragraph loses the repeated id and gets a new one when it is darkened; otherwise
  // "Two" could be given the "margin: 1px" of "One".
  expect(two?.dataset.processorId).not.toBe("5");

  await setTheme(false);
  // In document order: the empty text is the drawing, and "Six" comes twice, for the table and for
  // its cell.
  expect(stylesIn(card)).toEqual([
    ["One", "margin: 1px"],
    ["Two", ""],
    ["", "color: black"],
    ["Three four", ""],
    ["four", ""],
    ["Five", ""],
    ["Six", ""],
    ["Six", ""],
  ]);
  expect(card.querySelector(".style_darkTheme_VDFIy")).toBeNull();
});
