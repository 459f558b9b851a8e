/*
 * Lists the services that have a web address and that no widget shows yet. Texts and metrics come
 * from the sidebar's context, the link component from the page's, so a tap is counted here while
 * the page decides how the address opens.
 */
import { useContext } from "react";
import { ComponentsContext } from "./ComponentsContext.ts";
import { type KnownService, serviceNames } from "./knownServices.ts";
import { ServiceIcon } from "./ServiceIcon.tsx";
import { SidebarContext } from "./SidebarContext.ts";
import "./ServiceList.css";

/** Web address of each service; empty for those that have none. */
export type ServiceLinks = Record<KnownService, string>;

interface Props {
  links: ServiceLinks;
  /** Whether a widget shows the service already. */
  isShown(name: string): boolean;
}

/** The services that open as web pages. */
export function ServiceList({ links, isShown }: Props) {
  const { getText, sendMetric } = useContext(SidebarContext);
  const { Link } = useContext(ComponentsContext);
  // With the calendar in the services widget, isShown("calendar") is true and it is left out here;
  // mail has an empty address and drops out in any case.
  const services = serviceNames.filter((name) => links[name] && !isShown(name));
  // No card or heading is left behind when nothing remains.
  return services.length === 0 ? null : (
    <nav className="SidebarCard SidebarList" aria-label={getText("more")}>
      <ul>
        {services.map((name) => (
          <li key={name}>
            <Link
              href={links[name]}
              className="SidebarList-link"
              onClick={() => sendMetric({ event: "tap", widget: "links", id: name })}
            >
              <ServiceIcon id={name} />
              <span className="SidebarList-name">{getText(name)}</span>
            </Link>
          </li>
        ))}
      </ul>
    </nav>
  );
}
