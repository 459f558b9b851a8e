/*
 * Runs the whole greeting in a browser, from the button in the header to the slides and the form,
 * against a stubbed fetch. The stub answers from the variable issues and notes patched keys in
 * marked, so a test can change what the tracker knows and then cause a new load with a focus
 * event. Each test calls open first: it creates the root that afterEach unmounts.
 */
import { createRoot, type Root } from "react-dom/client";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { calendarServices } from "../../../settings.ts";
import { NewYear } from "./NewYear.tsx";

/**
 * Must build the names just as congrats.ts does, or the loader finds none of the fields.
 */
const field = (name: string) => `${calendarServices.congratulationFields}--${name}`;
/**
 * An unseen issue lacks the viewed field altogether, which the loader must take as not viewed.
 */
const makeIssue = (key: string, isViewed = false) => ({
  key,
  [field("message")]: `Message ${key}`,
  [field("image")]: "Хорошо!",
  [field("sender")]: { id: `sender ${key}`, display: `Sender ${key}`, self: "" },
  [field("receiver")]: { id: "receiver", display: "Receiver", self: "" },
  ...(isViewed ? { [field("isViewed")]: "true" } : {}),
});

let root: Root;
let marked: string[];
let issues: unknown[];

beforeEach(() => {
  marked = [];
  // Two of the three are unseen, so the badge starts at 2.
  issues = [makeIssue("1"), makeIssue("2"), makeIssue("3", true)];
  vi.stubGlobal("fetch", async (address: string, { method }: RequestInit) => {
    if (method === "PATCH") {
      // The key is what follows the last slash: an address that ends in "/issues/1" gives "1".
      marked.push(address.slice(address.lastIndexOf("/") + 1));
    }
    // The searches for received and for sent ones get the same issues, so both lists have three.
    return Response.json(issues);
  });
  // The place for the button lies outside the root, as in a page whose header is drawn apart from
  // the greeting.
  document.body.innerHTML =
    '<div id="header"><span data-new-year="2022"></span></div><div id="root"></div>';
});
afterEach(() => {
  root.unmount();
  vi.unstubAllGlobals();
});

async function open() {
  const container = document.getElementById("root");
  if (container) {
    root = createRoot(container);
    root.render(<NewYear lang="en" PersonCard={({ trigger }) => trigger} />);
  }
  // The pattern is open at its end, as the badge may add its count behind the year.
  await vi.waitFor(() => expect(document.getElementById("header")?.textContent).toMatch(/^2022/));
}
/**
 * Waits for a button or label with exactly this text, so a click may follow a change that is not
 * drawn yet.
 */
const click = async (text: string) => {
  const button = await vi.waitFor(() => {
    const found = [...document.querySelectorAll("button, label")].find(
      (each) => each.textContent === text,
    );
    expect(found).toBeDefined();
    return found;
  });
  await userEvent.click(button ?? document.body);
};
const getSlide = () => document.querySelector(".CongratsSlider")?.textContent ?? "";

it("counts what is unseen, and marks a congratulation only once it is shown", async () => {
  await open();
  await vi.waitFor(() => expect(document.querySelector(".Badge")?.textContent).toContain("2"));
  // The lists are loaded and counted by now, but the window is closed, and that alone must mark
  // nothing.
  expect(marked).toEqual([]);

  await click("2022");
  await vi.waitFor(() => expect(getSlide()).toContain("Message 1"));
  await vi.waitFor(() => expect(marked).toEqual(["1"]));
  // The first of the two buttons leads back, and from the first slide it goes round to the last:
  // (0 - 1 + 3) % 3 = 2, shown as "3 / 3".
  const [back] = document.querySelectorAll(".CongratsSlider-NavButton");
  await userEvent.click(back ?? document.body);
  await vi.waitFor(() => expect(getSlide()).toContain("Message 3"));
  expect(getSlide()).toContain("3 / 3");
  // The third one was viewed from the start, so showing it sends no request.
  expect(marked).toEqual(["1"]);
  await click("Sent congratulations");
  // The sent list has a slider with a position of its own, and so begins at the first slide.
  await vi.waitFor(() => expect(getSlide()).toContain("1 / 3"));
});

it("gives the focus back to its button, also when the last badge has gone meanwhile", async () => {
  await open();
  const isBadgeShown = () => document.querySelector(".Badge-Dot")?.checkVisibility();
  await vi.waitFor(() => expect(isBadgeShown()).toBe(true));
  await click("2022");
  await vi.waitFor(() => expect(getSlide()).toContain("Message 1"));
  // Only a viewed one is left, so the focus event below brings the count to 0 and hides the badge
  // while the window is still open.
  issues = [makeIssue("3", true)];
  window.dispatchEvent(new Event("focus"));
  await vi.waitFor(() => expect(isBadgeShown()).toBe(false));
  await userEvent.keyboard("{Escape}");
  await vi.waitFor(() => expect(document.activeElement?.textContent).toBe("2022"));
});

it("keeps what is read in its place while it loads anew", async () => {
  await open();
  await click("2022");
  await vi.waitFor(() => expect(getSlide()).toContain("Message 1"));
  // A promise that never settles keeps the new load pending for the rest of the test.
  const ask = vi.fn(() => new Promise(() => {}));
  vi.stubGlobal("fetch", ask);
  window.dispatchEvent(new Event("focus"));
  await vi.waitFor(() => expect(ask).toHaveBeenCalled());
  // Leaves time for a drawing: a spinner in place of the message would be there by the next line.
  await new Promise(requestAnimationFrame);
  expect(getSlide()).toContain("Message 1");
});

it("replies to the sender, and keeps him for the next congratulation", async () => {
  await open();
  await click("2022");
  await click("Reply");
  const getForm = () => document.querySelector("iframe")?.getAttribute("src");
  // 89349 is the survey for production and a language other than Russian; the query writes the
  // space of "sender 1" as a plus.
  await vi.waitFor(() =>
    expect(getForm()).toMatch(/89349\/\?iframe=1&lang=en&receiver=sender\+1$/),
  );
  await click("To congratulations");
  await click("Sent congratulations");
  // A sent congratulation shows its receiver as the other person, and offers no reply.
  await vi.waitFor(() => expect(getSlide()).toContain("Receiver"));
  expect(getSlide()).not.toContain("Reply");
  await click("To congratulate");
  // This time the header's button opened the form, so the receiver can only come from the earlier
  // reply.
  await vi.waitFor(() => expect(getForm()).toContain("receiver=sender"));
});

it("tells when the tracker can't be reached", async () => {
  // A rejected request makes the list null, which the slider shows as its error text.
  vi.stubGlobal("fetch", () => Promise.reject(new TypeError("offline")));
  await open();
  await click("2022");
  await vi.waitFor(() => expect(getSlide()).toContain("Something went wrong"));
});
