import "./Icon.css";
import { classNames } from "../../shared/classNames.ts";

const dot = (x: number) => `M${x} 12a.75.75 0 1 1-1.5 0 .75.75 0 1 1 1.5 0z`;
const reply = "M9 5.5 3.5 11 9 16.5M4 11h9c4.4 0 7.5 2.6 7.5 7.5";

/** Lines by picture name, in a square of 24. */
const LINES: Record<string, string> = {
  more: dot(5.75) + dot(12.75) + dot(19.75),
  reply,
  "small-reply": reply,
  "reply-all": "M7 5.5 1.5 11 7 16.5M13 5.5 7.5 11l5.5 5.5M8 11h7c4.2 0 7.5 2.6 7.5 7.5",
  "small-forward": "M15 5.5 20.5 11 15 16.5M20 11h-9c-4.4 0-7.5 2.6-7.5 7.5",
  trash:
    "M4 6.5h16M9 6.5V4.5a1 1 0 0 1 1-1h4a1 1 0 0 1 1 1v2M6 6.5l.7 12.1a2 2 0 0 0 2 1.9h6.6a2 2 0 0 0 2-1.9L18 6.5M10 11v5M14 11v5",
  compose:
    "m4 20 .9-4.4L16.2 4.3a2.1 2.1 0 0 1 3 0l.5.5a2.1 2.1 0 0 1 0 3L8.4 19.1zM13.7 6.8l3.5 3.5",
  // The picture shows what a tap gives: the moon darkens, the sun lightens.
  "dark-mode-on": "M20 14.2A8.3 8.3 0 1 1 9.8 4a6.7 6.7 0 0 0 10.2 10.2z",
  "dark-mode-off":
    "M16 12a4 4 0 1 1-8 0 4 4 0 1 1 8 0zM12 2.5v1M12 20.5v1M2.5 12h1M20.5 12h1M5.3 5.3l.7.7M18 18l.7.7M5.3 18.7l.7-.7M18 6l.7-.7",
  man: "M16 8a4 4 0 1 1-8 0 4 4 0 1 1 8 0zM4.5 20c.7-3.7 3.6-5.5 7.5-5.5s6.8 1.8 7.5 5.5",
  expand: "m6 9.5 6 6 6-6",
  "remove-label": "m6.5 6.5 11 11M17.5 6.5l-11 11",
  "small-attach":
    "m20 11.3-8.1 8.1a5.1 5.1 0 0 1-7.2-7.2l8.4-8.4a3.4 3.4 0 0 1 4.8 4.8l-8.4 8.4a1.7 1.7 0 0 1-2.4-2.4l7.5-7.5",
};

/**
 * A picture in the text's colour. Drawn in place: each SVG file would cost a document.
 * Who looks for one from outside knows some by "icon" and others by "icon-svg".
 */
export function Icon({ name, className }: { name: string; className?: string }) {
  return (
    <svg
      className={classNames("icon icon-svg", `svg-${name}`, className)}
      viewBox="0 0 24 24"
      aria-hidden="true"
    >
      <path d={LINES[name]} />
    </svg>
  );
}
