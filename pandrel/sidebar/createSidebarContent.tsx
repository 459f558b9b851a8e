import { Fragment, useEffect, useMemo, useRef, useState } from "react";
import { classNames } from "../../mail/shared/classNames.ts";
import type { MobileApiClient } from "./createMobileApiClient.ts";
import type { GetText } from "./getI18n.ts";
import { type ServiceLinks, ServiceList } from "./ServiceList.tsx";
import { SidebarContext } from "./SidebarContext.ts";
import type { WidgetConfig } from "./Widgets.tsx";

interface Props {
  /** The only sidebar so far is whole from the start. */
  canExpand: false;
  links: ServiceLinks;
  widgets: WidgetConfig[];
  sendMetric(metric: object): void;
  /** Called once, when every widget has what it shows. */
  onLoad(): void;
}

interface Own {
  api: MobileApiClient;
  uid: string;
  getText: GetText;
  className: string;
}

/** Makes the component that shows the widgets and, below them, the services on the web. */
export function createSidebarContent(
  api: MobileApiClient,
  uid: string,
  getText: GetText,
  className: string,
) {
  const own = { api, uid, getText, className };
  return (props: Props) => <SidebarContent {...props} own={own} />;
}

function SidebarContent({ own, links, widgets, sendMetric, onLoad }: Props & { own: Own }) {
  const loading = useRef<Promise<unknown>[]>([]);
  const [isLoaded, setLoaded] = useState(false);
  const context = useMemo(
    () => ({
      ...own,
      sendMetric,
      waitFor: (each: Promise<unknown>) => loading.current.push(each.catch(() => {})),
    }),
    [own, sendMetric],
  );

  // Widgets have begun to load by now: their effects run before this one.
  useEffect(() => {
    Promise.all(loading.current).then(() => setLoaded(true));
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once
  useEffect(() => {
    if (isLoaded) {
      sendMetric({ event: "show", widgets: widgets.map(({ name }) => name) });
      onLoad();
    }
  }, [isLoaded]);

  return (
    <SidebarContext.Provider value={context}>
      <div className={classNames("SidebarContent", own.className)}>
        {widgets.map(({ name, content }) => (
          <Fragment key={name}>{content}</Fragment>
        ))}
        <ServiceList
          links={links}
          isShown={(name) => widgets.some(({ hasService }) => hasService?.(name))}
        />
      </div>
    </SidebarContext.Provider>
  );
}
