/** What the sidebar offers to pages, as one script that they load before their own. */
export { ComponentsContext } from "./ComponentsContext.ts";
export { createMobileApiClient } from "./createMobileApiClient.ts";
export { createSidebarContent } from "./createSidebarContent.tsx";
export { getI18n } from "./getI18n.ts";
export {
  AppType,
  BaseEventsNames,
  getInteropRecieverTransport,
  getInteropSenderTransport,
  Receiver,
  Sender,
} from "./interop.ts";
export { KWSidebarContainer, MG_DARK, MG_LIGHT, Platform } from "./KWSidebarContainer.tsx";
export { Link, type LinkProps } from "./Link.tsx";
export type { ServiceLinks } from "./ServiceList.tsx";
export { getServiceAddress } from "./servicesTable.ts";
export { WidgetNames, Widgets } from "./Widgets.tsx";
export type { Memories } from "./widgets/MemoriesWidget.tsx";
export type { Service, ServiceNotifications } from "./widgets/ServicesWidget.tsx";
export type { CardRect, Story } from "./widgets/StoriesWidget.tsx";
