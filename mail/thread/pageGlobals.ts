import type { Thread } from "./Thread.tsx";

/** Texts that the native application words in the user's language. */
interface PageTexts {
  folderTitle: string;
  labelsTitle: string;
  toTitle: string;
  fromTitle: string;
  ccTitle: string;
  bccTitle: string;
  loadMoreTitle: string;
  showQuotationTitle: string;
  hideQuotationTitle: string;
  draftTitle: string;
  noAddress: string;
  phishingTitle: string;
  phishingText: string;
  phishingDeleteButtonText: string;
  phishingMoreInfoButtonText: string;
}

interface ThreadPageSettings {
  darkTheme: boolean;
  smartDarken: boolean;
  device: string;
  longTapTimeout: number;
  isZqbbleSelectionDisabled: boolean;
  hasPhishingMessage: boolean;
  /** The template never fills it: the flag is off until the native application sets it. */
  isVoiceOverRunning?: boolean;
}

interface AttachesPageSettings {
  showKovraButton: boolean;
  showDownloadButton: boolean;
}

// The template's head script defines all of these but `thread`, which the entry sets.
declare global {
  var locale: string | undefined;
  var isNewBody: boolean;
  var isNewBodyBars: boolean;
  var Localizations: PageTexts;
  var ThreadSettings: ThreadPageSettings;
  var AttachesSettings: AttachesPageSettings;
  var thread: Thread | undefined;
}
