import { HeaderButton } from "../../common/touchControls/HeaderButton.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import { usePage } from "./usePageClose.ts";

interface CloseButtonProps {
  /** A cross in place of the arrow. */
  isCross?: boolean;
  onClick?: () => void;
}

/** Leads back: out of the page, unless it is told otherwise. */
export function CloseButton({ isCross = false, onClick }: CloseButtonProps) {
  const { onCloseClick } = usePage();
  return (
    <HeaderButton
      glyph={isCross ? "cross" : "arrowShaftLeft"}
      width={16}
      height={16}
      label={Localizer.get("common", "close")}
      onClick={onClick ?? onCloseClick}
    />
  );
}
