import "../../thread/pageGlobals.ts";
import { events } from "../../shared/eventBus.ts";
import type { PluginFactory } from "../plugin.ts";
import { DeletedMessageBar } from "./bars/DeletedMessageBar.tsx";
import { PhishingMessageBar } from "./bars/PhishingMessageBar.tsx";
import { SpamMessageBar } from "./bars/SpamMessageBar.tsx";
import { SpamReasonBar } from "./bars/SpamReasonBar.tsx";
import { TranslatePlugin } from "./bars/TranslatePlugin.tsx";
import { WaitingForReplyBar } from "./bars/WaitingForReplyBar.tsx";
import { DarkenMessagePlugin } from "./darken/DarkenMessagePlugin.ts";
import { InlineAttachmentsProcessor } from "./inlineAttachments/InlineAttachmentsProcessor.ts";
import { LongTapHandler } from "./longTap/LongTapHandler.ts";
import { QuotesPlugin } from "./quotes/QuotesPlugin.tsx";
import { reportPostForm } from "./security/reportPostForm.ts";
import { Security } from "./security/Security.ts";
import { Zoom } from "./zoom/Zoom.ts";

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
      onShow: (mid) => events.emit("onPhishingAlertDidMount", mid),
      onInfoClick: (mid) => events.emit("onMoreInfoAboutPhishing", mid),
    }),
  ...(globalThis.isNewBodyBars ? bars : []),
];
