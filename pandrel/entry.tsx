/*
 * Starts the page: reads both configurations, paints the ground, builds the channels to and from
 * the native application and draws the curtain with them. The order matters, as a configuration
 * that can't be read throws before anything is drawn or sent.
 */
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { CurtainApp } from "./CurtainApp.tsx";
import { type CurtainEnvironmentConfig, type CurtainSessionConfig, readConfig } from "./config.ts";
import "./curtain.css";
import { PageLink } from "./PageLink.tsx";
import {
  AppType,
  BaseEventsNames,
  createMobileApiClient,
  createSidebarContent,
  getI18n,
  getInteropRecieverTransport,
  getInteropSenderTransport,
  type LinkProps,
  Platform,
  Receiver,
  Sender,
} from "./sidebar/library.ts";
import { CurtainTheme, paintBackground } from "./theme.ts";

const session = readConfig<CurtainSessionConfig>("session-config");
const { appType } = readConfig<CurtainEnvironmentConfig>("environment-config");
paintBackground(session.theme ?? CurtainTheme.LIGHT);

const { uid, OAuthToken } = session;
const api = createMobileApiClient("/models", uid, OAuthToken);
const SidebarContent = createSidebarContent(api, uid, getI18n, "");
const sender = new Sender(getInteropSenderTransport(window, appType));
const receiver = new Receiver(getInteropRecieverTransport(window));
const openOutside = (address: string) =>
  sender.sendEvent({ name: BaseEventsNames.ExternalLink, payload: address });
/**
 * Made once, outside any drawing: a new component type on each drawing would make React mount the
 * links afresh.
 */
const components = { Link: (props: LinkProps) => <PageLink {...props} onOpen={openOutside} /> };

// What is dragged over the page must neither move nor open in its place.
for (const type of ["dragstart", "dragover", "drop"]) {
  // Without this a browser may open a dropped file or link in place of the page.
  document.body.addEventListener(type, (event) => event.preventDefault());
}

const root = document.getElementById("root");
if (root) {
  // Drawing is finished when this call returns, where render alone would only schedule it.
  flushSync(() =>
    createRoot(root).render(
      <CurtainApp
        session={session}
        platform={appType === AppType.IOS ? Platform.IOS : Platform.ANDROID}
        sender={sender}
        receiver={receiver}
        components={components}
        SidebarContent={SidebarContent}
      />,
    ),
  );
}
