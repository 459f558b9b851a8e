/*
 * Splits the services between the bar and a popup that hangs on the "more" entry, and counts the
 * clicks in both. `placeServices` makes the split from the current service; whether the popup is
 * open is kept here, and the ref to the entry's element is what the popup is anchored to. In the
 * bar the current service gets no address, so a click on it runs the context's callback instead of
 * loading the page again.
 */
import { useRef, useState } from "react";
import { cn } from "../../../mail/kit/core/cn.ts";
import { VornPopup } from "../../kit/wrappers/index.ts";
import { useKWHeader } from "./context.ts";
import { KWHeaderService } from "./KWHeaderService.tsx";
import { placeServices, type Service } from "./services.ts";

const cnHeader = cn("KWHeader");
const cnPopup = cn("KWHeader-MorePopup");

interface KWHeaderServiceListProps {
  services: readonly Service[];
  allServicesLink: string | undefined;
}

/** The first services, and a popup with all others. */
export function KWHeaderServiceList({ services, allServicesLink }: KWHeaderServiceListProps) {
  const { currentService, onCurrentServiceClick, theme, getText, count } = useKWHeader();
  const more = useRef<HTMLAnchorElement>(null);
  const [isOpen, setIsOpen] = useState(false);
  const { main, collapsible, popup } = placeServices(services, currentService);
  // A service that can move is drawn in the bar and in the popup, with the same numbered modifier
  // in both. With mail, kovra, parlocam and calendar in the bar and calendar current, kovra gets
  // `n1` and parlocam `n2`; for the others `indexOf` gives -1, the place is 0 and the modifier is
  // false. The lookup compares objects, so `placeServices` must hand out the same ones in each
  // list.
  const getMods = (service: Service) => {
    const place = collapsible.indexOf(service) + 1;
    return { collapsible: place > 0 && `n${place}` };
  };
  return (
    <>
      {main.map((service) => {
        const { id, ...link } = service;
        const isCurrent = id === currentService;
        return (
          <KWHeaderService
            key={id}
            {...link}
            className={cnHeader("MainService", getMods(service))}
            // Its page is open already.
            href={isCurrent ? undefined : service.href}
            isActive={isCurrent}
            onClick={() => {
              count("list of services", id);
              if (isCurrent) {
                onCurrentServiceClick();
              }
            }}
          />
        );
      })}
      <KWHeaderService
        ref={more}
        icon="more"
        title={getText("more")}
        className={cnHeader("More")}
        onClick={() => {
          setIsOpen(!isOpen);
          // `isOpen` is still the value of this drawing, so false means that the click has just
          // opened the popup. Closing isn't counted.
          if (!isOpen) {
            count("more", "open");
          }
        }}
      />
      <VornPopup
        autoclosable
        view="default"
        target="anchor"
        anchor={more}
        directions={["bottom-right"]}
        mainOffset={4}
        cls={cnPopup({ theme })}
        visible={isOpen}
        onOutsideClick={() => setIsOpen(false)}
      >
        <div className={cnPopup("services")}>
          {popup.map((service) => {
            const { id, ...link } = service;
            return (
              <KWHeaderService
                key={id}
                {...link}
                className={cnHeader("PopupService", getMods(service))}
                onClick={() => count("more", id)}
              />
            );
          })}
        </div>
        <a
          className={`${cnPopup("all-services")} qa-KWHeader-MorePopup-all-services`}
          href={allServicesLink}
          onClick={() => count("more", "all_services")}
        >
          {getText("allServices")}
        </a>
      </VornPopup>
    </>
  );
}
