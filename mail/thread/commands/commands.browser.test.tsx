/*
 * Runs the commands on a mounted thread and reads the result from its state or from the events it
 * emits. Beyond the plain results, the tests pin down what callers depend on: held records are
 * copied and not altered, untouched messages keep their identity, unknown ids change nothing, and
 * a body is cleaned when it is first read. Within a test the commands build on each other, so
 * their order matters.
 */
import DOMPurify from "dompurify";
import { expect, it, vi } from "vitest";
import { events } from "../../shared/eventBus.ts";
import { message, mountThread } from "../mountThread.fixture.tsx";
import type { ThreadMessage, ThreadState } from "../types.ts";

const midsOf = ({ messages }: ThreadState) => messages.map(({ mid }) => mid).join(" ");

it("adds in order or by time, and inserts one after the other", () => {
  const { thread } = mountThread();
  thread.addMessages([message("a", { timestamp: 5 }), message("b", { timestamp: 9 })], false);
  expect(midsOf(thread.state)).toBe("a b");
  thread.addMessages([message("c", { timestamp: 5 }), message("d", { timestamp: 7 })], true);
  // Sorting puts the newest first: b 9, d 7, then a and c with 5 each. The equal ones keep the
  // order in which they came.
  expect(midsOf(thread.state)).toBe("b d a c");
  // Each index counts in the list as it stands by then: x goes to 0, y to 1 just behind it, and 99
  // lies beyond the end, so z comes last.
  thread.insertMessagesAtIndices([message("x"), message("y"), message("z")], [0, 1, 99]);
  expect(midsOf(thread.state)).toBe("x y b d a c z");
  expect(thread.getMessagesCount()).toBe(7);
});

/**
 * What the thread holds unless a case gives its own `held`.
 */
const loaded = message("m", { body: "<b>old</b>", isInteractive: true, folderName: "Inbox" });
/**
 * Takes the two keys out altogether. An absent `body` means that none was sent, which differs from
 * an empty one.
 */
const { body: _, isCollapsed: __, ...bare } = message("m");

it.each<{
  name: string;
  held?: ThreadMessage;
  given: ThreadMessage;
  useCollapsed?: boolean;
  gives: object;
}>([
  {
    name: "keeps a body that doesn't come again",
    given: bare,
    gives: {
      body: "<b>old</b>",
      bodyProcessed: "<b>old</b>",
      isInteractive: true,
      isCollapsed: true,
      folderName: undefined,
    },
  },
  {
    name: "keeps what hangs on an equal body",
    given: { ...bare, body: "<b>old</b>", isInteractive: false },
    gives: { bodyProcessed: "<b>old</b>", isInteractive: true },
  },
  {
    name: "takes another body with its own flag",
    given: { ...bare, body: "<i>new</i>" },
    gives: { bodyProcessed: "<i>new</i>", isInteractive: undefined },
  },
  {
    name: "takes an empty body as loaded",
    given: { ...bare, body: "" },
    gives: { body: "", bodyProcessed: "" },
  },
  {
    name: "expands without a flag when flags count",
    given: bare,
    useCollapsed: true,
    gives: { isCollapsed: undefined },
  },
  {
    name: "takes a given flag",
    given: { ...bare, isCollapsed: false },
    gives: { isCollapsed: false },
  },
  {
    name: "stays without body",
    held: bare,
    given: { ...bare, read: true },
    gives: { read: true, bodyProcessed: "" },
  },
])("updates a message: $name", ({ held = loaded, given, useCollapsed = false, gives }) => {
  const { thread } = mountThread();
  thread.addMessages([held], false);
  // The unknown message goes first and must not be added: the count stays 1, and the message after
  // it is still updated.
  thread.updateMessages([message("unknown"), given], useCollapsed);
  const [record] = thread.state.messages;
  expect(thread.getMessagesCount()).toBe(1);
  // Picks just the properties that the case names, by `Reflect.get`, so that computed ones such as
  // `bodyProcessed` are read too. An expected `undefined` fits a missing key as well.
  expect(
    Object.fromEntries(Object.keys(gives).map((name) => [name, Reflect.get(record ?? {}, name)])),
  ).toEqual(gives);
  // The key must not appear by itself: a record with `body: undefined` would pass for a loaded one
  // in `hasBody`.
  expect(record && "body" in record).toBe("body" in held || "body" in given);
});

