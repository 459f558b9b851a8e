/** Colour and 24 px picture of the tile of each service that the sidebar has a name for. */
export const knownServices = {
  mail: ["#d6453d", "M4 6.5h16v11H4zM4.5 7l7.5 6 7.5-6"],
  contacts: [
    "#5b6ee1",
    "M12 12a3.5 3.5 0 1 0 0-7 3.5 3.5 0 0 0 0 7zM5 19.5c.6-3.2 3.3-5 7-5s6.4 1.8 7 5",
  ],
  calendar: ["#e0483e", "M5 6.5h14v12.5H5zM5 10.5h14M9 4.5v3.5M15 4.5v3.5M9 14.7h2"],
  drive: ["#1f86d9", "M7 18.5a4 4 0 0 1-.6-7.95 5.7 5.7 0 0 1 11-.7A4.4 4.4 0 0 1 17 18.5z"],
  photos: ["#8a56d6", "M4.5 5.5h15v13h-15zM5 16l4-4 3.5 3.5 2.5-2.5 4 3.5M15.5 9v.01"],
  documents: ["#2f7de1", "M6.5 4h7.5l3.5 3.5V20h-11zM9.5 11h5M9.5 14h5M9.5 17h3"],
  scans: ["#12857c", "M5 8.5V5h3.5M15.5 5H19v3.5M19 15.5V19h-3.5M8.5 19H5v-3.5M7.5 12h9"],
  notes: ["#b97700", "M5.5 5h13v9.5L14 19H5.5zM14 19v-4.5h4.5M9 9h6M9 12h3.5"],
  meetings: ["#1b8a4b", "M4 7.5h11v9H4zM15 11l5-3v8l-5-3"],
  messenger: ["#0d8aa8", "M5 5.5h14v10h-7L8 19v-3.5H5zM9 9.5h6M9 12h3"],
} as const;

export type KnownService = keyof typeof knownServices;

/**
 * Looks at the table's own keys only: `"toString" in knownServices` would be true, yet here
 * "toString" is not known. On true, the id narrows to a key of the table.
 */
export const isKnownService = (id: string): id is KnownService =>
  Object.keys(knownServices).includes(id);

/**
 * The filter drops nothing; as a type guard it turns the `string[]` of `Object.keys` into
 * `KnownService[]`. The names keep the table's order, from mail to messenger.
 */
export const serviceNames = Object.keys(knownServices).filter(isKnownService);
