/*
 * Sets up the viewer plugins for the thread page as a list of factories, so that plugins are built
 * only when a factory is called. What the reader does in a bar leaves through the shared event
 * bus, with the mid that the bar hands over. The order of the list is part of its meaning, so a
 * new plugin needs a deliberate place.
 */
import "../pageGlobals.ts";
import { events } from "../../shared/eventBus.ts";
import type { PluginFactory } from "../../viewer/plugin.ts";
import { DeletedMessageBar } from "../../viewer/plugins/bars/DeletedMessageBar.tsx";
import { PhishingMessageBar } from "../../viewer/plugins/bars/PhishingMessageBar.tsx";
import { SpamMessageBar } from "../../viewer/plugins/bars/SpamMessageBar.tsx";
import { SpamReasonBar } from "../../viewer/plugins/bars/SpamReasonBar.tsx";
import { TranslatePlugin } from "../../viewer/plugins/bars/TranslatePlugin.tsx";
import { WaitingForReplyBar } from "../../viewer/plugins/bars/WaitingForReplyBar.tsx";
import { DarkenMessagePlugin } from "../../viewer/plugins/darken/DarkenMessagePlugin.ts";
import { InlineAttachmentsProcessor } from "../../viewer/plugins/inlineAttachments/InlineAttachmentsProcessor.ts";
import { LongTapHandler } from "../../viewer/plugins/longTap/LongTapHandler.ts";
import { QuotesPlugin } from "../../viewer/plugins/quotes/QuotesPlugin.tsx";
import { reportPostForm } from "../../viewer/plugins/security/reportPostForm.ts";
import { Security } from "../../viewer/plugins/security/Security.ts";
import { Zoom } from "../../viewer/plugins/zoom/Zoom.ts";

/**
 * These four join the end of PLUGINS only under isNewBodyBars. That global is read once, when the
 * module is evaluated, so it must be set before the first import; a later change has no effect.
 */
const bars: PluginFactory[] = [
  () => new WaitingForReplyBar((mid) => events.emit("onStopWaiting", mid)),
  () => new DeletedMessageBar(),
  () => new SpamMessageBar(),
  () => new SpamReasonBar((mid) => events.emit("onMessageNotSpam", mid)),
];

/** The plugins of the thread page: processing runs in this order, and the bars stack in it. */
export const PLUGINS: readonly PluginFactory[] = [
  () => new Security({ onFormSubmit: reportPostForm }),
  () => new InlineAttachmentsProcessor(),
  () => new LongTapHandler(),
  () => new DarkenMessagePlugin(),
  () => new QuotesPlugin({ horizontalScrollThreshold: 2, isTouchBehaviour: true }),
  () => new Zoom({ isIos: false }),
  () => new TranslatePlugin(),
  () =>
    new PhishingMessageBar({
      onMessageDelete: (mid) => events.emit("onDeletePhishingMessage", mid),
      // Here the event carries the mid, while PhishingComponent emits the same event without one.
      onShow: (mid) => events.emit("onPhishingAlertDidMount", mid),
      onInfoClick: (mid) => events.emit("onMoreInfoAboutPhishing", mid),
    }),
  ...(globalThis.isNewBodyBars ? bars : []),
];
