/*
 * Builds the message action pictures from path strings, each set in a view box that fixes its
 * scale and margin. Shapes made with plain take the fill of the svg around them, while those made
 * with solid use the text colour. The arrow and the envelope are shared, so a change to either
 * string shows in several icons.
 */
import { disc, glyph, plain, solid } from "./glyph.tsx";

/** Twenty pixels of picture within a rim of two. */
const RIMMED = "-2 -2 24 24";
const SQUARE = "0 0 20 20";
/**
 * The envelope's body spans x from 1 to 19, which leaves two units free on each side.
 */
const ENVELOPE = "-1 0 22 18";

const arrow =
  "M8.2 3.6a.8.8 0 0 1 1.3.6v3c5.2.2 8.4 3 9 8.2.1.8-.8 1.1-1.3.5-1.7-2-4.2-3.1-7.7-3.2v3.1a.8.8 0 0 1-1.3.6L1.9 10.8a1 1 0 0 1 0-1.5z";
const envelope =
  "M10.5.6l8 4.9h-17l8-4.9a1 1 0 0 1 1 0zM1 6.75h18V16a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 1 16z";

/**
 * The first disc starts at x 2.25 (4 - 1.75) and is 3.5 wide.
 */
export const More = glyph(
  SQUARE,
  plain(disc(4, 10, 1.75) + disc(10, 10, 1.75) + disc(16, 10, 1.75)),
);
/**
 * The arrow moves 2.5 units right to make room for the second arrowhead.
 */
export const ReplyAll = glyph(
  RIMMED,
  plain(arrow, "translate(2.5)"),
  plain("M4.2 3.4a.75.75 0 0 1 1.1 1L.9 10l4.4 5.6a.75.75 0 0 1-1.1 1l-4.9-6a1 1 0 0 1 0-1.2z"),
);
export const Reply = glyph(RIMMED, plain(arrow));
/**
 * The matrix mirrors the arrow by turning x into 20 - x, so a point at 1.9 lands at 18.1.
 */
export const Forward = glyph(RIMMED, plain(arrow, "matrix(-1 0 0 1 20 0)"));
export const Delete = glyph(
  SQUARE,
  plain(
    "M8 2h4a1 1 0 0 1 1 1v1h3.5a.75.75 0 0 1 0 1.5h-13a.75.75 0 0 1 0-1.5H7V3a1 1 0 0 1 1-1zM4.5 7h11l-.8 9.6a1.5 1.5 0 0 1-1.5 1.4H6.8a1.5 1.5 0 0 1-1.5-1.4zM7.5 9.25l.25 6H9l-.25-6zM12.5 9.25l-.25 6H11l.25-6z",
  ),
);
/**
 * The cross has to be in the same path string as the envelope: only then does the even-odd rule
 * cut it out instead of painting it in the same colour.
 */
export const Spam = glyph(
  ENVELOPE,
  solid(
    `${envelope}M7.6 8.7l-1 1 2.4 2.4-2.4 2.4 1 1 2.4-2.4 2.4 2.4 1-1-2.4-2.4 2.4-2.4-1-1-2.4 2.4z`,
  ),
);
export const NotSpam = glyph(
  ENVELOPE,
  solid(`${envelope}M6.5 11.2l-1 1 3.4 3.3 5.8-5.7-1-1-4.8 4.7z`),
);
export const Unsubscribe = glyph(ENVELOPE, solid(`${envelope}M6 11.35h8v1.5H6z`));
export const Archive = glyph(
  RIMMED,
  plain(
    "M1.75 3h16.5a.75.75 0 0 1 .75.75v3a.75.75 0 0 1-.75.75H1.75A.75.75 0 0 1 1 6.75v-3A.75.75 0 0 1 1.75 3zM2 9h16v6.5a1.5 1.5 0 0 1-1.5 1.5h-13A1.5 1.5 0 0 1 2 15.5zM7.5 11a.75.75 0 0 0 0 1.5h5a.75.75 0 0 0 0-1.5z",
  ),
);
export const Compose = glyph(
  SQUARE,
  plain("M13.9 2.6a1.4 1.4 0 0 1 2 0l1.5 1.5a1.4 1.4 0 0 1 0 2L7 16.5l-4.5 1 1-4.5z"),
);
export const Label = glyph(
  SQUARE,
  plain(
    `M2.5 4.5h9.2a1.5 1.5 0 0 1 1.1.5l4.7 5-4.7 5a1.5 1.5 0 0 1-1.1.5H2.5a1 1 0 0 1-1-1v-9a1 1 0 0 1 1-1z${disc(5.5, 10, 1.25)}`,
  ),
);
export const Folder = glyph(
  SQUARE,
  plain("M2.5 3.5h5l2 2h8a1 1 0 0 1 1 1v9a1 1 0 0 1-1 1h-15a1 1 0 0 1-1-1v-11a1 1 0 0 1 1-1z"),
);
/**
 * Without a view box the coordinates count as pixels, so the picture does not scale: a side of 24
 * shows it whole, a side of 12 only its upper left part.
 */
export const Draft = glyph(
  undefined,
  plain("M5 4h8v1.5H5.5v13h13V11H20v8a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1z"),
  plain("M17.6 3.3a1.2 1.2 0 0 1 1.7 0l1.4 1.4a1.2 1.2 0 0 1 0 1.7L12.1 15l-3.6.9.9-3.6z"),
);
