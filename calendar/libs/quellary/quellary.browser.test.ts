/*
 * Drives Quellary in a real page against a stubbed fetch, which records the requests for links and
 * builds replies from `answer` and `extra`. Tests set these two before or while the links are
 * watched, then wait in real time until the shown text or the list of requests fits.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { QuellItem } from "./nodes.ts";
import { Quellary } from "./Quellary.ts";

type Answer = Partial<QuellItem> | undefined;

let requests: { links: string[]; referer: string }[];
/**
 * Called for each address of each request, so a test can change the reply halfway.
 */
let answer: (url: string) => Answer;
/**
 * Fields that stand beside `data` at the top of the reply.
 */
let extra: object;
let container: HTMLElement;
let quellary: Quellary;

/**
 * The given fields are spread last and so win: a `value` among them replaces the list with the
 * single text.
 */
const text = (value: string, fields = {}): Answer => ({
  type: "list",
  value: [{ type: "string", value }],
  completed: true,
  ttl: 300,
  ...fields,
});

beforeEach(() => {
  localStorage.clear();
  requests = [];
  extra = {};
  answer = (url) => text(`about ${url}`);
  vi.stubGlobal("fetch", async (address: string, { body }: { body: string }) => {
    // Questions for a person's name are answered before the body is read and are not recorded, so
    // `requests` counts only those for links.
    if (address.includes("/inflector")) {
      return Response.json({ name: "Anna", lastName: "Lee", isDismissed: true });
    }
    const request: { links: string[]; referer: string } = JSON.parse(body);
    requests.push(request);
    const data = Object.fromEntries(request.links.map((url) => [url, answer(url)]));
    return Response.json({ data, ...extra });
  });
  container = document.createElement("div");
  document.body.append(container);
  // Short times keep the waits of the tests short.
  quellary = new Quellary({ retryTimeout: 50, maxBufferTime: 20 });
});
afterEach(() => {
  // Comes before the stub is lifted, so the links are given up while fetch is still the false one.
  quellary.delConsumption(container);
  container.remove();
  vi.unstubAllGlobals();
});

const show = (html: string) => {
  // The links must be in place before the container is handed over; later ones are a case of their
  // own.
  container.innerHTML = html;
  quellary.addConsumption(container);
};
// biome-ignore lint/performance/useDomNodeTextContent: hidden links must not count.
const getShown = () => container.innerText.trim();
const pause = (time = 120) => new Promise((resolve) => setTimeout(resolve, time));

it("asks once for equal links, shows the answer in their place, and gives the plain ones back", async () => {
  show(
    '<a href="https://a.example">one</a> <a href="https://a.example">two</a> <a href="/x">x</a>',
  );
  // Expected without any wait: the two outer links are marked at once, and "/x" is not.
  expect(container.querySelectorAll(".QuellLink-Capture")).toHaveLength(2);
  await vi.waitFor(() =>
    expect(getShown()).toBe("about https://a.example about https://a.example x"),
  );
  // Two links with one address make one entry in one request.
  expect(requests.map(({ links }) => links)).toEqual([["https://a.example"]]);
  quellary.delConsumption(container);
  expect(getShown()).toBe("one two x");
  // No class that was put on an element may stay behind.
  expect(container.querySelector("[class]:not([class=''])")).toBe(null);
});

it("follows the page: new links, other addresses, changed words, and its own removal", async () => {
  show('<a href="https://a.example">one</a>');
  await vi.waitFor(() => expect(getShown()).toContain("about https://a.example"));
  container.querySelector("a")?.setAttribute("href", "https://b.example");
  container.append(document.createElement("br"));
  container.insertAdjacentHTML("beforeend", '<p><a href="https://a.example">again</a></p>');
  await vi.waitFor(() =>
    expect(getShown()).toMatch(/^about https:\/\/b.example\s+about https:\/\/a/),
  );
  // Its data was there already.
  expect(requests.flatMap(({ links }) => links)).toEqual([
    "https://a.example",
    "https://b.example",
  ]);
  // Nobody calls delConsumption here; leaving the document must be enough to bring the plain links
  // back.
  container.remove();
  await vi.waitFor(() => expect(container.querySelector(".QuellLink")).toBe(null));
});

