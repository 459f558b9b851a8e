/*
 * Draws the company logo and, before it, the way to add the shown calendars to one's own. The
 * number of layers in the store decides its form: none gives nothing, one gives a direct link, and
 * several give a button that opens a menu with a link for each.
 */
import { useRef, useState } from "react";
import { useSelector } from "react-redux";
import { getPrivateToken, getUserLayers } from "../../core/embed/selectors.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Session } from "../../core/runtime/session.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornButton, VornMenu, VornPopup } from "../../kit/wrappers/index.ts";
import styles from "./Embed.module.css";
import { getAttachUrl } from "./getAttachUrl.ts";

const { logoCompanyEn, logoCompanyRu } = SvgIcon.GLYPHS;

export const EmbedFooter = () => (
  <footer className={styles.footer}>
    <EmbedAddButton />
    <a
      className={styles.logo}
      href={AppConfig.urls.zelmar}
      target="_blank"
      rel="noreferrer"
      aria-label={Localizer.get("common", "company")}
    >
      <SvgIcon glyph={Session.locale === "ru" ? logoCompanyRu : logoCompanyEn} height={30} />
    </a>
  </footer>
);

const look = { size: "s", view: "default", tone: "default" } as const;

/** Adds what is shown to the visitor's own calendar. The token opens one layer, never several. */
function EmbedAddButton() {
  const layers = useSelector(getUserLayers);
  const token = useSelector(getPrivateToken);
  const anchor = useRef<HTMLDivElement>(null);
  const [isOpen, setIsOpen] = useState(false);
  // Layers 5 and 7 give a first layer of 5 and a rest of [7]; an empty list leaves the first
  // undefined.
  const [layer, ...others] = layers;
  const text = Localizer.get("event", "button_attach");
  // This return has to stay below the hooks: the number of layers may change between renders, the
  // order of hooks may not.
  if (!layer) {
    return null;
  }
  if (others.length === 0) {
    // Only this link carries the token. The links in the menu leave it out, so getAttachUrl gives
    // them the sharing address.
    const url = getAttachUrl(layer.id, layer.name, token);
    return <VornButton {...look} type="link" url={url} target="_blank" text={text} />;
  }
  return (
    <div ref={anchor}>
      <VornButton {...look} text={text} onClick={() => setIsOpen(!isOpen)} />
      <VornPopup
        anchor={anchor}
        autoclosable
        visible={isOpen}
        onOutsideClick={() => setIsOpen(false)}
      >
        <VornMenu type="navigation">
          {layers.map(({ id, name, color }) => (
            <VornMenu.Item key={id} url={getAttachUrl(id, name)} target="_blank">
              <span className={styles.layer} style={{ background: color }} />
              {name}
            </VornMenu.Item>
          ))}
        </VornMenu>
      </VornPopup>
    </div>
  );
}
