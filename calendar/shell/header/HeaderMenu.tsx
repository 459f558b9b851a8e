/*
 * Draws the links to other services from the page's configuration: the common ones straight in the
 * bar, the extra ones in a popup behind a "more" link. Labels come from the texts by service id,
 * and clicks on some of the common links are counted. Without a header section in the
 * configuration nothing is drawn, not even the invite link.
 */
import { type MouseEvent, useRef, useState } from "react";
import { useSelector } from "react-redux";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { isInviteRoute } from "../../core/invite/selectors.ts";
import { own } from "../../core/own.ts";
import type { ServiceLink, ServicesConfig } from "../../core/runtime/AppConfigValues.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornMenu, VornPopup } from "../../kit/wrappers/index.ts";
import { InnerLink } from "../InnerLink.tsx";
import styles from "./HeaderMenu.module.css";

/** The services whose visits are counted. */
const visits: Readonly<Record<string, string>> = {
  mail: "переход в Почту",
  kovra: "переход в Kovra",
  contacts: "переход в Контакты",
};

/**
 * The key is put together from the id, so the service "mail" is labelled by "services_mail" of the
 * header texts.
 */
const getLabel = ({ id }: ServiceLink) => Localizer.find("header", `services_${id}`);

/**
 * Only ids listed in visits are counted: "mail" sends its phrase, while an id that isn't there
 * sends nothing and the link works as usual.
 */
function countVisit({ id }: ServiceLink): void {
  const visit = own(visits, id);
  if (visit) {
    AnalyticsCounter.sendImmediate(["Шапка", visit]);
  }
}

/** The maker's other services, as the page's configuration names them. */
export function HeaderMenu() {
  const { header } = AppConfig.services;
  return header ? (
    <nav className={styles.wrap}>
      <div className={styles.links}>
        {header.common.map((service) => (
          <a
            key={service.id}
            className={styles.link}
            href={service.url}
            onClick={() => countVisit(service)}
          >
            {getLabel(service)}
          </a>
        ))}
        <HeaderInviteLink className={styles.link} />
      </div>
      {header.extra && <More {...header.extra} />}
    </nav>
  ) : null;
}

/** Colleagues come from here to the meeting rooms, and back. */
function HeaderInviteLink({ className }: { className: string | undefined }) {
  // Read before the early return below, because React needs the same hooks in the same order on
  // each render.
  const isInvite = useSelector(isInviteRoute);
  if (!Environment.isCorp) {
    return null;
  }
  return isInvite ? (
    <InnerLink to="/" className={className}>
      {Localizer.get("common", "service")}
    </InnerLink>
  ) : (
    <a className={className} href={`${Environment.host}/invite?touch=0`}>
      {Localizer.get("header", "services_invite")}
    </a>
  );
}

/**
 * The configuration leaves both header and its extra part optional; this is the part once both are
 * known to be there, as HeaderMenu checks before it draws More.
 */
type Extra = NonNullable<NonNullable<ServicesConfig["header"]>["extra"]>;

/** Those that find no place in the bar. */
function More({ more, common, all }: Extra) {
  const label = useRef<HTMLSpanElement>(null);
  const [isOpen, setIsOpen] = useState(false);
  // The link keeps a real address, but a plain click opens the popup instead of following it. It
  // only ever opens; closing is left to onOutsideClick.
  const open = (event: MouseEvent) => {
    event.preventDefault();
    setIsOpen(true);
  };
  const toItem = (service: ServiceLink) => (
    <VornMenu.Item key={service.id} url={service.url}>
      {getLabel(service)}
    </VornMenu.Item>
  );
  return (
    <>
      <a className={styles.link} href={more.url} onClick={open}>
        <span ref={label}>{getLabel(more)}</span>
      </a>
      <VornPopup
        autoclosable
        takesFocus
        anchor={label}
        visible={isOpen}
        onOutsideClick={() => setIsOpen(false)}
      >
        <VornMenu type="navigation">
          {common.map(toItem)}
          {all && <VornMenu.Group>{toItem(all)}</VornMenu.Group>}
        </VornMenu>
      </VornPopup>
    </>
  );
}