it("sends at most fifty addresses at once, one request after the other", async () => {
  // Takes the default times instead of the short ones. The 120 addresses must go as 50, 50 and 20.
  quellary = new Quellary();
  show(
    Array.from({ length: 120 }, (_, at) => `<a href="https://a.example/${at}">${at}</a>`).join(" "),
  );
  await vi.waitFor(() => expect(requests.map(({ links }) => links.length)).toEqual([50, 50, 20]));
});

it("asks again and again for half an answer, and never shows it over a whole one", async () => {
  answer = () => text("half", { completed: false });
  show('<a href="https://a.example">one</a>');
  await vi.waitFor(() => expect(getShown()).toBe("half"));
  // Changed while the half answer is on the page, so only a further request can bring the new
  // text.
  answer = () => text("whole");
  await vi.waitFor(() => expect(getShown()).toBe("whole"));
});

it("does not flood a service whose answers never hold", async () => {
  extra = { drop_client_cache: true };
  show('<a href="https://a.example">one</a>');
  await pause(500);
  // At once, after 50, 100 and 200 ms.
  expect(requests.length).toBeLessThan(6);
  // With waits of 50, 100 and 200 ms the requests start near 0, 50, 150 and 350 ms, which makes
  // four. A steady wait of 50 ms would give about ten within the pause and fail.
  expect(requests.length).toBeGreaterThan(2);
});

it("keeps the calendar's token out of its requests", async () => {
  const { href } = location;
  // Changes the address without loading the page, which would end the test.
  history.replaceState(null, "", "?a=1&private_token=secret");
  show('<a href="https://a.example">one</a>');
  await vi.waitFor(() => expect(requests).toHaveLength(1));
  // Put back before the expectations, so that a failing one does not leave the changed address to
  // later tests.
  history.replaceState(null, "", href);
  expect(requests[0]?.referer).toMatch(/a=1/);
  expect(requests[0]?.referer).not.toContain("secret");
});

it("writes texts as text, people by name, and follows no address that is code", async () => {
  answer = () => ({
    type: "list",
    separator: ", ",
    completed: true,
    ttl: 1,
    value: [
      { type: "string", value: "<img src=x onerror=alert(1)>" },
      { type: "user", login: "anna" },
      {
        type: "string",
        value: "go",
        action: { event: "click", type: "halfscreenpreview", url: "javascript:alert(1)" },
      },
    ],
  });
  show('<a href="https://a.example">one</a> <a href="javascript:alert(1)">two</a>');
  // The separator stands between the three values, the tag shows as typed, and the second link
  // keeps its own word.
  await vi.waitFor(() => expect(getShown()).toBe("<img src=x onerror=alert(1)>, Anna Lee, go two"));
  // The text "go" is there, but its address must not have made it something to click.
  expect(container.querySelector("img, .QuellLink-Action")).toBe(null);
  expect(container.querySelector(".QuellLink-User_dismissed")?.getAttribute("href")).toMatch(
    /\/anna$/,
  );
});

it("opens a preview beside the page, and closes it by the same click", async () => {
  answer = () =>
    text("", {
      value: [
        {
          type: "string",
          value: "look",
          action: { event: "click", type: "halfscreenpreview", url: "https://p.example/" },
        },
      ],
    });
  show('<a href="https://a.example">one</a>');
  // A failed expectation makes waitFor try again; once it holds, the found element is what waitFor
  // returns.
  const action = await vi.waitFor(() => {
    const found = container.querySelector<HTMLElement>(".QuellLink-Action");
    expect(found).not.toBe(null);
    return found;
  });
  // Looked up at each call, since the card joins the page only with the first click.
  const getAddress = () =>
    document.querySelector("iframe.QuellLink-ActionCardFrame")?.getAttribute("src");
  action?.click();
  expect(getAddress()).toBe("https://p.example/");
  action?.click();
  // Null means that the frame is still in the page without a "src"; a missing frame would give
  // undefined.
  expect(getAddress()).toBe(null);
});
