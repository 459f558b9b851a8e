import { beforeEach, expect, it, vi } from "vitest";
import { events } from "./eventBus.ts";
import type { NativeEvents } from "./pageEvents.ts";
import "./nativeEventMap.ts";

const onEvent = vi.fn();

beforeEach(() => {
  onEvent.mockReset();
  vi.stubGlobal("mail", { onEvent });
  vi.stubGlobal("thread", { getMessagesCount: () => 3 });
});

const position = { top: 1.5, right: 2, bottom: 3, left: 4 };

type Emitted = { [Name in keyof NativeEvents]: NativeEvents[Name] };
const cases: { [Name in keyof Emitted]: [emitted: Emitted[Name], ...sent: unknown[]] } = {
  onControlTap: [
    [{ action: "reply-all", mid: "m1", coordinates: { x: 5, y: 6 } }],
    "operation.selected",
    ["m1", "reply-all"],
  ],
  onLoadMoreTap: [[], "load.more.tapped", [3]],
  processInlineAttachments: [
    [{ mid: "m1", content_ids: ["b", "a"] }],
    "inline.attachment.loading",
    ["m1", "b", "a"],
  ],
  onAttachmentTap: [
    [{ mid: "m1", hid: "1.2", mimeType: "application/pdf", position }],
    "attachment.tapped",
    ["image", "m1", "1.2", 1.5, 2, 3, 4, "application/pdf"],
  ],
  onSaveToKovra: [[{ mid: "m1" }], "attachments.save.kovra.all", ["m1"]],
  onDownload: [[{ mid: "m1" }], "attachments.download.all", ["m1"]],
  messageDrawTimings: [
    [{ mid: "m1", isNewBody: false, time: 12 }],
    "messageDrawTimings",
    ["m1", "false", "12"],
  ],
  onLabelRemove: [[{ mid: "m1", lid: "7" }], "label.remove", ["m1", "7"]],
  DOMReady: [[], "DOMReady", []],
  loadMessageBody: [["m1"], "load.message.body", ["m1"]],
  onLongTap: [["https://a.test/"], "longtap", ["https://a.test/"]],
  onSetDarkMessage: [[{ mid: "m1", isDark: false }], "message.dark.change", ["false", "m1"]],
  onZqbbleLongTap: [
    [{ name: "Ann", email: "ann@a.test", position: [1, 2, 3, 4] }],
    "zqbble.longtap",
    ["Ann", "ann@a.test", 1, 2, 3, 4],
  ],
  requestAttachPreview: [["m1", ["1.3", "1.2"]], "attachment.preview", ["m1", "1.3", "1.2"]],
  onMessageHeaderToggle: [[true, "m1"], "message.header.toggled", [true, "m1"]],
  onZqbbleToggle: [
    ["Ann", "ann@a.test", true, "m1"],
    "zqbble.toggled",
    ["Ann", "ann@a.test", "true", "m1"],
  ],
  onPostFormSubmit: [["https://a.test/f"], "message.form.submit", ["https://a.test/f"]],
  classifierOnClick: [["no", "m1"], "classifier.click", ["no", "m1"]],
  onSuggestClick: [[0], "suggest.item.click", [0]],
  onSuggestRenderComplete: [[10, 14, 4], "suggest.render.complete", [10, 14, 4]],
  onSuggestScroll: [[], "suggest.scroll", []],
  darkenMessageBody: [["m1"], "message.dark.applied", ["m1"]],
  translatorSubmit: [["m1"], "translator.submit", ["m1"]],
  translatorDisable: [["m1"], "translator.disable", ["m1"]],
  translatorSourceLangTap: [["m1"], "translator.tap.source.lang", ["m1"]],
  translatorTargetLangTap: [["m1"], "translator.tap.target.lang", ["m1"]],
  suggestionClose: [
    ["m1", "Yes", "h", 0],
    "quickReply.suggestions.suggestion.close",
    ["m1", "Yes", "h", 0],
  ],
  suggestionTap: [
    ["m1", "Yes", "h", 0],
    "quickReply.suggestions.suggestion.tap",
    ["m1", "Yes", "h", 0],
  ],
  suggestionsDismiss: [["m1"], "quickReply.suggestions.dismiss", ["m1"]],
  quickReplyInput: [
    ["m1", "a<br>b", false, "ab"],
    "quickReply.input",
    ["m1", "a<br>b", "false", "ab"],
  ],
  quickReplyComposeTap: [["m1"], "quickReply.compose.tap", ["m1"]],
  quickReplySubmit: [["m1"], "quickReply.submit", ["m1"]],
  quickReplyFocus: [["m1"], "quickReply.focus", ["m1"]],
  onDeletePhishingMessage: [["m1"], "phishing.delete", ["m1"]],
  onMoreInfoAboutPhishing: [["m1"], "phishing.info", []],
  onPhishingAlertDidMount: [["m1"], "phishing.didMount", []],
  onStopWaiting: [["m1"], "message.stopWaiting", ["m1"]],
  onMessageNotSpam: [["m1"], "message.notSpam", ["m1"]],
};

it.each(Object.keys(cases) as (keyof NativeEvents)[])("%s reaches the native side", (name) => {
  const [emitted, ...sent] = cases[name];
  events.emit(name, ...emitted);
  expect(onEvent.mock.calls).toEqual([sent]);
});

it("asks for no inline pictures when there are none", () => {
  events.emit("processInlineAttachments", { mid: "m1", content_ids: [] });
  expect(onEvent).not.toHaveBeenCalled();
});

it("loses messages quietly until the native object is there", () => {
  vi.stubGlobal("mail", undefined);
  events.emit("onStopWaiting", "m1");
  vi.stubGlobal("mail", { onEvent });
  events.emit("onStopWaiting", "m2");
  expect(onEvent.mock.calls).toEqual([["message.stopWaiting", ["m2"]]]);
});
