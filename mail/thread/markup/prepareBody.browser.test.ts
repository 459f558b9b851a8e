/*
 * Tests what prepareBody makes of a mail: that nothing in it runs, that it cannot disturb the page
 * or other messages, and that its harmless parts and its look survive. Scripts report to a fake
 * mail object, and page messages and form submissions are listened for, all ending up in one list
 * that is emptied before each test. Tests about behaviour draw the prepared markup into message
 * cards; the others compare it as text.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import { replaceByImage } from "../../shared/inlineImages.ts";
import { messageprocess, prepareBody, toDomElement } from "./prepareBody.ts";

/** What the native object hears; every script of the page can reach it. */
let heard: string[] = [];
/**
 * Pages loaded in a frame cannot reach the list directly, so they post this word to their parent.
 */
const onMessage = ({ data }: MessageEvent) => data === "loaded" && heard.push("a page was loaded");
/** Reports scripts and keeps the test's own page. */
const onSubmit = (event: SubmitEvent) => {
  // Sending the form would leave the test page. The address is therefore only noted, not followed.
  event.preventDefault();
  for (const name of ["formaction", "action"]) {
    // The button's own formaction is looked up first, then the action of the form around it.
    const address = event.submitter?.closest(`[${name}]`)?.getAttribute(name);
    heard.push(...(address?.startsWith("javascript:") ? [address] : []));
  }
};

beforeEach(() => {
  heard = [];
  addEventListener("message", onMessage);
  addEventListener("submit", onSubmit);
  globalThis.mail = {
    onEvent: (name) => heard.push(name),
    makeMobileRequest() {},
    getProxiedJsParams: () => "[]",
  };
});

afterEach(() => {
  removeEventListener("message", onMessage);
  removeEventListener("submit", onSubmit);
  globalThis.mail = undefined;
  document.body.replaceChildren();
});

/** Draws the mail in a card of that id and touches everything in it. */
function show(markup: string, mid = "7"): void {
  document.body.insertAdjacentHTML(
    "beforeend",
    `<div data-mid="${mid}"><div class="message-body">${markup}</div></div>`,
  );
  // Some markup acts only when it is touched, so each element gets a hover and a click. The events
  // bubble, so handlers on outer elements hear them too.
  for (const element of document.querySelectorAll(`[data-mid="${mid}"] *`)) {
    element.dispatchEvent(new MouseEvent("mouseover", { bubbles: true }));
    element.dispatchEvent(new MouseEvent("click", { bubbles: true, cancelable: true }));
  }
}

// Covers event handlers, script addresses in several spellings, frames, embedded pages, and markup
// that changes its meaning when it is parsed a second time.
it("runs nothing that a mail brings", async () => {
  const page = `<script>parent.postMessage("loaded", "*")</script>`;
  const address = URL.createObjectURL(new Blob([page], { type: "text/html" }));
  const attacks = [
    `<img src="x:" onerror="mail.onEvent('!')">`,
    `<p OnMouseOver="mail.onEvent('!')">Move here</p>`,
    `<svg><image href="x:" onerror="mail.onEvent('!')"></image></svg>`,
    `<details open ontoggle="mail.onEvent('!')"></details>`,
    `<a href="javascript:mail.onEvent('!')">Click here</a>`,
    `<a href=" &#1;JavaScript:mail.onEvent('!')">Click here</a>`,
    `<a href="java&Tab;scr&#x0A;ipt&colon;mail.onEvent('!')">Click here</a>`,
    `<form action="javascript:mail.onEvent('!')"><button>Click here</button></form>`,
    `<form><button formaction="javascript:mail.onEvent('!')">Click here</button></form>`,
    `<svg><a xlink:href="javascript:mail.onEvent('!')"><text>Click here</text></a></svg>`,
    `<iframe src="javascript:parent.mail.onEvent('!')"></iframe>`,
    `<iframe srcdoc="<script>parent.mail.onEvent('!')</script>"></iframe>`,
    `<noscript><p title="</noscript><img src=x: onerror=mail.onEvent('!')>"></p></noscript>`,
    `<style><p title="</style><img src=x: onerror=mail.onEvent('!')>"></p></style>`,
    `<object data="${address}"></object>`,
    `<object type="image/png" data="${address}"></object>`,
    `<embed src="${address}">`,
    `<embed name="a" type="text/html"><a target="a" href="${address}">Click here</a>`,
    `<object name="b" type="text/html"></object><a target="b" href="${address}">Click here</a>`,
  ];
  for (const attack of attacks) {
    show(attack);
    // Unprepared, each sample has to be heard first. One that does nothing in this browser would
    // make the check after preparation worthless.
    await expect.poll(() => heard, { message: `works by itself: ${attack}` }).not.toEqual([]);
    // The sample goes before the list is emptied, so that the next one starts with neither its
    // elements nor its reports.
    document.body.replaceChildren();
    heard = [];
  }

  for (const attack of attacks) {
    show(prepareBody(attack, "7"));
  }
  // There is no event for something that fails to happen, so late loads and messages get half a
  // second to show up.
  await new Promise((done) => setTimeout(done, 500));
  expect(heard).toEqual([]);
  // Without their frames the last two links open windows, and nothing moves in a page behind those.
  for (const name of ["a", "b"]) {
    // Opening by name hands back a window that already has this name, so that it can be closed.
    // The result is null when the browser refuses.
    open("", name)?.close();
  }
});

