import type { ViewerPlugin } from "../plugin.ts";
import { DownloadMessageBar } from "./bars/DownloadMessageBar.tsx";
import { DesktopDeletedMessageBar } from "./bars/desktop/DesktopDeletedMessageBar.tsx";
import { DesktopPhishingMessageBar } from "./bars/desktop/DesktopPhishingMessageBar.tsx";
import { DesktopSpamMessageBar } from "./bars/desktop/DesktopSpamMessageBar.tsx";
import { DesktopSpamReasonBar } from "./bars/desktop/DesktopSpamReasonBar.tsx";
import { DesktopWaitingForReplyBar } from "./bars/desktop/DesktopWaitingForReplyBar.tsx";
import { DarkenMessagePlugin } from "./darken/DarkenMessagePlugin.ts";
import { Facts } from "./facts/Facts.ts";
import { LinkPreprocessor } from "./links/LinkPreprocessor.ts";
import { DesktopQuotesPlugin } from "./quotes/DesktopQuotesPlugin.ts";
import { Security } from "./security/Security.ts";
import { TranslateMessageBar } from "./translate/TranslateMessageBar.ts";
import { Zoom } from "./zoom/Zoom.ts";

/**
 * The plugins that a host can choose from, each in the form that serves touch and desktop. The
 * thread page imports its own, so that its script carries nothing else.
 */
const pluginRegistry = {
  DeletedMessageBar: DesktopDeletedMessageBar,
  DownloadMessageBar,
  QuotesPlugin: DesktopQuotesPlugin,
  PhishingMessageBar: DesktopPhishingMessageBar,
  SpamMessageBar: DesktopSpamMessageBar,
  SpamReasonBar: DesktopSpamReasonBar,
  TranslateMessageBar,
  WaitingForReplyBar: DesktopWaitingForReplyBar,
  DarkenMessagePlugin,
  Facts,
  LinkPreprocessor,
  Security,
  Zoom,
} satisfies Record<string, new (...args: never[]) => ViewerPlugin>;

export default pluginRegistry;
