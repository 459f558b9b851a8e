export interface Edges {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** Events that leave for the native application, with the arguments that components emit. */
export interface NativeEvents {
  onControlTap: [tap: { action: string; mid: string; coordinates: { x: number; y: number } }];
  onLoadMoreTap: [];
  processInlineAttachments: [request: { mid: string; content_ids: string[] }];
  onAttachmentTap: [
    tap: { mid: string; hid: string; mimeType: string | undefined; position: Edges },
  ];
  onSaveToKovra: [request: { mid: string }];
  onDownload: [request: { mid: string }];
  messageDrawTimings: [timings: { mid: string; isNewBody: boolean; time: number }];
  onLabelRemove: [label: { mid: string; lid: string }];
  DOMReady: [];
  loadMessageBody: [mid: string];
  onLongTap: [url: string];
  onSetDarkMessage: [choice: { mid: string; isDark: boolean }];
  onZqbbleLongTap: [
    chip: { name: string; email: string; position: [number, number, number, number] },
  ];
  requestAttachPreview: [mid: string, hids: string[]];
  onMessageHeaderToggle: [isOpen: boolean, mid: string];
  onZqbbleToggle: [name: string, email: string, isName: boolean, mid: string];
  onPostFormSubmit: [action: string];
  classifierOnClick: [answer: "yes" | "no", mid: string];
  onSuggestClick: [id: string | number];
  onSuggestRenderComplete: [start: number, finish: number, diff: number];
  onSuggestScroll: [];
  darkenMessageBody: [mid: string];
  translatorSubmit: [mid: string];
  translatorDisable: [mid: string];
  translatorSourceLangTap: [mid: string];
  translatorTargetLangTap: [mid: string];
  suggestionClose: [mid: string, text: string, hash: NativeValue, position: NativeValue];
  suggestionTap: [mid: string, text: string, hash: NativeValue, position: NativeValue];
  suggestionsDismiss: [mid: string];
  quickReplyInput: [mid: string, html: string, isExternal: boolean, text: string];
  quickReplyComposeTap: [mid: string];
  quickReplySubmit: [mid: string];
  quickReplyFocus: [mid: string];
  onDeletePhishingMessage: [mid: string];
  onMoreInfoAboutPhishing: [mid?: string];
  onPhishingAlertDidMount: [mid?: string];
  onStopWaiting: [mid: string];
  onMessageNotSpam: [mid: string];
}

/** A value that came from the native application and goes back to it as it is. */
export type NativeValue = string | number | boolean | null | undefined;

export interface PageEvents extends NativeEvents {
  onDOMReady: [];
  ScrollToMessage: [mid: string, isAnimated?: boolean, duration?: number];
  onMobileRequestComplete: [data: unknown, reqId: unknown];
  [inlineImages: `replaceInlineImage:${string}`]: [addresses: Record<string, string>];
}
