/** Names of the curtain's own events: the first four go to the native application, the rest come. */
export const CurtainEvents = {
  ShowStory: "showStory",
  SendMetric: "sendMetric",
  ServiceClick: "serviceClick",
  ChangeHeight: "changeHeight",
  SetTheme: "setTheme",
  SetStoryRead: "setStoryRead",
  SetServicesNotifications: "setServicesNotifications",
} as const;
