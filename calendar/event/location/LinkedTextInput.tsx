import { SvgIcon, type SvgIconProps } from "../../core/ui/SvgIcon.tsx";
import {
  VornButton,
  VornIcon,
  VornTextinput,
  type VornTextinputProps,
} from "../../kit/wrappers/index.ts";

export interface LinkedTextInputProps extends VornTextinputProps {
  url?: string | null;
  glyph?: SvgIconProps["glyph"];
}

/** A text input that holds a link to what its text names. */
export function LinkedTextInput({
  url,
  glyph = SvgIcon.GLYPHS.link,
  onFocus,
  ...props
}: LinkedTextInputProps) {
  return (
    <VornTextinput
      {...props}
      onFocus={(event) => {
        if (event.target instanceof HTMLInputElement) {
          onFocus?.(event);
        } else {
          // Whoever follows the link has not come to write.
          event.preventDefault();
        }
      }}
      {...(url && {
        iconRight: (
          <VornButton theme="clear" type="link" url={url} target="_blank" rel="noopener noreferrer">
            <VornIcon>
              <SvgIcon glyph={glyph} width={16} height={16} />
            </VornIcon>
          </VornButton>
        ),
      })}
    />
  );
}
