/*
 * Draws the left end of the header: an optional burger button with a menu of services, the company
 * logo and the service logo that leads to the calendar's root. The burger and the company logo
 * share one open state, so either can flip the same menu. Whether there is a menu at all depends
 * on the configured links.
 */
import { type MouseEvent, useRef, useState } from "react";
import { cssUrl } from "../../../mail/kit/Icon/cssUrl.ts";
import { classNames } from "../../../mail/shared/classNames.ts";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Session } from "../../core/runtime/session.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornPopup } from "../../kit/wrappers/index.ts";
import { InnerLink } from "../InnerLink.tsx";
import styles from "./HeaderLogo.module.css";

const { logoCompanyEn, logoCompanyRu, logoServiceEn, logoServiceRu } = SvgIcon.GLYPHS;

/**
 * Chosen once, when the module loads, from the session's locale. Any locale but "ru" gets the
 * English pair, whose service logo is 82 wide instead of 103.
 */
const logos =
  Session.locale === "ru"
    ? { company: logoCompanyRu, service: logoServiceRu, serviceWidth: 103 }
    : { company: logoCompanyEn, service: logoServiceEn, serviceWidth: 82 };

/** The way to the maker's other pages, and to the calendar's first one. */
export function HeaderLogo() {
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const { burger } = AppConfig.services;
  const toggleMenu = () => setIsMenuOpen(!isMenuOpen);

  // With burger links the company logo acts as a second menu button, so the browser must not
  // follow its address. Without them the click goes through as a plain link. It is counted in both
  // cases.
  const leave = (event: MouseEvent) => {
    if (burger) {
      event.preventDefault();
      toggleMenu();
    }
    AnalyticsCounter.sendImmediate(["Шапка", "клик на логотип Zelmar"]);
  };
  return (
    <>
      {burger && (
        <Burger
          links={burger}
          isOpen={isMenuOpen}
          onClick={() => {
            toggleMenu();
            AnalyticsCounter.send(["Шапка", "клик на бургер"]);
          }}
          onOutsideClick={() => setIsMenuOpen(false)}
        />
      )}
      <a
        className={classNames(styles.company, AppConfig.customLogo && styles.isCustom)}
        href={AppConfig.urls.zelmar}
        title={Localizer.get("common", "company")}
        onClick={leave}
      >
        {AppConfig.customLogo ? (
          <img src={AppConfig.customLogo} alt={Localizer.get("common", "company")} />
        ) : (
          <SvgIcon glyph={logos.company} width={69} height={38} />
        )}
      </a>
      <InnerLink to="/" className={styles.service} title={Localizer.get("common", "service")}>
        <SvgIcon glyph={logos.service} width={logos.serviceWidth} height={38} />
      </InnerLink>
    </>
  );
}

/**
 * The open state lives in HeaderLogo because the company logo changes it as well; this part only
 * reports clicks. NonNullable holds since it is drawn only when links exist.
 */
interface BurgerProps {
  links: NonNullable<typeof AppConfig.services.burger>;
  isOpen: boolean;
  onClick: () => void;
  onOutsideClick: () => void;
}

function Burger({ links, isOpen, onClick, onOutsideClick }: BurgerProps) {
  // The popup hangs on the picture, not on the whole button, and its offsets are given relative to
  // that span.
  const picture = useRef<HTMLSpanElement>(null);
  return (
    <>
      <button
        type="button"
        className={classNames(styles.burger, isOpen && styles.isActive)}
        aria-label={Localizer.get("header", "services_all")}
        aria-expanded={isOpen}
        onClick={onClick}
      >
        <span ref={picture} className={styles.picture}>
          <SvgIcon glyph={SvgIcon.GLYPHS.burger} width={16} height={16} />
        </span>
      </button>
      <VornPopup
        autoclosable
        takesFocus
        hasTail
        anchor={picture}
        mainOffset={21}
        directions={["bottom-left"]}
        secondaryOffset={-22}
        tailOffset={22}
        visible={isOpen}
        onOutsideClick={onOutsideClick}
      >
        <div className={styles.menu}>
          {links.map(({ slug, url, icon, name }) => (
            <a key={slug} className={styles.entry} href={url}>
              <span className={styles.entryIcon} style={{ backgroundImage: cssUrl(icon) }} />
              {name}
            </a>
          ))}
        </div>
      </VornPopup>
    </>
  );
}
