/*
 * Draws a spinner from the shared Spin, widened by modifiers for its place and its five sizes.
 * Size, position and progress go both to that component and into the class name, while view and
 * tone reach the class name alone.
 */
import { compose, composeU } from "../../../../mail/kit/core/modifiers.tsx";
import * as kit from "../../../../mail/kit/Spin/Spin.tsx";
import { type MixProps, toClassName } from "../core/entity.ts";
import "./Spin2.css";

export interface Spin2Props extends MixProps {
  size?: "xxs" | "xs" | "s" | "m" | "l";
  theme?: string;
  view?: string;
  /** The colour of the ring. */
  tone?: "default" | "dark" | "grey" | "red";
  position?: "center";
  /** Shown and turning. */
  progress?: boolean;
}

/**
 * Composed once, outside the component: a new component type on each render would make React mount
 * the spinner afresh.
 */
const Spin = compose(
  kit.withPositionCenter,
  composeU(kit.withSizeXXS, kit.withSizeXS, kit.withSizeS, kit.withSizeM, kit.withSizeL),
)(kit.Spin);

export function Spin2({ size, view = "default", tone = "default", ...props }: Spin2Props) {
  const { position, progress, mix, cls } = props;
  return (
    <Spin
      size={size}
      position={position}
      progress={progress}
      className={toClassName(
        { block: "spin2", mods: { size, view, tone, position, progress } },
        mix,
        cls,
      )}
    />
  );
}
Spin2.displayName = "spin2";
