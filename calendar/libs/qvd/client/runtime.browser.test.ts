/*
 * Renders marked-up text into the page and clicks on it. Importing the runtime once is enough,
 * because its listeners sit on the document and outlive each new body. The style sheet is needed
 * too, as the tests tell shown from hidden by measured heights.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { qvdTransform } from "../transform.ts";
import "./qvd.css";
import "./runtime.ts";

const tabs = "{% list tabs %}\n\n- One\n\n  first\n\n- Two\n\n  second\n\n{% endlist %}";

beforeEach(() => {
  const { html } = qvdTransform(
    `${tabs}\n\n${tabs}\n\n{% cut "More" %}\n\nhidden\n\n{% endcut %}\n\n\`\`\`\na <b>\n\`\`\``,
  ).result;
  document.body.innerHTML = `<div class="qvd">${html}</div>`;
});
afterEach(() => vi.restoreAllMocks());

/**
 * Must bubble, or the click would never reach the listeners on the document.
 */
const click = (target: Element | null | undefined) =>
  target?.dispatchEvent(new MouseEvent("click", { bubbles: true }));
const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
/**
 * An element that is not displayed has an offsetHeight of 0.
 */
const shownPanels = () => all(".qvd-tab-panel").map((panel) => panel.offsetHeight > 0);

it("shows the panel of the clicked tab, and leaves other tabs alone", () => {
  // Two blocks of two tabs each, so the first pair of values belongs to the first block.
  expect(shownPanels()).toEqual([true, false, true, false]);
  click(all(".qvd-tab")[1]);
  expect(shownPanels()).toEqual([false, true, true, false]);
  expect(all('[aria-selected="true"][tabindex="0"]').map((tab) => tab.textContent)).toEqual([
    "Two",
    "One",
  ]);
});

it("opens and closes a cut", () => {
  const [title] = all(".qvd-cut-title");
  const [content] = all(".qvd-cut-content");
  expect(content?.offsetHeight).toBe(0);
  click(title);
  expect(title?.parentElement?.className).toBe("qvd-cut open");
  click(title);
  expect(title?.parentElement?.className).toBe("qvd-cut");
});

it("copies code, and shows the check mark of this very button once it is copied", async () => {
  const write = vi.spyOn(navigator.clipboard, "writeText").mockResolvedValue();
  const [button] = all(".qvd-clipboard-button");
  const animation = button?.querySelector<SVGAnimationElement>('[id^="visibile"]');
  const begin = vi.spyOn(SVGAnimationElement.prototype, "beginElement");
  click(button);
  expect(write).toHaveBeenCalledWith("a <b>\n");
  // The contexts hold the `this` of each call, so this proves both a single start and the right
  // element.
  await vi.waitFor(() => expect(begin.mock.contexts).toEqual([animation]));
  write.mockRejectedValue(new Error("denied"));
  click(button);
  await Promise.resolve();
  // Still the one start from before: the refused copy has added none.
  expect(begin).toHaveBeenCalledTimes(1);
});

it("takes a click on the button's lines for one on the button", () => {
  const path = document.querySelector(".qvd-clipboard-button path");
  expect(path && getComputedStyle(path).pointerEvents).toBe("none");
});
