/*
 * Checks the bars inside a mounted message: when they appear and leave, what they log and what
 * they tell the host. Each test passes its plugins and a few message fields to `mountMessage`,
 * then acts through `find` and `update` and compares `shown` and `metrics`. `metrics` gives what
 * was logged since it was last asked, so several tests call it once simply to drop the first
 * entries. The message id is "7" throughout.
 */
import { expect, test, vi } from "vitest";
import { mountMessage } from "../../mountMessage.fixture.tsx";
import pluginRegistry from "../registry.ts";

const {
  DeletedMessageBar,
  DownloadMessageBar,
  PhishingMessageBar,
  SpamMessageBar,
  SpamReasonBar,
  WaitingForReplyBar,
} = pluginRegistry;

/**
 * The name goes into the test's title, the boolean into the `isTouch` option.
 */
const platforms = [
  ["touch", true],
  ["desktop", false],
] as const;

test("bars stand with the body, in plugin order, until a new body comes without their flags", async () => {
  const bars = [
    new PhishingMessageBar(),
    new WaitingForReplyBar(() => {}),
    new DeletedMessageBar(),
  ];
  const flags = { isPhishing: true, isWaitingForReply: true, isDeleted: true };
  // Spelled out because an update changes just the fields that it names; leaving the flags out
  // would keep them set.
  const off = { isPhishing: false, isWaitingForReply: false, isDeleted: false };
  const names = bars.map(({ name }) => name);
  const metrics = [
    "Widgets: Phishing: show",
    "Widgets: Waiting for a response: Render",
    "Widgets: Email was deleted: Render",
  ];
  const { shown, update, ...viewer } = mountMessage(bars, flags);
  expect(shown()).toEqual(names);
  expect(await viewer.metrics()).toEqual(metrics);

  // The flags are gone but the body is the same, so the storages are not initialised again and the
  // bars stay.
  update({ ...off, subject: "The same body" });
  expect(shown()).toEqual(names);
  // A new body runs `init`, which reads the flags that were switched off one step earlier.
  update({ body: "Another" });
  expect(shown()).toEqual([]);
  // The same rule the other way round: flags without a new body bring no bar, and the empty
  // metrics below confirm that nothing was shown in between.
  update(flags);
  expect(shown()).toEqual([]);
  expect(await viewer.metrics()).toEqual([]);
  update({ body: "A third" });
  expect(shown()).toEqual(names);
  expect(await viewer.metrics()).toEqual(metrics);
});

test.each(platforms)("a notice leaves when it is dismissed, %s", async (_, isTouch) => {
  const onClose = vi.fn();
  const onStopWaiting = vi.fn();
  const { find, shown, update, metrics } = mountMessage(
    [new WaitingForReplyBar(onStopWaiting), new DeletedMessageBar(onClose)],
    { isWaitingForReply: true, isDeleted: true },
    { isTouch },
  );
  await metrics();
  find("Widget-Close").click();
  // Polled because the bar does not leave in the same tick as the click.
  await expect.poll(shown).toEqual(["WaitingForReplyBar"]);
  find("Widget-Button").click();
  await expect.poll(shown).toEqual([]);
  expect([onClose.mock.calls, onStopWaiting.mock.calls]).toEqual([[["7"]], [["7"]]]);
  expect(await metrics()).toEqual([
    'Widgets: Email was deleted: "Close" click',
    'Widgets: Waiting for a response: Click "Not to wait"',
  ]);
  // Dismissal lives in the storage alone. The flags were never cleared, so a new body shows both
  // bars again.
  update({ body: "Sent again, still deleted" });
  expect(shown()).toEqual(["WaitingForReplyBar", "DeletedMessageBar"]);
});

test.each(platforms)(
  "a phishing message is deleted once, its help opens, %s",
  async (_, isTouch) => {
    const options = { onMessageDelete: vi.fn(), onShow: vi.fn(), onInfoClick: vi.fn() };
    const { find, metrics } = mountMessage(
      [new PhishingMessageBar(options)],
      { isPhishing: true },
      { isTouch },
    );
    expect(options.onShow.mock.calls).toEqual([["7"]]);
    await metrics();

    const button = find("Widget-Button");
    button.click();
    // Waits for the render that disables the button. Only then does the second click prove
    // anything: a disabled button dispatches none, so the callback keeps its single call.
    await expect.poll(() => button.hasAttribute("disabled")).toBe(true);
    button.click();
    expect(options.onMessageDelete.mock.calls).toEqual([["7", expect.any(Event)]]);

    const help = find("Widget-RightIcon");
    expect(help.getAttribute("href")).toContain("antifraud");
    let isFollowed: boolean | undefined;
    // Runs on `window`, after the link's own handlers, and notes whether one of them prevented the
    // default. It then prevents it itself, so that the test page does not navigate away; `once`
    // removes it afterwards.
    window.addEventListener(
      "click",
      (event) => {
        isFollowed = !event.defaultPrevented;
        event.preventDefault();
      },
      { once: true },
    );
    help.click();
    expect(isFollowed).toBe(true);
    expect(options.onInfoClick.mock.calls).toEqual([["7", expect.any(Event)]]);
  },
);

