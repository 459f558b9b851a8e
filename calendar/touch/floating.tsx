/*
 * Holds the two floating controls of the touch screens: a link to the form of a new event and a
 * button that shows or hides on demand. The link takes its day from the address and leaves the
 * navigation to followLink, while the button leaves its visibility and action to the caller.
 */
import { classNames } from "../../mail/shared/classNames.ts";
import { useRouter } from "../common/router.tsx";
import { parseQuery, toSearch } from "../core/router/queryParams.ts";
import { Localizer } from "../core/texts/Localizer.ts";
import { SvgIcon } from "../core/ui/SvgIcon.tsx";
import { followLink } from "../event/links/followLink.ts";
import { VornButton } from "../kit/wrappers/index.ts";
import styles from "./floating.module.css";

/** Leads to the page of a new event on the shown day. */
export function TouchGridNewEvent({ onClick }: { onClick?: () => void }) {
  // The day comes from the address rather than the store, and show_date goes on under the same
  // name.
  const { show_date } = parseQuery(useRouter().location.search);
  const address = `/event${toSearch({ show_date })}`;
  return (
    <a
      className={styles.newEvent}
      href={address}
      aria-label={Localizer.get("grid", "newEvent")}
      onClick={(event) => {
        // The caller's handler runs before the navigation starts, so a metric is sent while the
        // grid is still there.
        onClick?.();
        followLink(event, address);
      }}
    >
      <SvgIcon glyph={SvgIcon.GLYPHS.add} width={20} height={20} />
    </a>
  );
}

interface TouchFloatingButtonProps {
  /**
   * A hidden button stays mounted and merely loses its class; the tabIndex of -1 then keeps the
   * keyboard from reaching it.
   */
  visible: boolean;
  onClick(): void;
  text: string;
}

/** Rises from the foot of the screen when there is something to do. */
export const TouchFloatingButton = ({ visible, onClick, text }: TouchFloatingButtonProps) => (
  <VornButton
    theme="raised"
    pin="circle-circle"
    cls={classNames(styles.button, visible && styles.visible)}
    tabIndex={visible ? 0 : -1}
    onClick={onClick}
  >
    {text}
  </VornButton>
);