// An image element starts loading as soon as its address is set in a live document, even if it is
// not attached. The failing address would call the handler a little later, hence the wait.
it("neither loads pictures nor runs scripts while it prepares", async () => {
  prepareBody(`<img src="x:" onerror="mail.onEvent('!')">`, "7");
  await new Promise((done) => setTimeout(done, 100));
  expect(heard).toEqual([]);
});

// Browsers offer images and forms with a name as properties of the document, ahead of its own. A
// mail could thus put an image in the place of document.createElement.
it("keeps the document's own methods", () => {
  const names = ["createElement", "querySelector", "body", "documentElement"];
  const draw = (name: string) =>
    `<img name="${name}"><inline-image name="${name}">1</inline-image><form name="${name}"></form>`;
  show(prepareBody(names.map(draw).join(""), "7"));
  // The page turns these placeholders into images only after the mail is drawn, so names carried
  // over at that point have to be harmless too.
  document.querySelectorAll("inline-image").forEach((place) => {
    replaceByImage(place, "data:,");
  });
  // An image named "body" would be returned here and fail to match. The next check would throw if
  // createElement were an element.
  expect(document.body.matches("body")).toBe(true);
  expect(document.documentElement.contains(document.createElement("p"))).toBe(false);
});

// A field is reachable on its form under its name, so form.parentNode may yield an input instead
// of the parent. Code that walks the mail must not depend on such properties.
it("survives a form whose fields hide every method", () => {
  const names: string[] = [];
  // This loop also visits inherited names, which covers the methods of elements and nodes. The
  // class on the form asks in addition for the replacement made for telephone numbers.
  for (const name in document.createElement("form")) {
    names.push(`<input name="${name}">`);
  }
  const form = `<form class="wmi-callto">${names.join("")}<a href="x">Link</a></form>`;
  const prepared = prepareBody(`${form}<p>After</p>`, "7");
  expect(prepared).toContain("Link</a></form><p>After</p>");
  // Whatever reads the mail in the page walks through it by these.
  expect(prepared).toContain('<input name="action">');
  expect(prepared).not.toMatch(/"(previousSibling|parentNode|attributes)"/);
});

// The comment ends at its first arrow, the paragraph has 1001 attributes, and the form is at first
// mere text, as xmp holds no elements. The field must be gone even if cutting attributes turns
// that text into elements.
it("finds such fields also where a comment ends with attributes that are too many", () => {
  const attributes = Array.from({ length: 1001 }, (_, index) => ` a${index}=" x="`).join("");
  const field = '<form><input name="previousSibling"></form>';
  const body = `<!-- <b c=" --><p${attributes}><xmp>"-->${field}</xmp>`;
  expect(prepareBody(body, "7")).not.toContain("previousSibling");
});

// Two layers are still worked off and leave the paragraph behind them. Twenty are too many, and
// the result is empty, not partly cleaned.
it("gives up a mail in which each cut of such attributes makes the next ones", () => {
  const attributes = Array.from({ length: 1001 }, (_, index) => ` a${index}=' x='`).join("");
  const layer = `<!-- <b c=" --><p${attributes}><xmp>"-->`;
  expect(prepareBody(`${layer.repeat(2)}<p>Text</p>`, "7")).toBe("<p>Text</p>");
  expect(prepareBody(`${layer.repeat(20)}<p>Text</p>`, "7")).toBe("");
});

