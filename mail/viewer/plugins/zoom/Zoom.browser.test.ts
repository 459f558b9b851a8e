/*
 * Runs the Zoom plugin in a real browser, through a PluginsEngine, and watches the height of the
 * card around a letter. Nothing in the test calls the zoom directly: it changes the content, lets
 * the plugin refit and polls until the height has settled.
 */
import { expect, test, vi } from "vitest";
import { PluginsEngine } from "../../PluginsEngine.ts";
import { toPluginData } from "../../pluginData.fixture.ts";
import { WidgetsRoot } from "../../WidgetsRoot.tsx";
import { Zoom } from "./Zoom.ts";

const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="900" height="600"/>',
)}`;

/**
 * The outer div is the 300px card and the inner one holds the letter. The plugin takes its
 * container from `parentElement`, so this nesting matters.
 */
function draw(body: string) {
  document.body.innerHTML = `<div style="position: relative; width: 300px"><div></div></div>`;
  const container = document.body.querySelector("div") ?? document.body;
  const bodyNode = container.querySelector("div") ?? document.body;
  const engine = new PluginsEngine([() => new Zoom({ isIos: false })], vi.fn(), vi.fn());
  engine.processMessageBody(
    toPluginData({ body }),
    bodyNode,
    new WidgetsRoot({ pluginsEngine: engine }),
  );
  return { engine, bodyNode, container };
}

test("the card follows whatever changes the height of its letter", async () => {
  const { engine, bodyNode, container } = draw(`<p>Hello</p><img src="${PICTURE}" alt="">`);
  expect(container.offsetHeight).toBeLessThan(100);
  // The picture is 900 by 600, so at the card's width of 300 it is about 200 high, and the
  // paragraph takes the total above that.
  await vi.waitFor(() => expect(container.offsetHeight).toBeGreaterThan(200));
  const withPicture = container.offsetHeight;

  // As a quote is drawn: later, by somebody else.
  bodyNode.insertAdjacentHTML(
    "beforeend",
    `<style>:not(:checked) + hr { display: none }</style>
    <input type="checkbox"><hr style="height: 200px">
    <details><summary>More</summary><div style="height: 100px"></div></details>`,
  );
  engine.handleMessageBodyResize();
  await vi.waitFor(() => expect(container.offsetHeight).toBeGreaterThan(withPicture));
  const closed = container.offsetHeight;
  bodyNode.querySelector("summary")?.click();
  // A precision of -1 allows a difference of less than 5 pixels.
  await vi.waitFor(() => expect(container.offsetHeight).toBeCloseTo(closed + 100, -1));
  bodyNode.querySelector("input")?.click();
  await vi.waitFor(() => expect(container.offsetHeight).toBeGreaterThan(closed + 300));

  // Asks for a refit right before the unmount, which has to drop it. The width changes afterwards,
  // so a late refit would show in the style.
  engine.handleMessageBodyResize();
  engine.handleMessageBodyWillUnmount(bodyNode);
  container.style.width = "200px";
  const { cssText } = container.style;
  bodyNode.querySelector("summary")?.click();
  window.dispatchEvent(new Event("resize"));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(container.style.cssText).toBe(cssText);
});
