import { memo } from "react";
import { TranslatorBanner, type TranslatorBannerProps } from "./TranslatorBanner.tsx";

interface TranslatorProps extends Omit<TranslatorBannerProps, "onClose"> {
  /** The close cross, named after what the native application may answer with. */
  onTranslatorPopupOpen(): void;
}

/** Languages that cannot be changed take no taps. */
export const Translator = memo(function Translator({
  onTranslatorPopupOpen,
  ...props
}: TranslatorProps) {
  const { selectionDisabled, onSourceLangTap, onTargetLangTap } = props;
  const unlessDisabled = (onTap: () => void) => () => {
    if (!selectionDisabled) {
      onTap();
    }
  };
  return (
    <TranslatorBanner
      {...props}
      onSourceLangTap={unlessDisabled(onSourceLangTap)}
      onTargetLangTap={unlessDisabled(onTargetLangTap)}
      onClose={onTranslatorPopupOpen}
    />
  );
});