// The samples are written just as a browser serialises them, with tbody and empty attribute values
// spelled out, so any difference comes from the preparation.
it.each([
  `<inline-image alt="a" width="10">cid1</inline-image>`,
  `<span class="wmi-video-link">https://example.com/v</span>`,
  `<form method="POST" action="https://example.com/a"><input name="action" value="1"></form>`,
  `<a href="myapp:open?x=1" target="_blank" id="top" class="x" style="color: red !important">A</a>`,
  `<table bgcolor="#fff" background="a.png" cellpadding="0" rules="all"><tbody><tr><td nowrap="" valign="top"></td></tr></tbody></table>`,
  `<map id="m"><area href="https://example.com/" shape="rect" coords="0,0,9,9"></map><img hspace="4">`,
  `<object width="9"><param name="wmode" value="window">No player</object><embed wmode="window">`,
  `<img src="data:image/gif;base64,R0lGODlhAQABAAAAACw="><img src="cid:1@x">`,
  `<blockquote type="cite" data-x="1" dir="rtl" lang="he">Quote</blockquote>`,
])("leaves %s as it is", (markup) => {
  expect(prepareBody(markup, "7")).toBe(markup);
});

// Maps, groups of details and radio buttons outside a form are matched by name across the whole
// document, so two drawn mails would share them.
it("keeps apart what has the same name in several messages", () => {
  const draw = (mid: string) => `
    <map name="m"><area shape="default" href="https://example.com/${mid}"></map>
    <img usemap="#m" width="9" height="9" src="data:image/gif;base64,R0lGODlhAQABAAAAACw=">
    <details name="d" open></details><input type="radio" name="r" checked>
    <form><input type="RADIO" name="r" checked></form>`;
  const mids = ["7", "8"];
  document.body.innerHTML = mids.map((mid) => `<p>${prepareBody(draw(mid), mid)}</p>`).join("");

  // A point inside each 9 by 9 image has to hit the area of its own mail. With a shared map name
  // both images would lead to the first address.
  const links = Array.from(document.querySelectorAll("img"), (image) => {
    const { x, y } = image.getBoundingClientRect();
    return document.elementFromPoint(x + 4, y + 4)?.getAttribute("href");
  });
  expect(links).toEqual(["https://example.com/7", "https://example.com/8"]);
  // Open details of one name close each other, so two open ones prove separate groups. Each mail
  // also has one checked radio button outside its form and one inside, which makes four.
  expect(document.querySelectorAll("details[open]")).toHaveLength(2);
  expect(document.querySelectorAll("input:checked")).toHaveLength(4);
  // A form already keeps its radio buttons apart, and their names are sent with it, so these stay
  // as written.
  expect(document.querySelectorAll("form > [name=r]")).toHaveLength(2);
});

// Popovers and modal dialogs are drawn above everything else. The attributes for them go, as do
// those that claim the page's elements or marks, while the id and a data attribute of the mail's
// own remain.
it("lets no element rise above the page, nor take its marks and controls", () => {
  const markup = `<button popovertarget="a" commandfor="a" command="show-modal">A</button>
    <dialog id="a" popover="" aria-modal="true" aria-owns="js-qr-7">B</dialog>
    <embed data-spam-item-id="1" data-a="1">`;
  expect(prepareBody(markup, "7")).toBe(`<button>A</button>
    <dialog id="a">B</dialog>
    <embed data-a="1">`);
});

/**
 * The address has 8 + 70 = 78 characters; its cropped form has the first 60 and an ellipsis.
 */
const long = `https://${"x".repeat(70)}`;
const cropped = `${long.slice(0, 60)}…`;

