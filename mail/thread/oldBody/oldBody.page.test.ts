/*
 * Drives the whole thread page from the side of the native application: calls go in through
 * page.call, and the messages sent back are compared. Covered are the phishing warning, the scroll
 * position when a picture loads late, and the translator banner. The threads open with the older
 * body unless a test asks otherwise.
 */
import { expect, test } from "vitest";
import type { LoadedPage } from "../../../host/LoadedPage.ts";
import { openPage } from "../../../host/openPage.ts";
import type { TranslatorRecord } from "../types.ts";

/**
 * The translator key is added only when a record is given, so a plain message has no such field at
 * all.
 */
const message = (mid: string, translator?: TranslatorRecord) => ({
  mid,
  body: "<p>Text</p>",
  timestamp: 1,
  read: true,
  isCollapsed: false,
  labels: [],
  fields: { from: [{ email: "a@b.example" }], to: [], cc: [], hidden: [] },
  ...(translator && { translator }),
});

/**
 * The given values come last and may therefore override isNewBody as well.
 */
const openThread = (values = {}, isNewBody = false) =>
  openPage("mail/thread", { values: { isNewBody, ...values } });

test("a thread of one phishing message says so", async () => {
  const page = await openThread({ "has-phishing-message": true, "dark-theme": true });
  const isShown = () => page.view.locator(".phishingAlert-header.is-dark-theme").isVisible();
  await page.call("thread.addMessages", [message("1")], false);
  expect(await isShown()).toBe(true);

  await page.tap(".phishingAlert-buttons_action");
  await page.tap(".phishingAlert-buttons_info");
  // The outer list holds the calls and the inner ones their arguments: one deletion that names the
  // message, and one request for information without arguments.
  expect(await page.sent("phishing.delete")).toEqual([["1"]]);
  expect(await page.sent("phishing.info")).toEqual([[]]);
  // Tapping the buttons doesn't take the warning away.
  expect(await isShown()).toBe(true);

  await page.call("thread.addMessages", [message("2")], false);
  // The warning is for a thread of exactly one message, so a second message removes it.
  expect(await isShown()).toBe(false);
  expect(await page.sent("phishing.didMount")).toEqual([[]]);
  await page.call("thread.removeMessage", "2");
  // With one message left the warning is mounted anew, which sends the event a second time.
  expect(await page.sent("phishing.didMount")).toEqual([[], []]);
});

test("a picture that arrives above the reader moves nothing", async () => {
  const page = await openThread();
  const lines = Array.from({ length: 90 }, (_, line) => `<p id="line${line}">Line</p>`).join("");
  // The picture has no source yet and stands above all the lines, so its loading pushes the text
  // down unless the page makes up for it.
  const body = `<img id="late">${lines}`;
  await page.call("thread.addMessages", [{ ...message("1"), body }], false);
  const line = page.view.locator("#line40");
  const top = () => line.evaluate((element) => element.getBoundingClientRect().top);
  await line.evaluate((element) => scrollBy(0, element.getBoundingClientRect().top - 300));
  // The tolerance is half of ten to the power 0.5, about 1.6 pixels.
  expect(await top()).toBeCloseTo(300, -0.5);

  const mailHeight = () =>
    page.view.locator(".message-body-wrapper").evaluate((e) => e.clientHeight);
  const before = await mailHeight();
  await page.view.locator("#late").evaluate((image) => {
    image.setAttribute("src", "/mailbox/pictures/lake.svg");
  });
  // Waits until the picture has really taken more than 200 pixels; without that, an unmoved line
  // would prove nothing.
  await expect.poll(mailHeight).toBeGreaterThan(before + 200);
  // A precision of -1 allows up to 5 pixels, far less than the growth of the mail. Polling leaves
  // the page time to correct its position.
  await expect.poll(top).toBeCloseTo(300, -1);
});

const RECORD: TranslatorRecord = {
  sourceLang: "Spanish",
  targetLang: "English",
  submitButtonText: "Translate",
};
/**
 * The order matters: the expected messages are listed in the order of these taps.
 */
const PARTS = [
  ".translator-langSelect >> nth=0",
  ".translator-langSelect >> nth=1",
  ".translator-submitButton",
  ".translator-closeButton",
];

/** What the native application hears when every part of the banner is tapped. */
async function tapAll(page: LoadedPage) {
  for (const part of PARTS) {
    await page.tap(part);
  }
  // Other messages of the page are filtered out, so only the translator's own names are compared.
  const heard = await page.messages();
  return heard.filter(([name]) => name.startsWith("translator.")).map(([name]) => name);
}

// Each case gives the flags of the record, the messages expected without their common prefix, and
// the number of carets. Fixed languages silence both language buttons and remove their carets;
// loading silences only the submit button.
test.each([
  {
    name: "plain",
    flags: {},
    heard: ["tap.source.lang", "tap.target.lang", "submit", "disable"],
    carets: 2,
  },
  {
    name: "with fixed languages",
    flags: { selectionDisabled: true },
    heard: ["submit", "disable"],
    carets: 0,
  },
  {
    name: "at work",
    flags: { loading: true },
    heard: ["tap.source.lang", "tap.target.lang", "disable"],
    carets: 2,
  },
])("the translator, $name, hears the taps that mean something", async (state) => {
  const page = await openThread();
  await page.call("thread.addMessages", [message("1", { ...RECORD, ...state.flags })], false);
  expect(await tapAll(page)).toEqual(state.heard.map((name) => `translator.${name}`));
  expect(await page.view.locator(".translator-langSelect-arrowIcon").count()).toBe(state.carets);
});

test("the translator is labelled for whoever reads it", async () => {
  const page = await openThread();
  const labels = () =>
    page.view
      .locator(".translator [aria-label]")
      .evaluateAll((elements) => elements.map((element) => element.getAttribute("aria-label")));
  // The error message is there so that its line is drawn and its label can be checked.
  const record = { ...RECORD, errorMessage: "Not now" };
  await page.call("thread.addMessages", [message("1", record)], false);
  expect(await labels()).toEqual([
    "WEMU_ReactTranslatorLangSelector",
    "WEMU_ReactTranslatorControls",
    "Translate",
    "WEMU_ReactTranslatorCloseButton",
    "WEMU_ReactTranslatorErrorMessage",
  ]);
  // From here on the names for automation give way to spoken texts. The two containers and the
  // error line have none and drop out, while the language buttons gain theirs, so five labels
  // become four.
  await page.call("thread.setSettings", { isVoiceOverRunning: true });
  expect(await labels()).toEqual([
    "Translate. Translate email from: Spanish",
    "to: English",
    "Translate",
    "Translate. Close",
  ]);

  // The new record has no error message, and the earlier one must not linger: the update replaces
  // the record instead of merging into it.
  await page.call("thread.updateMessages", [
    { ...message("1"), translator: { ...RECORD, hideCloseButton: true } },
  ]);
  expect(await page.view.locator(".translator-closeButton, .translator-errorMessage").count()).toBe(
    0,
  );
});
