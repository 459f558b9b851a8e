/*
 * Runs the built thread page in a browser and calls it as the native application does, to see that
 * a reply under way survives what happens around it. Each test opens its own page, feeds it mails
 * through thread calls, then taps, drags or types and compares the messages that the page sent.
 * The caret can't be read from those messages, so the tests type once more and look where the
 * letters land.
 */
import { expect, it } from "vitest";
import { openPage } from "../../../host/openPage.ts";

const items = ["Ok", "I'll look at it tomorrow", "Sorry, I can't make it"];
const message = {
  mid: "m",
  timestamp: 1,
  read: true,
  labels: [],
  fields: { from: [], to: [], cc: [], hidden: [] },
  body: "Hello",
  quickReply: { placeholderText: "Reply", data: { items: items.map((text) => ({ text })) } },
};

it("keeps the typed text and the caret whatever the native application changes", async () => {
  const page = await openPage("mail/thread");
  await page.call("thread.addMessages", [message], true);
  await page.tap("#js-qr-m");
  await page.view.keyboard.type("one three");
  // Five steps back over "three" leave the caret right after "one ".
  for (let letter = 0; letter < 5; letter++) {
    await page.view.keyboard.press("ArrowLeft");
  }
  // Hands back the very text that is in the box, which must not count as a reason to write it
  // again.
  await page.call("thread.setQRValues", { m: "one three" });
  // The update leaves the body out and names just what changes: an active send button, no
  // suggestions and a new attachment.
  const { body, ...known } = message;
  const quickReply = { ...message.quickReply, isActive: true, data: {} };
  const file = { hid: "1", name: "Plan.pdf" };
  await page.call("thread.updateMessages", [{ ...known, quickReply, attachments: [file] }], false);
  await page.call("thread.toggleDarkTheme", true, true);
  await page.call("thread.setVoiceOverRunning", true);
  await page.call("thread.addMessages", [{ ...message, mid: "newer", timestamp: 2 }], true);
  // Had any of the calls above moved the caret or the focus, these letters would land elsewhere or
  // nowhere.
  await page.view.keyboard.type("two ");
  expect(await page.view.locator("#js-qr-m").innerText()).toBe("one two three");
  expect((await page.sent("quickReply.input")).pop()).toEqual([
    "m",
    "one two three",
    "false",
    "one two three",
  ]);
});

// The second run takes moveBefore away from the browser, so the page has to keep the caret without
// that method, which moves an element without resetting its state.
it.each(["", "delete Element.prototype.moveBefore"])(
  "keeps the caret while its mail changes places in the list: %s",
  async (age) => {
    const page = await openPage("mail/thread");
    await page.view.evaluate(age);
    // The timestamps are 9, 8 and 7, so b starts in the middle.
    const list = ["a", "b", "c"].map((mid, place) => ({ ...message, mid, timestamp: 9 - place }));
    await page.call("thread.addMessages", list, true);
    await page.tap("#js-qr-b");
    await page.view.keyboard.type("one three");
    for (let letter = 0; letter < 5; letter++) {
      await page.view.keyboard.press("ArrowLeft");
    }
    // With 10 the mail b is newer than both others, with 1 it is older than both, so it goes from
    // one end of the list to the other.
    for (const timestamp of [10, 1]) {
      await page.call("thread.updateMessages", [{ ...list[1], timestamp }], false);
      await page.call("thread.addMessages", [], true);
    }
    await page.view.keyboard.type("two ");
    expect(await page.view.locator("#js-qr-b").innerText()).toBe("one two three");
  },
);

it("tells a tap on a suggestion from one on its cross, and from a scroll", async () => {
  const page = await openPage("mail/thread");
  await page.call("thread.addMessages", [message], false);
  await page.tap(".suggestionBubble");
  await page.tap(".suggestionBubble-closeButton");
  await page.drag(".suggestionBubble", { x: -80, y: 0 });
  // Two pixels are enough to make this a drag, since a bubble tolerates one.
  await page.drag(".suggestionBubble:nth-child(2)", { x: 0, y: 2 });
  await page.tap(".suggestionBubble:nth-child(2) .suggestionBubble-text");
  const row = page.view.locator(".suggestionList-container");
  expect(await row.evaluate((element) => element.scrollLeft)).toBeGreaterThan(0);
  const sent = (await page.messages()).filter(([name]) => name.startsWith("quickReply.sugg"));
  // Five gestures leave three messages, because neither drag may count as a tap. The pattern skips
  // the mid and takes the text that follows it.
  expect(sent.map(([name, [, text]]) => [name, text])).toEqual([
    ["quickReply.suggestions.suggestion.tap", items[0]],
    ["quickReply.suggestions.suggestion.close", items[0]],
    ["quickReply.suggestions.suggestion.tap", items[1]],
  ]);
});

it("holds whatever a reply quotes in its box", async () => {
  const page = await openPage("mail/thread");
  await page.call("thread.addMessages", [message], false);
  // If this style took effect on the page as a whole, the paragraph would lie over every button.
  const cover = "position: fixed; top: 0; left: 0; width: 999px; height: 999px; z-index: 9999";
  await page.call("thread.setQRValues", { m: `<p style="${cover}">A</p>` });
  const covered = await page.view.$$eval("[role=button]", (buttons) =>
    buttons.filter((button) => {
      // Asks what lies at the middle of each button. A button counts as covered when the topmost
      // element there belongs to the reply's text.
      const { x, y, width, height } = button.getBoundingClientRect();
      return document.elementFromPoint(x + width / 2, y + height / 2)?.closest("#js-qr-m");
    }),
  );
  expect(covered).toEqual([]);
});
