/*
 * Draws descriptions in a real browser and checks three things: which pieces the server's text
 * falls into, where a pressed or clicked link leads, and how a late answer about a link gets along
 * with a press. The environment is one shared object that tests change in place, so it is set back
 * before each of them. Links are driven by dispatched mouse events, and their address is read from
 * the element itself.
 */
import { act } from "preact/test-utils";
import { beforeEach, expect, test, vi } from "vitest";
import { mount } from "../../../mail/kit/mount.ts";
import { mergeConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { page } from "../../core/runtime/page.ts";
import { FormattedDescription } from "./FormattedDescription.tsx";

/**
 * The mock below is moved above the imports, so the object that its factory uses has to be hoisted
 * with it.
 */
const environment = vi.hoisted(() => ({ isCorp: false, isMobileApp: false }));
// The real fields are copied into the hoisted object, but its own two flags win. Tests can then
// switch them on the very object that the components read.
vi.mock(import("../../core/runtime/environment.ts"), async (load) => ({
  Environment: Object.assign(environment, { ...(await load()).Environment, ...environment }),
}));

beforeEach(() => {
  Object.assign(Environment, { isCorp: false, isMobileApp: false });
  mergeConfig({
    sbaClient: "calendar",
    urls: {
      sbaRedirect: "https://safe/",
      h: "https://h.example.com/",
      mailCompose: "https://mail/",
    },
  });
});

// Only the exact forms count as markup: "<br />" makes a break, while "<br/>" stays text, as does
// a link with single quotes or a foreign attribute.
test.each([
  ["Milk<br />eggs &amp; &lt;salt&gt;", "Milk|BR|eggs & <salt>"],
  ["a<br/>b", "a<br/>b"],
  ["<img src=x onerror=alert(1)> &quot;hi&quot;", '<img src=x onerror=alert(1)> "hi"'],
  ['see <a href="//x/?a&amp;b">A&amp;B</a>.', "see |A&B|."],
  ["<a href='//x' onclick='y'>odd</a>", "<a href='//x' onclick='y'>odd</a>"],
])("%s", (html, expected) => {
  const { container } = mount(<FormattedDescription html={html} />);
  const pieces = [...(container.firstElementChild?.children ?? [])];
  // A break has no text, so its tag name stands for it.
  expect(pieces.map((piece) => piece.textContent || piece.tagName).join("|")).toBe(expected);
});

/**
 * The address is put into the markup as it is, so it has to be escaped the way the server does it.
 */
const drawLink = (url: string, sign = "") => {
  const { container } = mount(<FormattedDescription html={`<a href="${url}"${sign}>link</a>`} />);
  const link = container.querySelector("a") ?? document.createElement("a");
  // The click must not lead the test page away.
  link.addEventListener("click", (event) => event.preventDefault());
  const send = (type: string) =>
    act(() => {
      link.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true }));
    });
  return { link, send };
};

// An address that leads through the redirector already is unwrapped first, so it isn't wrapped
// twice. "100%" can't be decoded and is passed on as it stands.
test.each([
  [
    false,
    "//x/?a&amp;b",
    ' data-sign="s"',
    "https://safe/?client=calendar&sign=s&url=%2F%2Fx%2F%3Fa%26b",
  ],
  [false, "//x", "", "https://safe/?client=calendar&url=%2F%2Fx"],
  [true, "//x/?a b", "", "https://h.example.com/?//x/?a b"],
  [true, "https://h.example.com/?https%3A%2F%2Fx", "", "https://h.example.com/?https://x"],
  [true, "https://h.example.com/?100%", "", "https://h.example.com/?100%"],
  [true, "mailto:a@x?subject=b", "", "https://mail/?to=a%40x%3Fsubject%3Db"],
])("corporate %s: a click on %s%s leads through %s", (isCorp, url, sign, expected) => {
  Object.assign(Environment, { isCorp });
  const { link, send } = drawLink(url, sign);
  // Read from the element, since the row's address is still escaped there: "&amp;amp;" is drawn as
  // "&amp;".
  const own = link.getAttribute("href");
  send("mousedown");
  expect(link.getAttribute("href")).toBe(expected);
  send("mouseleave");
  expect(link.getAttribute("href")).toBe(own);
  // By the keyboard there is no press.
  send("click");
  expect(link.getAttribute("href")).toBe(expected);
});

test("the mobile application opens links itself", () => {
  Object.assign(Environment, { isMobileApp: true });
  const told = vi.fn();
  page.applicationInterface = told;
  const { link, send } = drawLink("//x/?a&amp;b");
  send("click");
  // The host gets a whole address, with the protocol that "//x" lacks, and the link keeps its own.
  expect(told).toHaveBeenCalledExactlyOnceWith("externalLink", "http://x/?a&b");
  expect(link.getAttribute("href")).toBe("//x/?a&b");
});

test("an answer that comes while a link is pressed doesn't take it away from under the pointer", async () => {
  Object.assign(Environment, { isCorp: true });
  localStorage.clear();
  const url = "https://x.example/";
  const item = { type: "string", value: "about x", completed: true, ttl: 300 };
  // The answer is held back until the test lets it go, after the press.
  let reply = (_: Response) => {};
  const answer = new Promise<Response>((resolve) => {
    reply = resolve;
  });
  const ask = vi.fn(() => answer);
  vi.stubGlobal("fetch", ask);
  const { container } = mount(
    <FormattedDescription html={`<a href="${url}">link</a>`} hasQuellary />,
  );
  const link = container.querySelector("a") ?? container;
  await vi.waitFor(() => expect(ask).toHaveBeenCalled(), 5000);
  link.dispatchEvent(new MouseEvent("mousedown", { bubbles: true }));
  reply(Response.json({ data: { [url]: item } }));
  // Nothing should happen here, so there is no change to wait for, only time to give it.
  await new Promise((resolve) => setTimeout(resolve, 100));
  // A link that was hidden or taken out would have no height.
  expect(link.offsetHeight).toBeGreaterThan(0);
  // Letting go puts the true address back, and now the link may be replaced by the enriched one.
  link.dispatchEvent(new MouseEvent("mouseleave"));
  await vi.waitFor(() =>
    expect(container.querySelector(".QuellLink")?.textContent).toBe("about x"),
  );
  vi.unstubAllGlobals();
});
