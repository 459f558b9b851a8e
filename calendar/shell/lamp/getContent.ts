/*
 * Builds the lamp as text, a style element followed by a link, so that a page can take it in
 * without React. The variant is looked up by key and flags and the title by language, each with a
 * fallback, so unknown names still give a working link. The address and the title are escaped on
 * their way into the attributes.
 */
import { calendarServices } from "../../../settings.ts";

interface Variant {
  classes: string;
  /**
   * Begins with a space of its own, since it is put right behind the closing quote of class.
   */
  attributes?: string;
}

const variants: Readonly<Record<string, Variant>> = {
  base: { classes: "tools-lamp tools-lamp_side_right" },
  left: { classes: "tools-lamp tools-lamp_side_left" },
  persolith: {
    classes: "tools-lamp tools-lamp_side_right tools-lamp_service_persolith",
    attributes: ' data-goal="lamp"',
  },
};

const titles: Readonly<Record<string, string>> = { en: "Send an idea", ru: "Отправить идею" };
/**
 * Languages that get the English title. One that is neither here nor in titles gets the Russian
 * one.
 */
const ENGLISH_READERS = ["en", "et", "fi", "id", "lt", "lv", "pl", "tr", "uz"];

/** Flags that choose a variant of their own: there are none at present. */
const flagNames: readonly string[] = [];

export type Flags = Readonly<Record<string, unknown>>;

/** Tells the variants of one experiment apart. */
export const getFlagsHash = (flags: Flags): string =>
  flagNames
    .filter((name) => flags[name] && flags[name] !== "null")
    .sort()
    .map((name) => `${name}_${flags[name]}`)
    .join("-");

const escapes: Readonly<Record<string, string>> = {
  "<": "&lt;",
  ">": "&gt;",
  "'": "&#39;",
  '"': "&quot;",
  "&": "&amp;",
  "\\": "&#92;",
};
/**
 * All signs are replaced in one pass, so the ampersand of a reference just put in is not escaped
 * again.
 */
const escapeText = (text: string) => text.replace(/[<>'"&\\]/g, (sign) => escapes[sign] ?? sign);

/**
 * The backslashes at the line ends keep line breaks out of the sheet. The z-index is not here
 * because it differs by call and stands in the link's own style.
 */
const styles = `.tools-lamp{position:fixed;bottom:0;box-sizing:border-box;width:36px;height:36px;border-top:1px solid rgba(0,0,0,.2);background:#fff;transition:border-color .4s}\
.tools-lamp:hover{border-color:rgba(0,0,0,.3)}\
.tools-lamp::before{position:absolute;top:0;right:0;bottom:0;left:0;background:url("${calendarServices.lampIcon}") center/20px no-repeat;opacity:.7;transition:opacity .4s,transform .4s;content:""}\
.tools-lamp:hover::before{opacity:1;transform:translateY(-1px)}\
.tools-lamp_side_right{right:0;border-left:1px solid rgba(0,0,0,.2);border-top-left-radius:3px}\
.tools-lamp_side_left{left:0;border-right:1px solid rgba(0,0,0,.2);border-top-right-radius:3px}`;

export interface LampOptions {
  expFlags?: Flags;
  content?: "all" | "html" | "css" | "js";
  /**
   * Each field has its own default: a ctx with only a url still gets a zIndex of 1000.
   */
  ctx?: { url?: string; zIndex?: number };
  lang?: string;
  nonce?: string;
  /** Names the variant. */
  key?: string;
}

/** The lamp as text, for any page of the intranet. */
export function getContent({
  expFlags = {},
  content = "all",
  ctx: { url = "", zIndex = 1000 } = {},
  lang = "ru",
  nonce = "",
  key = "base",
}: LampOptions = {}): string {
  // As long as flagNames is empty the hash is empty too, whatever flags are passed.
  const hash = getFlagsHash(expFlags);
  // A hash asks for an entry named by key and hash with a hyphen between them. Without a hash or
  // such an entry the key decides, and after it base.
  const { classes, attributes = "" } = variants[hash && `${key}-${hash}`] ??
    variants[key] ??
    variants.base ?? { classes: "" };
  const title = titles[lang] ?? titles[ENGLISH_READERS.includes(lang) ? "en" : "ru"] ?? "";
  const html = `<a class="${classes}"${attributes} href="${escapeText(url)}" target="_blank" title="${escapeText(title)}" style="z-index: ${zIndex}"></a>`;
  switch (content) {
    case "html":
      return html;
    case "css":
      return styles;
    case "js":
      // The lamp is a plain link and needs no script.
      return "";
    default:
      // Also the way of the default, "all". The nonce lets the style element pass a content
      // security policy that asks for one.
      return `<style nonce="${nonce}">${styles}</style>${html}`;
  }
}
