import { type ReactNode, useRef, useState } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornPopup } from "../../kit/wrappers/index.ts";
import styles from "./EventActionBar.module.css";
import { RoundButton } from "./RoundButton.tsx";

/** Holds the buttons for which there is no room. */
export function MoreButtons({ children }: { children: ReactNode }) {
  const button = useRef<HTMLElement>(null);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <RoundButton
        innerRef={button}
        glyph={SvgIcon.GLYPHS.ellipsis}
        iconClassName={classNames(styles.ellipsis, isOpen && styles.open)}
        attrs={{ "aria-expanded": isOpen }}
        onClick={() => setIsOpen(!isOpen)}
      />
      <VornPopup
        autoclosable
        anchor={button}
        directions={["top-right"]}
        visible={isOpen}
        onOutsideClick={() => setIsOpen(false)}
      >
        <div className={styles.more}>{children}</div>
      </VornPopup>
    </>
  );
}