it("changes copies and leaves everything else as it is", () => {
  const { thread } = mountThread();
  const avatar = { type: "monogram", monogram: "AL" } as const;
  const label = { lid: "1", name: "Work", color: "red" };
  // The label is there twice, so that removing it shows that one copy goes and the other stays.
  const changed = message("m", {
    labels: [label, label],
    attachments: [{ hid: "1" }, { hid: "2" }],
  });
  // The second message has no people, so the avatar command has nothing to change in it either.
  thread.addMessages(
    [changed, message("other", { fields: { from: [], to: [], cc: [], hidden: [] } })],
    false,
  );
  const [, other] = thread.state.messages;

  // Run one after another on the same message, so each result includes the earlier ones: the
  // labels go from 1, 1 to 1, 1, 2 and then to 1, 2. Of the attachments given, both entries for
  // "2" are merged into one and "3" is dropped.
  const commands: [run: () => void, gives: Partial<ThreadMessage>][] = [
    [
      () => thread.applyLabel("m", { ...label, lid: "2" }),
      { labels: [label, label, { ...label, lid: "2" }] },
    ],
    [() => thread.removeLabel("m", "1"), { labels: [label, { ...label, lid: "2" }] }],
    [() => thread.markRead(["m", "none"], true), { read: true }],
    [() => thread.changeFolder("m", "Archive"), { folderName: "Archive" }],
    [
      () =>
        thread.extendAttachments("m", [
          { hid: "2", name: "a" },
          { hid: "2", size: "1" },
          { hid: "3" },
        ]),
      { attachments: [{ hid: "1" }, { hid: "2", name: "a", size: "1" }] },
    ],
    [
      () => thread.setAttachmentLoaderVisibility("m", "1", true),
      {
        attachments: [
          { hid: "1", loader: true },
          { hid: "2", name: "a", size: "1" },
        ],
      },
    ],
    [
      () => thread.updateAvatars("ann@example.com", avatar),
      {
        fields: {
          from: [{ name: "Ann Lee", email: "ann@example.com", avatar }],
          to: [
            { name: "Bob Ray", email: "bob@example.com" },
            { name: "Ann Lee", email: "ann@example.com", avatar },
          ],
          cc: [],
          hidden: [],
        },
      },
    ],
  ];
  for (const [run, gives] of commands) {
    const [held] = thread.state.messages;
    // Text taken before the command shows afterwards whether the old record was written to.
    const before = JSON.stringify(held);
    run();
    expect(thread.state.messages[0]).toMatchObject(gives);
    expect(JSON.stringify(held)).toBe(before);
    // The same object, not just an equal one: a message that the command doesn't concern must not
    // be copied.
    expect(thread.state.messages[1]).toBe(other);
  }
});

it("does nothing for messages, labels and attachments that it doesn't hold", () => {
  const { thread } = mountThread();
  thread.addMessages([message("m")], false);
  const { messages } = thread.state;
  const callback = vi.fn();
  thread.extendMessage("none", { read: true }, callback);
  thread.applyLabel("none", { lid: "1", name: "", color: "" });
  thread.removeLabel("m", "none");
  thread.markRead(["none"], true);
  thread.extendAttachments("m", [{ hid: "1" }]);
  thread.updateAvatars("none", {});
  thread.setQRValues({ m: "not drawn", none: "" });
  expect(thread.attachmentFrame("m", "none")).toBeNull();
  // The list itself may be a new array, so it is compared by content; the message in it must be
  // the same object.
  expect(thread.state.messages).toEqual(messages);
  expect(thread.state.messages[0]).toBe(messages[0]);
  // Called once and without arguments, although no message was found.
  expect(callback.mock.calls).toEqual([[]]);
});

