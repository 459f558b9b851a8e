/** Every message to the host, with what it carries. */
export interface BridgeMessages {
  close: [];
  fatalError: [];
  DOMReady: [];
  externalLink: [url: string];
  unload: [];
  updateToken: ["updateToken"];
  CACHE_READY: [];
  CONTENT_SIZE_CHANGED_CREATE_EVENT: [size: { width: number; height: number }];
  SUCCESS_CREATE_EVENT: [url: string];
  ERROR_CREATE_EVENT: [];
  MORE_PARAMS_CLICK_CREATE_EVENT: [url: string];
}
