/*
 * Mounts one card at a time and checks it from outside: its classes, its text, its measured height
 * and the events it emits. The listen helper gathers an event's arguments, one list per emission,
 * so it has to be called before the gesture it watches. Changes of props go through update, which
 * stands in for the thread around the card. Several checks read computed styles and offset
 * heights, so they need a browser that really lays the page out.
 */
import { flushSync } from "react-dom";
import { describe, expect, it, onTestFinished } from "vitest";
import "../../kit/Theme/look.css";
import { contrast, mix, over, parseColour } from "../../shared/colour.ts";
import type { ThreadMessage } from "../types.ts";
import { click, listen, mountCard, touch } from "./mountCard.fixture.tsx";

const DARK_TOGGLE = ".svg-dark-mode-on, .svg-dark-mode-off";

describe("a tap on the head", () => {
  it("expands a card without body, asks for the body once, and waits for it", () => {
    const { find, container, update } = mountCard({ isCollapsed: true });
    const asked = listen("loadMessageBody");

    touch(find(".message-head"));
    // By now the card is expanded but has no body. A tap in that state does nothing, which is why
    // the event is counted once after two taps.
    touch(find(".message-head"));
    expect(asked).toEqual([["m"]]);
    expect(find(".message-content-loading .svg-loader")).toBeTruthy();

    // An empty string counts as a loaded body: the loader goes and the content appears, though
    // there is nothing to read in it.
    update({ body: "" });
    expect(container.querySelector(".message-content-loading")).toBeNull();
    expect(find(".message-content")).toBeTruthy();
  });

  it("opens and closes the details of an expanded card, which stays expanded", () => {
    const { find } = mountCard({ body: "Hello" });
    const toggled = listen("onMessageHeaderToggle");

    touch(find(".message-head"));
    expect(find(".message-content").className).toContain("message-details__expanded");
    // An expanded head has no click handler of its own, so this click closes the details once,
    // through the arrow button, instead of toggling twice.
    click(find(".message-from__details"));
    expect(find(".message-content").className).not.toContain("message-details__expanded");
    expect(toggled).toEqual([
      [true, "m"],
      [false, "m"],
    ]);
  });

  // Both limits are inclusive. A touch of 300 ms is still a tap and one of 301 ms is not; a shift
  // of 5 on both axes passes, while 6 on either axis alone does not.
  it.each([
    { held: 300, moved: [5, -5], isTap: true },
    { held: 301, moved: [0, 0], isTap: false },
    { held: 50, moved: [6, 0], isTap: false },
    { held: 50, moved: [0, 6], isTap: false },
  ] as const)("held for $held ms and moved by $moved: $isTap", ({ held, moved, isTap }) => {
    const { find } = mountCard({ body: "Hello" });
    const toggled = listen("onMessageHeaderToggle");
    const end = touch(find(".message-head"), { held, moved: [...moved] });
    expect(toggled).toHaveLength(isTap ? 1 : 0);
    // The end of the touch is prevented even when it is no tap, so that no click follows and acts
    // in its place.
    expect(end.defaultPrevented).toBe(true);
  });
});

it.each([
  { read: true, isDarkTheme: false },
  { read: true, isDarkTheme: true },
  { isDraft: true, isDarkTheme: false },
  { isDraft: true, isDarkTheme: true },
])("a collapsed card recedes, but can be read: %o", ({ isDarkTheme, ...message }) => {
  // The theme's class sits on the body, which the tests share, so it is taken off again when this
  // one finishes.
  document.body.classList.toggle("is-dark-theme", isDarkTheme);
  onTestFinished(() => document.body.classList.remove("is-dark-theme"));
  const { find } = mountCard({ ...message, isCollapsed: true }, { isDarkTheme });
  const colourOf = (element: HTMLElement, property: string) => {
    const colour = parseColour(getComputedStyle(element).getPropertyValue(property));
    if (!colour) {
      throw new Error(`No ${property}`);
    }
    return colour;
  };
  const page = colourOf(document.body, "--look-page");
  const card = colourOf(find(".message-head"), "background-color");
  const opacity = Number(getComputedStyle(find("[data-mid]")).opacity);
  // Opacity fades the whole card into the page. Each text colour is therefore laid over the card
  // first and then mixed with the page, and the card's background is mixed with the page in the
  // same way before the two are compared.
  const shown = [".message-time-collapsed", ".message-second-row-content"].map((selector) =>
    mix(over(colourOf(find(selector), "color"), card), page, opacity),
  );
  // Without this check the contrast below could pass on a card that does not recede at all.
  expect(opacity).toBeLessThan(1);
  for (const text of shown) {
    expect(contrast(text, mix(card, page, opacity))).toBeGreaterThanOrEqual(4.5);
  }
});

