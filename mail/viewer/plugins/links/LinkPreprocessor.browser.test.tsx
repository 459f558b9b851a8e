import { expect, test, vi } from "vitest";
import { mountMessage } from "../../mountMessage.fixture.tsx";
import { LinkPreprocessor } from "./LinkPreprocessor.ts";
import type { LinksStorageParams } from "./Storage.ts";

/** As the mail service does it. */
function encode(target: string): string {
  const bytes = String.fromCharCode(...new TextEncoder().encode(target));
  return btoa(bytes).replace(/\+/g, "-").replace(/\//g, "_").replace(/=+$/, "");
}

const MAIL = "https://mail.example.com";
const counted = (target: string) => `${MAIL}/re.jsx?h=a,1&l=${encode(target)}&x=2`;

function show(body: string, params?: LinksStorageParams) {
  const message = mountMessage([new LinkPreprocessor(params)], { body });
  const { container } = message;
  const clicked: (string | null | undefined)[] = [];
  const note = (event: Event) => {
    clicked.push(container.querySelector("a")?.getAttribute("href"));
    event.preventDefault();
  };
  container.addEventListener("click", note);
  container.addEventListener("auxclick", note);
  return {
    ...message,
    /** Where the browser would go, click by click. */
    clicked,
    click(type = "click", button = 0, selector = "a *, a") {
      const event = new MouseEvent(type, { bubbles: true, cancelable: true, button });
      container.querySelector(selector)?.dispatchEvent(event);
    },
    href: () => container.querySelector("a")?.getAttribute("href"),
  };
}

test.each([
  ["https://пример.example/?q=ж&r", true],
  ["tel:+31201234567", true],
  ["javascript:alert(1)", false],
  [" java\nscript:alert(1)", false],
  ["/relative", false],
])("a counted link to %s shows its target: %s", (target, isShown) => {
  expect(show(`<a href="${counted(target)}">x</a>`).href()).toBe(
    isShown ? target : counted(target),
  );
});

test.each([[`${MAIL}/re.jsx?l=%%%`], [`${MAIL}/re.jsx?l=_w`], [`${MAIL}/re.jsx?h=1`]])(
  "%s shows nothing else, and its click is counted",
  (href) => {
    const { click, clicked, ...message } = show(`<a href="${href}">x</a>`);
    expect(message.href()).toBe(href);
    click();
    expect(clicked).toEqual([href.replace("?", "?uid=3&mid=7&")]);
  },
);

test("a click goes out through the counter, and the link shows its target again", async () => {
  const target = "https://shop.example/";
  const { container, click, clicked, href, update } = show(
    `<a href="${counted(target)}"><b>x</b></a>`,
    { clientInfoRedirectParams: { client: "$&", v: 2 } },
  );
  const redirect = `${MAIL}/re.jsx?uid=3&mid=7&client=$&&v=2&h=a,1&l=${encode(target)}&x=2`;
  click();
  click();
  await vi.waitFor(() => expect(href()).toBe(target));
  click("auxclick", 1);
  await vi.waitFor(() => expect(href()).toBe(target));
  click("auxclick", 2);
  expect(clicked).toEqual([redirect, redirect, redirect, target]);
  // A later mail must not lead its own clicks there.
  const id = container.querySelector("a")?.dataset.linkId;
  update({ body: `<a href="https://other.example/" data-link-id="${id}">x</a>` });
  click();
  expect(clicked.pop()).toBe("https://other.example/");
});

test("what only looks like the counter learns nothing", () => {
  const foreign = `https://foreign.example/re.jsx?l=${encode("https://bank.example/")}`;
  const { click, clicked, href } = show(`<a href="${foreign}">x</a>`);
  expect(href()).toBe(foreign);
  click();
  expect(clicked).toEqual([foreign]);
});

test("mail addresses and places in the page go to the host", () => {
  const onMailToClick = vi.fn();
  const onHashClick = vi.fn(() => true);
  const body = `<a id="mail" href="mailto:ann@example.com?subject=Hi">a</a>
    <a id="here" href="#%C3%A4">b</a><a id="there" href="https://other.example/#c">c</a>
    <a id="odd" href="#%">d</a><a id="none">e</a>`;
  const { container, click } = show(body, { onMailToClick, onHashClick });
  for (const id of ["mail", "here", "there", "odd", "none"]) {
    click("click", 0, `#${id}`);
  }
  expect(onMailToClick.mock.calls.map(([address]) => address)).toEqual([
    "ann@example.com?subject=Hi",
  ]);
  expect(onHashClick.mock.calls).toEqual([
    ["#ä", container.querySelector(".body"), expect.any(MouseEvent)],
  ]);
  expect([
    ...container.querySelectorAll("[target=_blank][rel='noopener noreferrer']"),
  ]).toHaveLength(4);
});
