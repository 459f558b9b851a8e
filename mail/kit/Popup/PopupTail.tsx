/*
 * Draws the tail as two shapes, a body and an outline over it, in one 24 by 24 picture.
 */
import type { HTMLAttributes, Ref } from "react";
import { cnPopup } from "./cnPopup.ts";

interface PopupTailProps extends HTMLAttributes<HTMLDivElement> {
  ref?: Ref<HTMLDivElement> | undefined;
}

/** Drawn for a popup below its anchor; the styles turn it for the other sides. */
export function PopupTail({ className, ...rest }: PopupTailProps) {
  // `fill="none"` is only a fallback: as an attribute it yields to a style rule for the same path.
  // Y grows downwards, so the tip points up from the base at 24, towards the anchor.
  return (
    <div {...rest} className={cnPopup("Tail", null, [className])}>
      <svg className={cnPopup("TailSvg")} viewBox="0 0 24 24" aria-hidden="true">
        <path
          className={cnPopup("TailFill")}
          fill="none"
          d="M12 16C15 16 18 24 24 24H0C6 24 9 16 12 16Z"
        />
        <path
          className={cnPopup("TailBorder")}
          fill="none"
          d="M0 23C6 23 9 15 12 15C15 15 18 23 24 23H20.43C16.67 20.86 14.34 16 12 16C9.66 16 7.33 20.86 3.57 23Z"
        />
      </svg>
    </div>
  );
}
