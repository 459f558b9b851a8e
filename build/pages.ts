export type DeviceKind = "phone" | "tablet";

export interface Page {
  /** Holds the template `page.html`; the built page goes into the folder of this name in `dist`. */
  folder: string;
  /** Built file to its source. Each script is a program by itself. */
  scripts: Record<string, string>;
  /** Built file to its source. What components import comes out as `common.css` beside these. */
  styles?: Record<string, string>;
  /** Values of the template's placeholders that name files, for `assets.json`. */
  assets(device: DeviceKind): Record<string, string | string[]>;
}

export const FONT = "pageFont.woff2";

/** The mail pages: a new one is a row here. */
export const pages: Page[] = [
  {
    folder: "mail/thread",
    scripts: {
      "thread.js": "mail/thread/entry.tsx",
      "proxiedCall.js": "mail/shared/proxiedCall.ts",
    },
    styles: { "phone.css": "mail/thread/phone.css", "tablet.css": "mail/thread/tablet.css" },
    assets: (device) => ({
      "css-path": ["common.css", `${device}.css`],
      "font-path": FONT,
      libraries: ["proxiedCall.js", "thread.js"],
    }),
  },
  {
    folder: "mail/suggest",
    scripts: { "suggest.js": "mail/suggest/entry.tsx" },
    assets: () => ({
      "css-path": "common.css",
      "font-path": FONT,
      "suggest.libraries": ["suggest.js"],
    }),
  },
  {
    folder: "mail/compose",
    scripts: { "compose.js": "mail/compose/entry.ts" },
    styles: { "strike.css": "mail/compose/strike.css" },
    assets: () => ({ "css-path": ["common.css", "strike.css"], libraries: ["compose.js"] }),
  },
];
