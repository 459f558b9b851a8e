/*
 * Checks where the page ends up when the thread is told to scroll to a mail, with animation and
 * without. The tests mount thirty mails, more than the window can show, and compare the root's
 * scrollTop with the place of the card measured in the page.
 */
import { beforeEach, expect, it } from "vitest";
import { page } from "vitest/browser";
import { events } from "../shared/eventBus.ts";
import { message, mountThread } from "./mountThread.fixture.tsx";

const root = document.documentElement;
/**
 * The largest scrollTop that the page can reach.
 */
const end = () => root.scrollHeight - innerHeight;
/**
 * Adding scrollTop turns the place in the window into one in the page, which stays the same while
 * scrolling. A missing card gives NaN, which equals no scroll position and fails the comparison.
 */
const placeOf = (mid: string) => {
  const card = document.querySelector(`.message-snippet[data-mid="${mid}"]`);
  return Math.round((card?.getBoundingClientRect().top ?? Number.NaN) + root.scrollTop);
};

beforeEach(() => page.viewport(390, 600));

function mountLongThread() {
  const { thread } = mountThread();
  const mids = Array.from({ length: 30 }, (_, index) => `m${index}`);
  thread.addMessages(
    mids.map((mid) => message(mid)),
    false,
  );
  return thread;
}

// The start and the goal are functions because places exist only once the thread is mounted.
it.each<{ name: string; from: () => number; to: string; gives: () => number }>([
  { name: "down", from: () => 0, to: "m9", gives: () => placeOf("m9") },
  { name: "up from the page's end", from: end, to: "m3", gives: () => placeOf("m3") },
  {
    name: "up by a little from the end",
    from: () => placeOf("m12") + 15,
    to: "m12",
    gives: () => placeOf("m12"),
  },
  {
    name: "down to the end, when the card can't reach the top",
    from: () => 100,
    to: "m29",
    gives: end,
  },
  { name: "nowhere, without such a card", from: () => 50, to: "none", gives: () => 50 },
])("scrolls $name", async ({ from, to, gives }) => {
  const thread = mountLongThread();
  root.scrollTop = from();
  const startedAt = performance.now();
  thread.scrollToMessageWithMID(to, true);
  // An animated scroll must not have moved anything yet when the call returns.
  expect(Math.round(root.scrollTop)).toBe(Math.round(from()));
  await expect.poll(() => Math.abs(root.scrollTop - gives())).toBeLessThan(1);
  expect(performance.now() - startedAt).toBeLessThan(600);
  // Having arrived, the page has to stay: a late animation step would show up within this wait.
  await new Promise((done) => setTimeout(done, 60));
  expect(Math.abs(root.scrollTop - gives())).toBeLessThan(1);
});

it("leaves the page to the reader's finger when the card is in its place already", async () => {
  const thread = mountLongThread();
  thread.scrollToMessageWithMID("m5", false);
  thread.scrollToMessageWithMID("m5", true);
  // Stands for the reader's finger. The second call had no way to go, so no animation may be left
  // that pulls the page back.
  root.scrollTop -= 80;
  const { scrollTop } = root;
  await new Promise((done) => setTimeout(done, 60));
  expect(root.scrollTop).toBe(scrollTop);
});

it("jumps without animation or without a duration, and on the event", () => {
  const thread = mountLongThread();
  thread.scrollToMessageWithMID("m5", false);
  expect(Math.round(root.scrollTop)).toBe(placeOf("m5"));
  thread.scrollToMessageWithMID("m7", true, 0);
  expect(Math.round(root.scrollTop)).toBe(placeOf("m7"));
  events.emit("ScrollToMessage", "m2");
  expect(Math.round(root.scrollTop)).toBe(placeOf("m2"));
  thread.clear();
  expect(root.scrollTop).toBe(0);
});

it("isn't led astray by a mail", () => {
  const thread = mountLongThread();
  // The text of m1 now carries the same data-mid as the card of m9, so a search by that attribute
  // alone could stop at the paragraph. The longer body may also shift the cards, which is why the
  // goal is measured afterwards.
  thread.extendMessage("m1", { body: `<p data-mid="m9">Mail</p>`, isCollapsed: false });
  thread.scrollToMessageWithMID("m9");
  expect(Math.round(root.scrollTop)).toBe(placeOf("m9"));
});
