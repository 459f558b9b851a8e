/*
 * Frames the screens on which one field is changed: a title, the way back on the left, an optional
 * control on the right, and the caller's content below. It holds no state, so the caller shows and
 * hides it through visible.
 */
import type { ReactNode } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { HeaderButton } from "../../common/touchControls/HeaderButton.tsx";
import { TouchHeader } from "../../common/touchControls/TouchHeader.tsx";
import { TouchModalFullscreen } from "../../common/touchControls/TouchModalFullscreen.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import { CloseButton } from "./CloseButton.tsx";
import styles from "./PickerScreen.module.css";

interface PickerScreenProps {
  visible: boolean;
  className?: string;
  title: string;
  /**
   * Required, because CloseButton without a handler of its own would fall back to closing the
   * whole page.
   */
  onBack: () => void;
  /** Saves, where a choice alone doesn't. */
  rightControl?: ReactNode;
  children: ReactNode;
}

/** Where a field of the event's page is changed: a screen above it, with the way back. */
export const PickerScreen = (props: PickerScreenProps) => (
  <TouchModalFullscreen visible={props.visible}>
    <div className={classNames(styles.wrap, props.className)}>
      <TouchHeader
        title={props.title}
        leftControl={<CloseButton onClick={props.onBack} />}
        rightControl={props.rightControl}
      />
      <div className={styles.content}>{props.children}</div>
    </div>
  </TouchModalFullscreen>
);

interface SaveButtonProps {
  onClick: () => void;
  /** There is nothing to save. */
  isFaint?: boolean;
}

/**
 * Being faint changes only the look: a tap still calls onClick, so the handler must cope with
 * having nothing to save.
 */
export const SaveButton = ({ onClick, isFaint }: SaveButtonProps) => (
  <HeaderButton
    className={classNames(isFaint && styles.faint)}
    glyph="checkMobile"
    width={16}
    height={16}
    label={Localizer.get("event", "button_save")}
    onClick={onClick}
  />
);
