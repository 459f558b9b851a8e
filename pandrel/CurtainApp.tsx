/*
 * Draws the sidebar panel and connects it to its host through a sender and a receiver. The session
 * gives the first stories, notifications and theme; after that, host events update the state, and
 * the widgets are built anew from it on each draw. In the other direction go the panel's ready and
 * close signals, metrics, its height and fatal errors.
 */
import { type ContextType, useCallback, useLayoutEffect, useRef, useState } from "react";
import { CurtainEvents } from "./CurtainEvents.ts";
import type { CurtainSessionConfig } from "./config.ts";
import { getServiceLinks } from "./getServiceLinks.ts";
import { getWidgets } from "./getWidgets.ts";
import { PanelErrorBoundary } from "./PanelErrorBoundary.tsx";
import {
  BaseEventsNames,
  ComponentsContext,
  type createSidebarContent,
  KWSidebarContainer,
  MG_DARK,
  MG_LIGHT,
  type Platform,
  type Receiver,
  type Sender,
} from "./sidebar/library.ts";
import { markRead, toStories } from "./stories.ts";
import { CurtainTheme, paintBackground } from "./theme.ts";

interface Props {
  session: CurtainSessionConfig;
  platform: (typeof Platform)[keyof typeof Platform];
  sender: Sender;
  receiver: Receiver;
  components: ContextType<typeof ComponentsContext>;
  SidebarContent: ReturnType<typeof createSidebarContent>;
}

export function CurtainApp({
  session,
  platform,
  sender,
  receiver,
  components,
  SidebarContent,
}: Props) {
  // The session only seeds these three states, so a later session prop does not reset them. Links
  // and widgets do read the current one.
  const [stories, setStories] = useState(() => toStories(session.stories ?? []));
  const [servicesNotifications, setNotifications] = useState(session.servicesNotifications ?? []);
  const [theme, setTheme] = useState<unknown>(session.theme);
  const container = useRef<HTMLElement>(null);
  // Any theme value other than the dark one, including none, is drawn as light.
  const isDark = theme === CurtainTheme.DARK;

  useLayoutEffect(() => {
    receiver.subscribe(CurtainEvents.SetTheme, (next) => {
      if (next) {
        // Called beside `setTheme`, because the background is painted apart from the theme that
        // the container gets as a prop.
        paintBackground(next);
        setTheme(next);
      }
    });
    receiver.subscribe(CurtainEvents.SetStoryRead, (id) =>
      setStories((current) => markRead(current, id)),
    );
    receiver.subscribe(
      CurtainEvents.SetServicesNotifications,
      (list) => Array.isArray(list) && setNotifications(list),
    );
    // Sent after the subscriptions, so that whatever the host sends in answer finds its handlers
    // in place.
    sender.sendEvent({ name: BaseEventsNames.DOMReady });
    // Also runs when the sender or receiver is replaced; the host then sees a close followed by a
    // new ready signal.
    return () => sender.sendEvent({ name: BaseEventsNames.Close });
  }, [sender, receiver]);

  // Stays the same function while the sender does, so redraws do not hand the content a new prop.
  // The metric travels as JSON text, whereas the height is sent as a number.
  const sendMetric = useCallback(
    (metric: object) =>
      sender.sendEvent({ name: CurtainEvents.SendMetric, payload: JSON.stringify(metric) }),
    [sender],
  );
  const reportHeight = () => {
    // Heights go out only to a session that asked for them, and only once the container is in the
    // page.
    if (session.subscribeHeightChange && container.current) {
      const { height } = container.current.getBoundingClientRect();
      sender.sendEvent({ name: CurtainEvents.ChangeHeight, payload: height });
    }
  };

  return (
    <PanelErrorBoundary onError={() => sender.sendEvent({ name: BaseEventsNames.FatalError })}>
      <KWSidebarContainer
        theme={isDark ? MG_DARK : MG_LIGHT}
        platform={platform}
        isDark={isDark}
        containerRef={container}
      >
        <ComponentsContext.Provider value={components}>
          <SidebarContent
            canExpand={false}
            links={getServiceLinks(session.tld)}
            widgets={getWidgets(session, { stories, servicesNotifications }, sender)}
            sendMetric={sendMetric}
            onLoad={reportHeight}
          />
        </ComponentsContext.Provider>
      </KWSidebarContainer>
    </PanelErrorBoundary>
  );
}
