import { events } from "./eventBus.ts";
import { sendMessageToMainApplication } from "./native.ts";
import type { Edges, NativeEvents, NativeValue } from "./pageEvents.ts";

type Row<Args extends unknown[]> = readonly [
  message: string,
  /** Gives nothing when there is nothing to send. */
  toArguments: (...emitted: Args) => NativeValue[] | undefined,
];

const same = <Args extends NativeValue[]>(...args: Args): Args => args;
const none = (): NativeValue[] => [];
const edges = ({ top, right, bottom, left }: Edges) => [top, right, bottom, left];

/** Page event to native message. The native side reads flags as text unless a row says otherwise. */
export const nativeEventMap: { readonly [Name in keyof NativeEvents]: Row<NativeEvents[Name]> } = {
  onControlTap: ["operation.selected", ({ mid, action }) => [mid, action]],
  onLoadMoreTap: ["load.more.tapped", () => [heldMessagesCount()]],
  processInlineAttachments: [
    "inline.attachment.loading",
    ({ mid, content_ids }) => (content_ids.length ? [mid, ...content_ids] : undefined),
  ],
  onAttachmentTap: [
    "attachment.tapped",
    ({ mid, hid, mimeType, position }) => ["image", mid, hid, ...edges(position), mimeType],
  ],
  onSaveToKovra: ["attachments.save.kovra.all", ({ mid }) => [mid]],
  onDownload: ["attachments.download.all", ({ mid }) => [mid]],
  messageDrawTimings: [
    "messageDrawTimings",
    ({ mid, isNewBody, time }) => [mid, String(isNewBody), String(time)],
  ],
  onLabelRemove: ["label.remove", ({ mid, lid }) => [mid, lid]],
  DOMReady: ["DOMReady", none],
  loadMessageBody: ["load.message.body", same],
  onLongTap: ["longtap", same],
  onSetDarkMessage: ["message.dark.change", ({ mid, isDark }) => [String(isDark), mid]],
  onZqbbleLongTap: ["zqbble.longtap", ({ name, email, position }) => [name, email, ...position]],
  requestAttachPreview: ["attachment.preview", (mid, hids) => [mid, ...hids]],
  onMessageHeaderToggle: ["message.header.toggled", same],
  onZqbbleToggle: [
    "zqbble.toggled",
    (name, email, isName, mid) => [name, email, String(isName), mid],
  ],
  onPostFormSubmit: ["message.form.submit", same],
  classifierOnClick: ["classifier.click", same],
  onSuggestClick: ["suggest.item.click", same],
  onSuggestRenderComplete: ["suggest.render.complete", same],
  onSuggestScroll: ["suggest.scroll", none],
  darkenMessageBody: ["message.dark.applied", same],
  translatorSubmit: ["translator.submit", same],
  translatorDisable: ["translator.disable", same],
  translatorSourceLangTap: ["translator.tap.source.lang", same],
  translatorTargetLangTap: ["translator.tap.target.lang", same],
  suggestionClose: ["quickReply.suggestions.suggestion.close", same],
  suggestionTap: ["quickReply.suggestions.suggestion.tap", same],
  suggestionsDismiss: ["quickReply.suggestions.dismiss", same],
  quickReplyInput: [
    "quickReply.input",
    (mid, html, isExternal, text) => [mid, html, String(isExternal), text],
  ],
  quickReplyComposeTap: ["quickReply.compose.tap", same],
  quickReplySubmit: ["quickReply.submit", same],
  quickReplyFocus: ["quickReply.focus", same],
  onDeletePhishingMessage: ["phishing.delete", same],
  onMoreInfoAboutPhishing: ["phishing.info", none],
  onPhishingAlertDidMount: ["phishing.didMount", none],
  onStopWaiting: ["message.stopWaiting", same],
  onMessageNotSpam: ["message.notSpam", same],
};

function heldMessagesCount(): number {
  if (!globalThis.thread) {
    throw new Error("only the thread page loads more messages");
  }
  return globalThis.thread.getMessagesCount();
}

function register<Name extends keyof NativeEvents>(name: Name): void {
  const [message, toArguments] = nativeEventMap[name];
  events.on(name, (...emitted) => {
    const args = toArguments(...emitted);
    if (args) {
      sendMessageToMainApplication(message, args);
    }
  });
}

for (const name of Object.keys(nativeEventMap) as (keyof NativeEvents)[]) {
  register(name);
}
events.on("onDOMReady", () => alert("DOM draw completed"));
