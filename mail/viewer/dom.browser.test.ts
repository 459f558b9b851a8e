/*
 * Checks that the DOM helpers parse markup without running it, keep text children as text, and do
 * not count a node as its own child.
 */
import { expect, test, vi } from "vitest";
import { createElement, createElementFromHTML, isChild } from "./dom.ts";

test("markup becomes its root element, and nothing in it loads or runs", async () => {
  const run = vi.fn();
  vi.stubGlobal("run", run);
  // A div's parser would drop a row outside a table, but a template keeps it. The source is no
  // image, so loading it would fire onerror.
  const markup = '<tr><td><img src="data:," onerror="run()">text</td></tr>';
  expect(createElementFromHTML(markup)?.outerHTML).toBe(markup);
  // The error event would come asynchronously, so the check has to wait for it.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(run).not.toHaveBeenCalled();
  vi.unstubAllGlobals();
});

test("an element is made with its attributes, and its texts stay texts", () => {
  const element = createElement("p", { title: "a" }, ["<b>1</b>", createElement("i", {})]);
  expect(element.outerHTML).toBe('<p title="a">&lt;b&gt;1&lt;/b&gt;<i></i></p>');
  const child = element.querySelector("i") ?? element;
  const wrapped = createElement("div", {}, [element]);
  expect([isChild(wrapped, child), isChild(child, child), isChild(child, wrapped)]).toEqual([
    true,
    false,
    false,
  ]);
});