describe("darkness", () => {
  const styled = "<p style='margin:0'>Hello</p>";

  // Each case holds a name, the message with its dark settings, and the result. In the result
  // isDark is the class on the card, toggle says whether the dark mode switch is drawn, and told
  // counts darkenMessageBody events. Without smart darkening, a body with styles or a colour word
  // stays light, and "colorful" is enough because it contains "color"; as text/plain the same
  // markup goes dark. With smart darkening no event is sent, and the switch waits for the body.
  const cases: [
    string,
    Partial<ThreadMessage> & { isDark: boolean; smartDarken?: boolean },
    object,
  ][] = [
    ["styled body", { isDark: true, body: styled }, { isDark: false, toggle: false, told: 0 }],
    [
      "a word that holds a colour's name",
      { isDark: true, body: "A colorful day" },
      { isDark: false, toggle: false, told: 0 },
    ],
    ["plain body", { isDark: true, body: "Hello" }, { isDark: true, toggle: false, told: 1 }],
    [
      "styled text/plain",
      { isDark: true, body: styled, contentType: "text/plain" },
      { isDark: true, toggle: false, told: 1 },
    ],
    [
      "smart",
      { isDark: true, body: styled, smartDarken: true },
      { isDark: true, toggle: true, told: 0 },
    ],
    [
      "smart, light theme",
      { isDark: false, body: styled, smartDarken: true },
      { isDark: false, toggle: true, told: 0 },
    ],
    [
      "smart, no body yet",
      { isDark: true, smartDarken: true },
      { isDark: true, toggle: false, told: 0 },
    ],
  ];

  it.each(cases)("%s", (_name, { isDark, smartDarken = false, ...message }, expected) => {
    const told = listen("darkenMessageBody");
    const { find, container } = mountCard(message, { isDark, smartDarken });
    expect({
      isDark: find(".message-snippet").classList.contains("is-dark"),
      toggle: container.querySelector(DARK_TOGGLE) !== null,
      told: told.length,
    }).toEqual(expected);
  });
});

it("is opened by Enter or a click, which do nothing more once it is open", () => {
  const toggled = listen("onMessageHeaderToggle");
  const enter = new KeyboardEvent("keydown", { key: "Enter", bubbles: true });
  // Each way of opening gets a fresh card. The key event is dispatched inside flushSync so that
  // React has rendered the result before the next line looks for it.
  for (const open of [click, (head: Element) => flushSync(() => head.dispatchEvent(enter))]) {
    const { find } = mountCard({ isCollapsed: true, body: "Hello" });
    const head = find(".message-head");
    head.focus();
    open(head);
    expect(find(".message-content")).toBeTruthy();
    // The open head has a tabIndex of -1, which takes it out of the tab order but lets it keep the
    // focus it had.
    expect(document.activeElement).toBe(head);
    // Neither a click nor Enter on an open head may toggle the details, so the list checked after
    // the loop has to be empty for both rounds.
    open(head);
  }
  expect(toggled).toEqual([]);
});

it("makes room for details that are taller than the body, and follows both", async () => {
  const { find, update } = mountCard({ body: "Hello" });
  const content = find(".message-content");
  const details = find(".message-details");
  // The body can appear later than the mount, so the closed height is read once its text is there.
  await expect.poll(() => content.textContent).toContain("Hello");
  const closedHeight = content.offsetHeight;

  touch(find(".message-head"));
  expect(details.offsetHeight).toBeGreaterThan(closedHeight);
  expect(content.offsetHeight).toBe(details.offsetHeight);

  const label = { name: "Work", color: "#fd0" };
  // A label makes the details taller without any tap. The card measures again after each update,
  // so the content has to keep up.
  update({ labels: [{ ...label, lid: "1" }] });
  expect(content.offsetHeight).toBe(details.offsetHeight);

  // The height taken from the details is a minimum, so a taller body still stretches the content.
  update({ body: "<div style='height:900px'></div>" });
  await expect.poll(() => content.offsetHeight).toBeGreaterThanOrEqual(900);

  update({ body: "Hello" });
  // Closing the details removes that minimum, and the content shrinks back to the height it had at
  // first.
  touch(find(".message-head"));
  await expect.poll(() => content.offsetHeight).toBe(closedHeight);
});

it("links videos by web addresses only", () => {
  const address = "https://video.example/1";
  // This switches the card to the old body, whose markup holds the spans to be linked. The flag is
  // global, so it is set to true again afterwards.
  globalThis.isNewBody = false;
  onTestFinished(() => {
    globalThis.isNewBody = true;
  });
  const span = (text: string) => `<span class="wmi-video-link">${text}</span>`;
  const { find, container } = mountCard({ body: span(address) + span("javascript:alert(1)") });
  const links = Array.from(container.querySelectorAll("a"));
  // Of the two spans the https one becomes a link that opens in a new tab. The javascript: one
  // stays a span with its text unchanged.
  expect(links.map(({ href, target, text }) => [href, target, text])).toEqual([
    [address, "_blank", address],
  ]);
  expect(find("span.wmi-video-link").textContent).toBe("javascript:alert(1)");
});

it("keeps attachments of spam and replies to interactive messages out of sight", () => {
  // An empty quickReply object is truthy, which is enough for the reply block to be drawn.
  const message = { attachments: [{ hid: "1" }], quickReply: {}, isSpam: true };
  const { container, find, update } = mountCard({ ...message, isCollapsed: true });
  expect(find(".icon.svg-small-attach")).toBeTruthy();

  // The two conditions are independent: spam loses its attachments but keeps the quick reply, and
  // the interactive message below has it the other way round.
  update({ isCollapsed: false, body: "Hello" });
  expect(container.querySelector(".message-attachments")).toBeNull();
  expect(find("#js-qr-m")).toBeTruthy();

  update({ isSpam: false, isInteractive: true });
  expect(find(".message-attachments")).toBeTruthy();
  expect(container.querySelector("#js-qr-m")).toBeNull();
});

it("says what a collapsed card holds while a screen reader runs", () => {
  const { find, container } = mountCard({ isCollapsed: true }, { isVoiceOverRunning: true });
  // The whole summary is the label of the sender's chip, with its parts joined by a comma and a
  // space.
  expect(find(".message-details__zqbble__text").getAttribute("aria-label")).toBe(
    "Письмо, Свернуто, From Ann Lee, 14:05, Hello, Нажмите дважды, чтобы развернуть",
  );
  expect(container.innerHTML).not.toContain("WEMU_");
});
