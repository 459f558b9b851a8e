/*
 * Builds the message viewer's icons once, when the module loads, as constants that share one
 * recipe: a view box, or `undefined` to leave it to `glyph`, then the shapes that make up the
 * picture. `line` and `solid` both take path data with an optional colour, and `line` also an
 * optional width before it. `disc` yields path text, so circles can be joined with other outlines
 * into a single shape. Shapes are listed from back to front, so a mark has to follow the ground it
 * lies on.
 */
import { disc, glyph, line, solid } from "./glyph.tsx";

const DANGER = "#FF3737";
const INK = "#1A1A1A";

/**
 * The right edge is notched: from 10.75 it cuts in to 8.5 at half height and returns to 10.75. The
 * numbers fit a box 12 units wide.
 */
const pennant = "M1.25 2.75h9.5L8.5 6l2.25 3.25h-9.5z";
const star = "m8 1.75 1.9 4 4.35.55-3.2 3 .85 4.3L8 11.45 4.1 13.6l.85-4.3-3.2-3 4.35-.55z";
const padlock = "M2.5 5.25h7v5.5h-7z";
/**
 * Kept apart from the body so that `SenderVerifiedPublic` can fill the body alone; a fill would
 * close this open arch into a solid lump.
 */
const shackle = "M4 5V3.5a2 2 0 0 1 4 0V5";

export const Alert = glyph(
  "0 0 16 17",
  line(disc(8, 8.5, 6.75)),
  line("M8 5.25V9"),
  solid(disc(8, 11.5, 0.95)),
);
export const Info = glyph(
  "0 0 16 16",
  line(disc(8, 8, 6.75)),
  line("M7 7.25h1.35L7.6 11.5h1.2", 1.25),
  solid(disc(8.75, 4.75, 0.9)),
);
export const InfoLarge = glyph(
  "0 0 24 24",
  line(disc(12, 12, 9.25)),
  line("M10.5 11h2l-1.1 6h1.7"),
  solid(disc(13, 7.5, 1.15)),
);
export const Stop = glyph("0 0 16 16", line(disc(8, 8, 6.75)), line("m3.4 3.4 9.2 9.2"));
export const Shield = glyph(
  "0 0 16 16",
  line("M8 1.5l5.25 2v4c0 3.3-2 5.8-5.25 7-3.25-1.2-5.25-3.7-5.25-7v-4z", 1.5, DANGER),
  line("M1.75 1.75l12.5 12.5", 1.5, DANGER),
);
export const Translate = glyph(
  "0 0 16 16",
  line("M1.25 14.5l3.25-8 3.25 8M2.4 12h4.2"),
  line("M8 1.75h6.5C14.2 3.4 13.3 4.6 12 5.4M10.9 4.1c.1 2.4-.6 4.1-2.3 5.3", 1.25),
);
export const Arrow = glyph("0 0 12 12", line("M2.5 4.25L6 7.75l3.5-3.5", 1));
export const ArrowSmall = glyph("0 0 12 12", line("M2.75 4.5L6 7.75 9.25 4.5", 2));
export const Read = glyph("0 0 12 12", solid(disc(6, 6, 5)));
export const Unread = glyph("0 0 12 12", line(disc(6, 6, 4), 2, "rgba(0,0,0,.9)"));
/**
 * The line straddles the outline and adds half a unit on each side, which gives the filled flag
 * the same outer size as the inactive one.
 */
export const ImportantActive = glyph("0 0 12 12", solid(pennant, DANGER), line(pennant, 1, DANGER));
export const ImportantInactive = glyph("0 0 12 12", line(pennant, 1, INK));
/**
 * Both circles share one path because two separate fills of the same colour could not show the
 * inner one.
 */
export const ZqMaps = glyph(
  "0 0 251 399",
  solid("M60 200l90 199c8-69 22-124 50-184z", "#C8102E"),
  solid(`${disc(125.5, 125.5, 125.5)}${disc(125.5, 125.5, 44)}`, "#FF4433"),
);
export const Calendar = glyph(
  "0 0 16 16",
  line("M14.25 7.5V3.25H1.75v11H7.5M1.75 6.75h12.5M5 1.5v3.25M11 1.5v3.25"),
  line("M12 9.5v5M9.5 12h5"),
);
export const Print = glyph(
  undefined,
  line("M4 4.25V.75h7v3.5M4 10.25H.75v-6h13.5v6H11"),
  line("M4 8.25h7v5H4z"),
);
/**
 * The front figure ends at x = 8 and the shoulders behind it start at 9.25; this gap keeps two
 * shapes of one colour apart.
 */
export const Maillist = glyph(
  "0 0 12 12",
  solid(`${disc(4.25, 3.75, 2)}M.5 10.5C.5 8.2 2 6.75 4.25 6.75S8 8.2 8 10.5z`),
  solid(
    "M7.1 5.6a2 2 0 1 0 0-3.7 3 3 0 0 1 0 3.7zM9.25 10.5h2.25c0-2.3-1.2-3.75-3.4-3.75.8.9 1.15 2.1 1.15 3.75z",
  ),
);
export const SenderVerified = glyph(
  undefined,
  solid(disc(6, 6, 6), "#32B343"),
  line("M4 3.75h4l-4 4.5h4", 1.5, "#FFF"),
);
export const SenderNotVerified = glyph(
  undefined,
  line("M6 1.5l5 9H1z", 1.5, "#FC0"),
  solid("M6 1.5l5 9H1z", "#FC0"),
  line("M6 4.5v2.75", 1.25, "#000"),
  solid(disc(6, 9.25, 0.75), "#000"),
);
export const SenderVerifiedPublic = glyph(
  undefined,
  solid(padlock),
  line(padlock, 1),
  line(shackle, 1.25),
);
export const SenderNotVerifiedPublic = glyph(
  "0 0 12 12",
  line(`${padlock}${shackle}`, 1.25),
  line("M1 1l10 10", 1.25),
);
export const Close = glyph("0 0 16 16", line("M3.5 3.5l9 9M12.5 3.5l-9 9"));
export const PrevNextArrow = glyph("0 0 16 16", line("M8 13.75V2.5M3.5 7L8 2.5 12.5 7"));
export const Search = glyph("0 0 16 16", line(disc(7, 7, 5)), line("M10.75 10.75L14.25 14.25"));
export const SearchLarge = glyph(
  "0 0 24 24",
  line(disc(10.5, 10.5, 7), 1.5, "#262633"),
  line("M15.75 15.75L21 21", 1.5, "#262633"),
);
/**
 * The cross is a closed outline of twelve corners, since bare strokes have no area to fill.
 */
export const CloseFilled = glyph(
  undefined,
  solid(
    `${disc(8, 8, 7.5)}M5.5 4.4L4.4 5.5 6.9 8l-2.5 2.5 1.1 1.1L8 9.1l2.5 2.5 1.1-1.1L9.1 8l2.5-2.5-1.1-1.1L8 6.9z`,
  ),
);
export const Chevron = glyph("0 0 8 8", line("M1.75 3L4 5.25 6.25 3", 1.25));
/**
 * Radius 2 around 2, 9 and 16 fills the 18 by 4 box exactly, with gaps of 3.
 */
export const Ellipsis = glyph("0 0 18 4", solid(disc(2, 2, 2) + disc(9, 2, 2) + disc(16, 2, 2)));
export const Priority = glyph("0 0 16 16", line(star, 1.25));
export const PriorityFilled = glyph("0 0 16 16", solid(star), line(star, 1.25));
