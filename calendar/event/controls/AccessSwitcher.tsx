import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import type { Glyph } from "../../kit/icons/glyphs.ts";
import { VornIcon, VornRadioButton } from "../../kit/wrappers/index.ts";

export interface AccessSwitcherProps {
  /** Of a form's field. */
  input: { name?: string; value: unknown; onChange(value: boolean): void };
  /** What true means. */
  unrestrictedText: string;
  /** What false means. */
  restrictedText: string;
  /** Told after the form. */
  onChange?: ((value: boolean) => void) | undefined;
}

const Padlock = ({ glyph, isChosen }: { glyph: Glyph; isChosen: boolean }) => (
  <VornIcon style={{ width: 16, marginRight: 6, color: isChosen ? "#4dcd5e" : "#c8c8c8" }}>
    <SvgIcon glyph={glyph} width={16} height={16} />
  </VornIcon>
);

/** Opens something to all, or to some alone. A value that is neither shows no choice. */
export const AccessSwitcher = (props: AccessSwitcherProps) => {
  const { input, unrestrictedText, restrictedText, onChange } = props;
  return (
    <VornRadioButton
      view="default"
      freeWidth
      name={input.name}
      value={String(input.value)}
      onChange={(text) => {
        const value = text === "true";
        input.onChange(value);
        onChange?.(value);
      }}
    >
      <VornRadioButton.Radio value="true">
        <Padlock glyph="padlockOpen" isChosen={input.value === true} />
        {unrestrictedText}
      </VornRadioButton.Radio>
      <VornRadioButton.Radio value="false">
        <Padlock glyph="padlockClosed" isChosen={input.value === false} />
        {restrictedText}
      </VornRadioButton.Radio>
    </VornRadioButton>
  );
};
