/*
 * Checks how the thread page starts under different conditions: with a spying native object or
 * none, in an old web view, and with various template values. Each test opens a page of its own,
 * since libraries and values take effect while it loads. What came of it is read by evaluating
 * expressions in the page or by calling its functions. The last tests cover two helpers that are
 * called outside `thread`: the scrolling style and the calls with stored arguments.
 */
import { expect, it } from "vitest";
import { openPage } from "../../host/openPage.ts";

it("says that it is ready before it takes commands", async () => {
  // Takes the place of the native object and notes, with each event, whether `thread` exists at
  // that moment.
  const spy = `var atReady = []; var native = mail;
    mail = { onEvent: function (name, args) { atReady.push([name, args, typeof thread]); } };`;
  // The spy has to come before `thread.js`, or the event would be gone before anyone listens.
  // Encoding keeps its quotes, braces and line break intact in the address.
  const page = await openPage("mail/thread", {
    values: { libraries: [`data:text/javascript,${encodeURIComponent(spy)}`, "thread.js"] },
  });
  // Exactly one event, without arguments, and `thread` not yet defined when it came.
  expect(await page.view.evaluate("atReady")).toEqual([["DOMReady", [], "undefined"]]);
  expect(await page.call("thread.getMessagesCount")).toBe(0);
});

it("starts without the native object", async () => {
  const page = await openPage("mail/thread", { native: false });
  expect(await page.call("thread.getMessagesCount")).toBe(0);
});

it("asks for an update in a web view of 2017, and doesn't break there", async () => {
  // The first library deletes `globalThis`, so any script after it that reads the bare name would
  // throw.
  const { view } = await openPage("mail/thread", {
    isOld: true,
    values: { libraries: ["data:text/javascript,delete window.globalThis", "thread.js"] },
  });
  // This is the English `unsupportedBrowserLinkText` of strings.ts; the wait fails if the link
  // never shows.
  await view.getByRole("link", { name: "How to update" }).waitFor();
});

it("shows mails with styles where arrays and elements can do less", async () => {
  const page = await openPage("mail/thread", { isOld: true, values: { isNewBody: false } });
  const body = "<style>b { color: red }</style><b>Hello</b>";
  const fields = { from: [], to: [], cc: [], hidden: [] };
  const message = { mid: "1", timestamp: 1, read: true, labels: [], fields, body };
  await page.call("thread.addMessages", [message], false);
  await page.view.locator("b", { hasText: "Hello" }).waitFor({ timeout: 5000 });
});

it("is dark before any script runs", async () => {
  // With neither libraries nor style sheets, the class and the colour can come only from the page
  // itself.
  const values = { "dark-theme": true, "css-path": [], libraries: [] };
  const { view } = await openPage("mail/thread", { values });
  expect(await view.getAttribute("body", "class")).toBe("is-dark-theme");
  const background = "getComputedStyle(document.body).backgroundColor";
  expect(await view.evaluate(background)).toBe("rgb(27, 30, 37)");
});

it("has the ground of the theme that it changes to", async () => {
  const page = await openPage("mail/thread", { values: { "dark-theme": true } });
  await page.call("thread.toggleDarkTheme", false, true);
  const background = "getComputedStyle(document.body).backgroundColor";
  expect(await page.view.evaluate(background)).toBe("rgb(238, 240, 244)");
});

it("gives every template value to the page", async () => {
  const texts = {
    folderTitle: "localization-folder",
    labelsTitle: "localization-labels",
    toTitle: "localization-to",
    fromTitle: "localization-from",
    ccTitle: "localization-cc",
    bccTitle: "localization-bcc",
    loadMoreTitle: "localization-load-more",
    showQuotationTitle: "localization-show-quote",
    hideQuotationTitle: "localization-hide-quote",
    draftTitle: "localization-draft",
    noAddress: "localization-no-address",
    phishingTitle: "localization-phishing-title",
    phishingText: "localization-phishing-text",
    phishingDeleteButtonText: "localization-phishing-delete-button-text",
    phishingMoreInfoButtonText: "localization-phishing-more-info-button-text",
  };
  // Adds what is hard to carry into a script: quotes, an ampersand, a closing script tag and, at
  // the end, one backslash. The text has to arrive unchanged, neither cut off nor escaped twice.
  const toText = (placeholder: string) => `"${placeholder}" & </script> \\`;
  const page = await openPage("mail/thread", {
    language: "tr",
    device: "tablet",
    values: {
      isNewBody: false,
      "smart-darken": false,
      "long-tap-timeout": 350,
      "disable-zqbble-selection": true,
      "has-phishing-message": true,
      "show-download-button": false,
      ...Object.fromEntries(Object.values(texts).map((name) => [name, toText(name)])),
    },
  });
  // The parentheses make this an object; bare braces would be read as a block.
  const globals =
    "({ locale, isNewBody, isNewBodyBars, Localizations, ThreadSettings, AttachesSettings })";
  // `isNewBodyBars`, `darkTheme` and `showKovraButton` aren't among the values given above: they
  // show what the page has without them.
  expect(await page.view.evaluate(globals)).toEqual({
    locale: "tr",
    isNewBody: false,
    isNewBodyBars: true,
    Localizations: Object.fromEntries(
      Object.entries(texts).map(([field, name]) => [field, toText(name)]),
    ),
    ThreadSettings: {
      darkTheme: false,
      smartDarken: false,
      device: "tablet",
      longTapTimeout: 350,
      isZqbbleSelectionDisabled: true,
      hasPhishingMessage: true,
    },
    AttachesSettings: { showKovraButton: true, showDownloadButton: false },
  });
});

it("turns momentum scrolling off and on", async () => {
  const page = await openPage("mail/thread");
  const count = () => page.view.locator("#overflowScrollingStyle").count();
  await page.call("removeScrollingStyle");
  expect(await count()).toBe(0);
  // There is nothing left to remove, and this call leaves no debt: the two additions then make two
  // elements, and the last removal takes one of them, which leaves 1.
  await page.call("removeScrollingStyle");
  await page.call("addScrollingStyle");
  await page.call("addScrollingStyle");
  await page.call("removeScrollingStyle");
  expect(await count()).toBe(1);
});

// `result` lists the calls, each with its arguments. An empty array still makes a call, one
// without arguments; an object that merely has a length, or broken JSON, makes none.
it.each([
  { stored: '["a", {"b": [1]}]', result: [["a", { b: [1] }]] },
  { stored: "[]", result: [[]] },
  { stored: '{"length": 1}', result: [] },
  { stored: "[1", result: [] },
])("calls a page function with the stored arguments $stored", async ({ stored, result }) => {
  const page = await openPage("mail/thread", { native: { getProxiedJsParams: stored } });
  // Strict mode leaves `this` undefined in a plain call, so a call with any other `this` would be
  // noted as `false`. The empty catch allows for an error: only the calls count here.
  const called = await page.view.evaluate(`(() => {
    "use strict";
    const calls = [];
    const command = function (...args) { calls.push(this === undefined && args); };
    try { proxiedJsCall(command, "request 1"); } catch {}
    return calls;
  })()`);
  expect(called).toEqual(result);
  expect(await page.calls("getProxiedJsParams")).toEqual([["request 1"]]);
});
