/*
 * Drives the translation bar in a browser as a reader would, with a fixture in place of the page
 * translator. show mounts a German message with one plugin and waits for its bar; the tests then
 * press controls and compare texts, host calls and logged metrics. They cover choosing languages,
 * translating and reverting, closing, and a host that fails to deliver its languages.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mountMessage } from "../../mountMessage.fixture.tsx";
import { TranslateMessageBar } from "./TranslateMessageBar.ts";
import type { TranslateBarParams } from "./types.ts";
import "./pageTranslator.fixture.js";

const langs = { de: "German", en: "English", tr: "Turkish" };

async function show(params: TranslateBarParams = {}, isTouch = false) {
  const plugin = new TranslateMessageBar({
    // A test's own params come after this and can replace it.
    initHandler: async () => ({ langs, recent: ["tr"] }),
    ...params,
  });
  const message = mountMessage([plugin], { lang: "de", body: "Hallo" }, { isTouch });
  // The languages arrive asynchronously, and the bar is not drawn before them.
  await vi.waitFor(() => expect(message.shown()).toEqual(["TranslateMessageBar"]));
  const popup = () => {
    const popups = [...document.querySelectorAll(".qa-MessageViewer-LanguagePopup")];
    // Popups can be in the document while hidden, so just the visible ones count, and there may be
    // one at most.
    const [shown, ...others] = popups.filter((element) =>
      element.checkVisibility({ visibilityProperty: true }),
    );
    expect(others).toEqual([]);
    return shown;
  };
  return {
    ...message,
    plugin,
    press: (name: string) => message.find(name).click(),
    popup,
    items: () =>
      [...(popup()?.querySelectorAll(".Menu-Item") ?? [])].map(({ textContent }) => textContent),
    texts: () => message.find("TranslateMessageBar").textContent,
  };
}

test.each([false, true])("languages are found and chosen, on touch: %s", async (isTouch) => {
  // Its answer becomes the new recent list, which the second menu below shows in place of
  // "Turkish".
  const updateRecent = vi.fn(async () => ["en"]);
  const { press, popup, items, texts, metrics } = await show({ updateRecent }, isTouch);
  // Takes what was logged while the bar appeared, so that the later call returns the clicks alone.
  await metrics();
  press("TranslateControls-from");
  // The recent languages stand first and are repeated in the full list, which is sorted by name.
  await vi.waitFor(() => expect(items()).toEqual(["Turkish", "English", "German", "Turkish"]));
  const field = popup()?.querySelector("input");
  // The search ignores case and matches inside a name: "GLI" finds "English".
  await userEvent.fill(field ?? document.body, "GLI");
  expect(items()).toEqual(["English"]);
  await userEvent.click(popup()?.querySelector(".Menu-Item") ?? document.body);
  await vi.waitFor(() => expect(popup()).toBeUndefined());
  // It was the target's language: the two have changed places.
  expect(texts()?.toLowerCase()).toMatch(/english.*german/);
  // One call, with the code of the picked language; the one that moved to the other side is not
  // reported.
  expect(updateRecent.mock.calls).toEqual([["en"]]);

  press("TranslateControls-to");
  await vi.waitFor(() => expect(items()).toEqual(["English", "English", "German", "Turkish"]));
  expect(await metrics()).toEqual([
    "Widgets: Translator: Click on Message language",
    "Widgets: Translator: Click on Translate to",
  ]);
  // On touch the popup is a drawer, closed by a press beside it; on desktop there is no overlay
  // and Escape closes it.
  const overlay = popup()?.querySelector<HTMLElement>(".Drawer-Overlay");
  await (overlay ? overlay.click() : userEvent.keyboard("{Escape}"));
  await vi.waitFor(() => expect(popup()).toBeUndefined());
});

test("the bar waits for its translation, then offers an answer and the way back", async () => {
  const replyWithTranslator = vi.fn();
  const { press, find, popup, texts, metrics, container } = await show({ replyWithTranslator });
  await metrics();
  press("TranslateControls-Button");
  // While the translation runs the bar cannot be closed, nor can a language menu be opened.
  await vi.waitFor(() => expect(find("Widget-Close").getAttribute("aria-disabled")).toBe("true"));
  press("TranslateControls-to");
  expect(popup()).toBeUndefined();

  await vi.waitFor(() => expect(texts()).toContain("Translated into English"));
  press("RevertControls-answer");
  // The host gets the message's id, then its own language and the one it was translated into.
  expect(replyWithTranslator.mock.calls).toEqual([["7", "de", "en"]]);
  press("RevertControls-revert");
  // Back in the initial state the bar offers the translation again, and the body has its first
  // text.
  await vi.waitFor(() => expect(texts()).toContain("Translate into English"));
  expect(container.querySelector(".body")?.textContent).toBe("Hallo");
  expect(await metrics()).toEqual([
    "Widgets: Translator: Click on translate",
    "Widgets: Translator: Click on Answer with translate",
    "Widgets: Translator: Revert translation click",
  ]);
});

test("a closed bar comes back with the next body", async () => {
  const onBarClose = vi.fn();
  const { press, shown, update, metrics } = await show({ onBarClose });
  press("Widget-Close");
  await vi.waitFor(() => expect(shown()).toEqual([]));
  expect(onBarClose.mock.calls).toEqual([["7"]]);
  // A new body works out the visibility afresh, so closing holds for the body it was done on. That
  // is why "Show" is logged a second time.
  update({ body: "Noch etwas" });
  await vi.waitFor(() => expect(shown()).toEqual(["TranslateMessageBar"]));
  expect(await metrics()).toEqual([
    "Widgets: Translator: Show",
    "Widgets: Translator: Click on close",
    "Widgets: Translator: Show",
  ]);
});

test("a host that fails has no bar, and is asked once", async () => {
  // Silences the console, where the failure may be written.
  const write = vi.spyOn(console, "error").mockImplementation(() => {});
  const initHandler = vi.fn(() => Promise.reject(new Error("offline")));
  const plugin = new TranslateMessageBar({ initHandler });
  const { shown } = mountMessage([plugin], { lang: "de" });
  await vi.waitFor(() => expect(initHandler).toHaveBeenCalled());
  // The component has asked already. This second call resolves although the handler was rejected,
  // and doesn't reach the handler again.
  await expect(plugin.initConfig()).resolves.toBeUndefined();
  expect(initHandler).toHaveBeenCalledTimes(1);
  // Without languages the config is never ready, so the bar stays undrawn even for a foreign
  // message.
  expect(shown()).toEqual([]);
  write.mockRestore();
});
