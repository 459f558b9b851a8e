/*
 * Holds floating content, on desktop in a popup tied to an anchor, on touch in a drawer. Both
 * variants are steered by visible and onClose from the owner and keep no state. Both put the
 * theme's class on themselves, with DEFAULT_THEME where the display options name no theme.
 */
import { type ReactNode, type RefObject, useContext } from "react";
import { compose } from "../../../../kit/core/modifiers.tsx";
import { Drawer } from "../../../../kit/Drawer/index.ts";
import {
  Popup as KitPopup,
  withTargetAnchor,
  withViewDefault,
} from "../../../../kit/Popup/index.ts";
import { cnTheme } from "../../../../kit/Theme/theme.ts";
import { classNames } from "../../../../shared/classNames.ts";
import { DisplayOptionsContext } from "../../../contexts.tsx";
import { DEFAULT_THEME } from "../../../defaults.ts";
import { withPlatform } from "../../../withPlatform.tsx";
import styles from "./PopupContainer.module.css";

interface PopupContainerProps {
  visible: boolean;
  className: string;
  /**
   * A ref and not the element itself, since it is null until the anchor is mounted.
   */
  anchor: RefObject<HTMLElement | null>;
  onClose(): void;
  children: ReactNode;
}

const Popup = compose(withViewDefault, withTargetAnchor)(KitPopup);
/**
 * Places below the anchor come before those above it. The const assertion keeps the literal types,
 * which a plain array would widen to string.
 */
const DIRECTIONS = ["bottom-start", "bottom-end", "top-start", "top-end"] as const;

function ContainerDesktop({ className, ...props }: PopupContainerProps) {
  const { theme = DEFAULT_THEME } = useContext(DisplayOptionsContext);
  return (
    <Popup
      {...props}
      view="default"
      target="anchor"
      direction={DIRECTIONS}
      className={classNames(cnTheme(theme), styles.popup, className)}
    />
  );
}

/**
 * Leaves the anchor out: a drawer isn't placed beside anything.
 */
function ContainerTouch({ visible, className, onClose, children }: PopupContainerProps) {
  const { theme = DEFAULT_THEME } = useContext(DisplayOptionsContext);
  return (
    <Drawer
      view="default"
      visible={visible}
      onClose={onClose}
      className={`${cnTheme(theme)} ${className}`}
    >
      <div className={styles.wrapper}>{children}</div>
    </Drawer>
  );
}

/** Beside its anchor, or rising from the bottom of a phone. */
export const PopupContainer = withPlatform(ContainerDesktop, ContainerTouch);
