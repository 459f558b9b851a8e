/*
 * Draws a card with one button per service, in the order given. Services and their counts come in
 * as separate lists and are joined by id while drawing. The component keeps no state of its own,
 * so a new count shows once the parent passes it. A tap goes to the metrics of the sidebar's
 * context first, then to the parent.
 */
import { useContext } from "react";
import { isKnownService } from "../knownServices.ts";
import { ServiceIcon } from "../ServiceIcon.tsx";
import { SidebarContext } from "../SidebarContext.ts";
import "./ServicesWidget.css";

/** Its id alone, or with a title in place of the sidebar's own name for it. */
export type Service = string | { id: string; title?: string };

export const getServiceId = (service: Service): string =>
  typeof service === "string" ? service : service.id;

export interface ServiceNotifications {
  /** Id of the service. */
  id: string;
  count: number;
}

export interface ServicesProperties {
  services: Service[];
  servicesNotifications: ServiceNotifications[];
  onServiceClick(service: Service): void;
}

/**
 * A count of 99 is shown as it is, 100 becomes "99+"; the hidden text gets the exact number.
 */
const MOST_SHOWN = 99;

export function ServicesWidget({
  services,
  servicesNotifications,
  onServiceClick,
}: ServicesProperties) {
  const { getText, sendMetric } = useContext(SidebarContext);
  return (
    <section className="SidebarCard" aria-label={getText("services")}>
      <ul className="SidebarServices">
        {services.map((service) => {
          const id = getServiceId(service);
          const name = isKnownService(id) ? getText(id) : id;
          // An empty title counts as none, and a service unknown to the sidebar falls back to its
          // bare id.
          const title = (typeof service !== "string" && service.title) || name;
          // Without an entry the count is 0 and no badge is drawn; of several entries the first
          // counts.
          const count = servicesNotifications.find((each) => each.id === id)?.count ?? 0;
          const tap = () => {
            sendMetric({ event: "tap", widget: "services", id });
            onServiceClick(service);
          };
          return (
            <li key={id}>
              <button type="button" className="SidebarService" onClick={tap}>
                <ServiceIcon id={id} />
                <span className="SidebarService-name">{title}</span>
                {count > 0 && (
                  <span className="SidebarService-count">
                    <span aria-hidden="true">{count > MOST_SHOWN ? `${MOST_SHOWN}+` : count}</span>
                    <span className="SidebarHidden">{getText("counter", count)}</span>
                  </span>
                )}
              </button>
            </li>
          );
        })}
      </ul>
    </section>
  );
}
