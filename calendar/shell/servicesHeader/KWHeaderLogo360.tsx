/*
 * Draws the maker's logo and the suite's 360 beside it, and counts clicks on both. A custom logo
 * takes the place of the letter and leaves out the 360 link altogether. That link opens a new tab
 * only if its address begins with http, so the "/" given in its stead stays in the same tab.
 */
import { cn } from "../../../mail/kit/core/cn.ts";
import { addFrom } from "./addresses.ts";
import { useKWHeader } from "./context.ts";

const cnLogo = cn("KWHeaderLogo360");
/** Whose readers know the logos in Latin letters. */
const LATIN = ["en", "tr", "az", "hy", "ka", "ro", "uz"];

/**
 * The second is the Cyrillic letter, not the digit 3.
 */
const initials = { En: "Z", Ru: "З" };

/** The maker's logo, and that of the suite to which the services belong. */
export function KWHeaderLogo360() {
  const { lang, getText, zelmarLink, zelmar360Link, customLogoUrl, currentService, count } =
    useKWHeader();
  // For tr this is "En", for ru or any language not listed "Ru". The value is both a key of
  // initials and a modifier for the style sheet, so a new one is needed in both places.
  const letters = LATIN.includes(lang) ? "En" : "Ru";
  return (
    <div className={cnLogo()}>
      <a
        className={cnLogo("Zq", { letters: !customLogoUrl && letters })}
        href={zelmarLink}
        target="_blank"
        rel="noopener noreferrer"
        title={getText("zelmar")}
        onClick={() => count("zelmar")}
      >
        {customLogoUrl ? <img src={customLogoUrl} alt={getText("zelmar")} /> : initials[letters]}
      </a>
      {!customLogoUrl && (
        <a
          className={cnLogo("360", { letters })}
          href={addFrom(zelmar360Link, `${currentService.toLowerCase()}-header-360`)}
          target={zelmar360Link?.startsWith("http") ? "_blank" : undefined}
          rel="noopener noreferrer"
          onClick={() => count("360")}
        >
          360
        </a>
      )}
    </div>
  );
}