it("cleans a body when something first reads it, and once", () => {
  const { thread } = mountThread();
  // The spy lets the calls through, so the bodies are really cleaned while it counts.
  const clean = vi.spyOn(DOMPurify, "sanitize");
  const read = () => thread.state.messages[0]?.bodyProcessed;
  const many = Array.from({ length: 200 }, (_, index) => message(`m${index}`));
  thread.addMessages(many, false);
  thread.markRead(["m0"], true);
  thread.addMessages([], true);
  // Adding 200 messages, marking one and sorting them must not clean a single body.
  expect(clean).toHaveBeenCalledTimes(0);

  expect([read(), read()]).toEqual(["<p>Body m0</p>", "<p>Body m0</p>"]);
  // None of these three brings m0 another body, so the cleaned text is kept and the count stays at
  // 1 after the next read.
  thread.changeFolder("m0", "Archive");
  thread.updateMessages(many, false);
  thread.addMessages([], true);
  read();
  expect(clean).toHaveBeenCalledTimes(1);

  // Another body has to be cleaned anew, which here drops the `onclick`.
  thread.extendMessage("m0", { body: `<b onclick="1">late</b>` });
  expect(read()).toBe("<b>late</b>");
  clean.mockRestore();
});

it("asks for more messages once until an answer comes", () => {
  const { thread } = mountThread();
  const heard = vi.fn();
  events.on("onLoadMoreTap", heard);
  thread.loadMore();
  thread.loadMore();
  expect(heard).toHaveBeenCalledTimes(1);
  // Even an empty answer turns the loader off, and with that the next `loadMore` emits again.
  thread.addMessages([], false);
  expect(thread.state.loader).toBe(false);
  thread.loadMore();
  expect(heard).toHaveBeenCalledTimes(2);
  events.off("onLoadMoreTap", heard);
});

it("marks the attachments of held messages as loading", () => {
  const { thread } = mountThread();
  thread.addMessages([message("a"), message("b"), message("c")], false);
  thread.toggleAttachesLoading(["b"], true);
  // "b" is already marked and isn't repeated, "none" is dropped, and the new ones follow in the
  // order of the messages, not of the command: b, then a and c.
  thread.toggleAttachesLoading(["c", "none", "b", "a"], true);
  expect(thread.state.loadingMids).toEqual(["b", "a", "c"]);
  thread.toggleAttachesLoading(["a", "none"], false);
  // Removing a message takes its loading mark along: turning "a" off leaves b and c, and without
  // message c just b remains.
  thread.removeMessage("c");
  expect(thread.state.loadingMids).toEqual(["b"]);
  thread.removeMessages(["b", "none"]);
  expect([thread.state.loadingMids, midsOf(thread.state)]).toEqual([[], "a"]);
});

it("takes commands from inside of others", () => {
  const { thread } = mountThread();
  thread.addMessages([message("m")], false);
  // The inner command runs in the callback of the outer one. Both changes must survive, so the
  // inner one has to build on the state that the outer one left.
  thread.extendMessage("m", { read: true }, () => thread.extendMessage("m", { folderName: "A" }));
  expect(thread.state.messages[0]).toMatchObject({ read: true, folderName: "A" });
});

it("reports a choice of darkness only when asked to", () => {
  const { thread } = mountThread();
  const heard = vi.fn();
  events.on("onSetDarkMessage", heard);
  // Without the third argument the choice is set silently, so the one event expected below belongs
  // to the next call.
  thread.setDarkMessage("m", true);
  thread.setDarkMessage("m", false, true);
  expect(heard.mock.calls).toEqual([[{ mid: "m", isDark: false }]]);
  events.off("onSetDarkMessage", heard);
});

it("hands inline pictures on after the command", async () => {
  const { thread } = mountThread();
  const heard = vi.fn();
  events.on("replaceInlineImage:m", heard);
  thread.setInlineAttachments("m", { cid: "a.png" });
  // Nothing may be heard yet when the command returns; the event follows in a later task, hence
  // the poll.
  expect(heard).not.toHaveBeenCalled();
  await expect.poll(() => heard.mock.calls).toEqual([[{ cid: "a.png" }]]);
});