// Cropping wants a link whose own text begins with the address and is longer than 60 characters:
// text in an inner element, exactly 60 characters, a leading space or another scheme stay whole.
// Page tags count only at the start of the mail, so a direction after the first paragraph is
// ignored, and a body class that no rule names is dropped.
it.each([
  { of: `<a href="${long}">${long}</a>`, gives: `<a href="${long}">${cropped}</a>` },
  { of: `<a href="x"><b>${long}</b></a>` },
  { of: `<a href="x">${long.slice(0, 60)}</a>` },
  { of: `<a href="x"> ${long}</a>` },
  { of: `<a href="x">ftp://${long}</a>` },
  {
    of: `<b class="wmi-callto" id="a">+7 (495) 1</b>`,
    gives: `<a href="tel:+7 (495) 1">+7 (495) 1</a>`,
  },
  {
    of: `<i class="wmi-callto">8&nbsp;<b>800</b></i>`,
    gives: `<a href="tel:8 800">8&nbsp;<b>800</b></a>`,
  },
  { of: "\u00a0\n <p>a </p>\t\ufeff", gives: "<p>a </p>" },
  { of: undefined, gives: "" },
  {
    of: `<html lang="ar" dir="rtl"><body><p>a</p></body></html>`,
    gives: `<div dir="rtl"><p>a</p></div>`,
  },
  {
    of: `<!DOCTYPE html>\n<html><head><title>A</title></head>\n<body class="b" dir=auto>a`,
    gives: `<div dir="auto">\n\na</div>`,
  },
  { of: `<p>a</p><html dir="rtl"><body>b`, gives: "<p>a</p>b" },
  { of: "<title>A</title><svg><title>B</title></svg>", gives: "<svg><title>B</title></svg>" },
  {
    of: "<p>Write to &lt;ann@example.com&gt;<!-- signature --></p>",
    gives: "<p>Write to &lt;ann@example.com&gt;</p>",
  },
  // The words behind a stray "<", too many for the cleaner.
  {
    of: `a <b${Array.from({ length: 1000 }, (_, word) => ` data-${word}`).join("")}>c</b>`,
    gives: "a <b>c</b>",
  },
])("makes of $of: $gives", ({ of, gives = of }) => {
  // A row without an expected result has to come out unchanged.
  expect(messageprocess(toDomElement(of), "7")).toBe(gives);
});

// The black ground comes from a different place in each row: an attribute, an inline style, a rule
// for the body, its class or its children. In the third row the attribute says white, but the
// mail's own rule is stronger.
it.each([
  `<body style="background: #000; position: fixed; max-height: 0">`,
  `<!DOCTYPE html>\n<!-- > --><html>\n<head></head><!-- --><BODY bgcolor=000000 text="white">`,
  `<html><style>body { background: #000; color: #fff }</style><body bgcolor="#fff" text="#000">`,
  `<html><head><style>.night { background: #000 }</style></head><body class="night">`,
  `<style>body.night { background: #000 }</style><body class="night">`,
  `<?xml version="1.0"?><html><head><meta charset="utf-8"><title>A</title><body bgcolor="black">`,
  `<html dir="rtl"><style>body > p { background: #000 }</style><body>`,
  `<style>@media all { a, HTML>BODY>p:first-child { background: #000 } }</style><body dir="rtl">`,
  `<style>.b { color: red } html body > p { background: #000 }</style><body class="b">`,
  `<style>.b > p { background: #000 }</style><body class="b">`,
  `<style>body.b > p { background: #000 }</style><body class="b">`,
])("shows the text of %s on its own ground", (page) => {
  show(prepareBody(`${page}<p style="color: white">A</p></body></html>`, "7"));
  const text = document.querySelector("p");
  const grounds: string[] = [];
  // Going outwards from the text, the first ground that is not transparent is the one it is seen
  // on.
  for (let around: Element | null = text; around; around = around.parentElement) {
    grounds.push(getComputedStyle(around).backgroundColor);
  }
  expect(grounds.find((ground) => ground !== "rgba(0, 0, 0, 0)")).toBe("rgb(0, 0, 0)");
  const body = document.querySelector(".message-body");
  // The first row also asks for a fixed position, which the page's element must not take.
  expect(body && getComputedStyle(body).position).toBe("static");
});

// The element that stands in for the body takes its class or direction, and with them rules meant
// for a window, which could cut the mail off or widen it.
it.each([
  `<style>.b { overflow: hidden; height: 9px; color: red }</style><body class="b">`,
  `<style>.b { position: fixed !important; max-height: 0 !important; color: red }</style><body class="b">`,
  `<style>.b { min-width: 5000px; color: red }</style><body class="b">`,
  `<html dir="rtl"><style>div { overflow: hidden; height: 9px; color: red }</style><body>`,
])("gives a mail all its room, though its rules say %s", (page) => {
  show(prepareBody(`${page}<p>A</p>`, "7"));
  const body = document.querySelector<HTMLElement>(".message-body");
  const text = document.querySelector("p");
  const bottom = text?.getBoundingClientRect().bottom;
  expect(text?.parentElement?.getBoundingClientRect().bottom).toBeGreaterThanOrEqual(bottom ?? 0);
  expect(body?.getBoundingClientRect().bottom).toBeGreaterThanOrEqual(bottom ?? 0);
  // Content wider than the body, such as the 5000 pixels above, would make the first number
  // larger.
  expect(body?.scrollWidth).toBe(body?.clientWidth);
  // Red shows that the rules still apply and only their box properties were overruled.
  expect(text && getComputedStyle(text).color).toBe("rgb(255, 0, 0)");
});
