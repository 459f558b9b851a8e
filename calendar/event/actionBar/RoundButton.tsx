import { SvgIcon, type SvgIconProps } from "../../core/ui/SvgIcon.tsx";
import { VornButton, type VornButtonProps, VornIcon } from "../../kit/wrappers/index.ts";

interface RoundButtonProps extends VornButtonProps {
  glyph: SvgIconProps["glyph"];
  iconSize?: number;
  iconClassName?: string | undefined;
}

/** A picture to press, or to follow when it has an address. */
export const RoundButton = ({
  glyph,
  iconSize = 16,
  iconClassName,
  ...button
}: RoundButtonProps) => (
  <VornButton
    view="default"
    tone="default"
    pin="circle-circle"
    type={button.url === undefined ? "button" : "link"}
    {...button}
  >
    <VornIcon>
      <SvgIcon className={iconClassName} glyph={glyph} width={iconSize} height={iconSize} />
    </VornIcon>
  </VornButton>
);