test("what stands below a bar follows up when it leaves", async () => {
  // Spied on without a replacement, so the real animation runs and its object can be picked from
  // the results.
  const animate = vi.spyOn(Element.prototype, "animate");
  const { container, find, metrics } = mountMessage([new DeletedMessageBar()], { isDeleted: true });
  const top = () => container.querySelector(".body")?.getBoundingClientRect().top ?? 0;
  await metrics();
  const before = top();
  find("Widget-Close").click();
  await expect.poll(() => animate.mock.results.length).toBe(1);

  const movement = animate.mock.results[0]?.value;
  // Held at its first frame, the animation must put the body exactly where it stood before the
  // close. Finished, it must leave the body higher up, in the space that the bar gave back.
  movement.pause();
  movement.currentTime = 0;
  expect(top()).toBe(before);
  movement.finish();
  expect(top()).toBeLessThan(before);
  // The spy sits on the shared `Element.prototype`, so it would otherwise reach into later tests.
  animate.mockRestore();
});

test("without a way of its own to delete, the phishing bar runs the host's message action", () => {
  const { find, emitEvent } = mountMessage([new PhishingMessageBar()], { isPhishing: true });
  const button = find("Widget-Button");
  button.click();
  // `node` is the button itself, and the message id is in the event although the bar does not pass
  // it.
  expect(emitEvent).toHaveBeenCalledWith(9, { id: "delete", node: button, mid: "7" });
});

// Each row holds the flags, whether the platform is touch, and whether the "not spam" button is
// expected. Flag 12 is no known reason and must vanish, while the repeated 80 must be listed
// twice. On desktop the mixed list has the button, but 80 alone has none.
test.each([
  [[80, 12, 78, 80], true, true],
  [[80, 12, 78, 80], false, true],
  [[80], true, true],
  [[80], false, false],
])("reasons %j are listed as they come; on touch (%s) it can be no spam (%s)", async (...row) => {
  const [spamFlags, isTouch, hasButton] = row;
  const onNotSpam = vi.fn();
  const { container, find, metrics } = mountMessage(
    [new SpamReasonBar(onNotSpam)],
    { isSpam: true, spamFlags },
    { isTouch },
  );
  const dkim = ["Email has invalid DKIM signature", "DKIM_FAIL type:80"];
  const own = ["You've reported this sender as a spammer", "PF_SPAM type:78"];
  // The expected list for 80, 12, 78, 80 is three entries long, in the order of the flags.
  const reasons = spamFlags.length > 1 ? [dkim, own, dkim] : [dkim];
  const items = [...container.querySelectorAll("li")].map(({ textContent }) => textContent);
  expect(items).toEqual(reasons.map(([text]) => text));
  expect(await metrics()).toEqual(
    ["show", ...reasons.map(([, metric]) => metric)].map((name) => `Widgets: Spam reason: ${name}`),
  );

  // The plus turns the boolean into the expected number of buttons, 1 or 0.
  expect(container.querySelectorAll(".qa-MessageViewer-Widget-Button")).toHaveLength(+hasButton);
  if (hasButton) {
    find("Widget-Button").click();
    expect(onNotSpam.mock.calls).toEqual([["7"]]);
    expect(await metrics()).toEqual(["Widgets: Spam reason: Not spam click"]);
  }
});

test("the reasons follow the message without a new body; closed, they leave the spam bar", async () => {
  const bars = [new SpamMessageBar(), new SpamReasonBar(() => {})];
  const { find, shown, update } = mountMessage(bars, { spamFlags: [79] }, { isTouch: false });
  // Flag 79 is a reason, but the message is not spam yet, so neither bar stands.
  expect(shown()).toEqual([]);
  update({ isSpam: true });
  expect(shown()).toEqual(["SpamMessageBar", "SpamReasonBar"]);
  find("Widget-Close").click();
  await expect.poll(shown).toEqual(["SpamMessageBar"]);
  // `isNew` has nothing to do with spam, yet any data update makes the reason bar decide anew,
  // which undoes the closing.
  update({ isNew: true });
  expect(shown()).toEqual(["SpamMessageBar", "SpamReasonBar"]);
  // Still spam, but without a known reason: just the general bar is left.
  update({ spamFlags: [12] });
  expect(shown()).toEqual(["SpamMessageBar"]);
  update({ isSpam: false });
  expect(shown()).toEqual([]);
});

test.each(platforms)("a trimmed message can be downloaded, %s", async (_, isTouch) => {
  const { find, metrics } = mountMessage(
    [new DownloadMessageBar()],
    { isTrimmed: true },
    { isTouch },
  );
  expect(await metrics()).toEqual(["Widgets: Download a big email: Render"]);
  const link = find("Widget-Button");
  // The path holds the user's id, 3, before the message's, 7.
  expect(link.getAttribute("href")).toBe(
    "https://mail.example/web-api/message-source/ovnel1/3/7/zelmar_email.eml?download=1",
  );
  // Keeps the browser from following the link; the bar's own click handler still runs and logs.
  link.addEventListener("click", (event) => event.preventDefault());
  link.click();
  expect(await metrics()).toEqual(["Widgets: Download a big email: Download click"]);
});
