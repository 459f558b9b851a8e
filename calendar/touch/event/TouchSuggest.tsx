import { classNames } from "../../../mail/shared/classNames.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { keycodes } from "../../kit/blocks/core/keycodes.ts";
import { Spinner } from "../../kit/wrappers/index.ts";
import type { LayerInputs } from "./modalStack.ts";
import { RemoveButton } from "./RemoveButton.tsx";
import styles from "./TouchSuggest.module.css";

interface TouchSuggestProps {
  inputs: LayerInputs;
  value: string;
  placeholder: string;
  /** For what has no capitals, such as addresses of people. */
  autoCapitalize?: "off";
  /** Nothing fits what was typed. */
  hasError?: boolean;
  isLoading?: boolean;
  /** Shows the cross. */
  canClear: boolean;
  onClear: () => void;
  onChange: (text: string) => void;
  /** The text itself is meant. Says whether it is done with: else the focus stays. */
  onEnter: (text: string) => boolean;
  onFocus?: () => void;
}

/** Where a search is typed. What is found stands below, drawn by whoever searches. */
export function TouchSuggest(props: TouchSuggestProps) {
  const { value, inputs, hasError, isLoading, onEnter } = props;
  return (
    <div className={classNames(styles.wrap, hasError && value && styles.error)}>
      {value === "" && (
        <SvgIcon
          className={styles.magnifier}
          glyph={SvgIcon.GLYPHS.magnifier}
          width={14}
          height={14}
        />
      )}
      <input
        {...inputs}
        className={styles.input}
        type="text"
        autoComplete="off"
        autoCapitalize={props.autoCapitalize}
        value={value}
        placeholder={props.placeholder}
        aria-invalid={Boolean(hasError && value)}
        onInput={({ currentTarget }) => props.onChange(currentTarget.value)}
        onFocus={() => props.onFocus?.()}
        onKeyUp={(event) => {
          if (keycodes.is(event.keyCode, "ENTER")) {
            const input = event.currentTarget;
            if (onEnter(input.value)) {
              input.blur();
            }
          }
        }}
      />
      {isLoading && <Spinner size="xs" />}
      {props.canClear && <RemoveButton onClick={props.onClear} />}
    </div>
  );
}
