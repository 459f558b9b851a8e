import { debounce } from "es-toolkit";
import { type KeyboardEvent, type ReactNode, useEffect, useMemo, useRef, useState } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { inputKeyCodes, type VornTextinputProps } from "../../kit/wrappers/index.ts";
import styles from "./Picker.module.css";
import { type InputHandlers, Suggest, type SuggestionsProps } from "./Suggest.tsx";
import { isMoved } from "./SuggestList.tsx";

interface ChosenItem<Item> {
  item: Item;
  /** The next Backspace removes it. */
  selected: boolean;
  /** Missing where the item can't be removed. */
  onCloseClick: (() => void) | undefined;
}

export interface PickerProps<Item> extends SuggestionsProps<Item>, InputHandlers {
  value: readonly Item[];
  /** Gets a copy: one item less, or a chosen suggestion more at its end. */
  onChange: (items: Item[]) => void;
  inputValue: string;
  onInputChange: (text: string) => void;
  renderItem: (chosen: ChosenItem<Item>) => ReactNode;
  /** These can't be removed. */
  freezeInitial?: readonly Item[] | null | undefined;
  placeholder?: string | undefined;
  size?: VornTextinputProps["size"];
  focused?: boolean | undefined;
  error?: string | null | undefined;
  info?: ReactNode;
}

const TYPING_PAUSE = 1000;

/** Chips and an input for more of them, in a box that looks like one input. */
export function Picker<Item>(props: PickerProps<Item>) {
  const { value, onChange, inputValue, freezeInitial, getSuggestionValue, error, info } = props;
  const box = useRef<HTMLDivElement>(null);
  const [isFocused, setFocused] = useState(Boolean(props.focused));
  // A chip that comes under the resting pointer would open its card over the text.
  const [isTyping, setTyping] = useState(false);
  const rest = useMemo(() => debounce(() => setTyping(false), TYPING_PAUSE), []);

  const names = value.map(getSuggestionValue);
  const frozen = freezeInitial?.map(getSuggestionValue) ?? [];
  const canRemove = (index: number) => !frozen.includes(names[index] ?? "");
  const remove = (index: number) => onChange(value.filter((_, place) => place !== index));

  // What becomes known of somebody draws him anew, and leaves the choice.
  const list = names.join();
  const [selection, setSelection] = useState({ list, index: -1 });
  const selectedIndex = selection.list === list ? selection.index : -1;
  const select = (index: number) => setSelection({ list, index });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the line comes or goes
  useEffect(() => {
    // The fields below move, and with them what has been opened there.
    document.dispatchEvent(new Event("documentchange"));
  }, [error, info]);

  const onKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    setTyping(true);
    rest();
    const isBackspace = event.keyCode === inputKeyCodes.BACKSPACE;
    if (isBackspace && event.repeat) {
      // Held to erase the text: chips go by a press of their own.
    } else if (selectedIndex >= 0) {
      select(-1);
      if ((isBackspace || event.keyCode === inputKeyCodes.DELETE) && canRemove(selectedIndex)) {
        remove(selectedIndex);
      }
    } else if (isBackspace && inputValue === "" && frozen.length !== value.length) {
      select(value.length - 1);
    }
    props.onKeyDown?.(event);
  };

  return (
    <div className={classNames("qa-Picker", styles.wrap)}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: only hears that the pointer moves again */}
      <div
        ref={box}
        className={classNames(styles.box, isFocused && styles.focused, isTyping && styles.typing)}
        onMouseMove={(event) => {
          if (isMoved(event)) {
            setTyping(false);
          }
        }}
      >
        {value.map((item, index) => (
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: a chip has nothing of its own to keep
            key={index}
            className={classNames("qa-Picker-Item", styles.item)}
            onClickCapture={(event) => {
              if (event.detail > 1) {
                // The first half of the double click has put another chip here.
                event.preventDefault();
                event.stopPropagation();
              }
            }}
          >
            {props.renderItem({
              item,
              selected: index === selectedIndex,
              onCloseClick: canRemove(index) ? () => remove(index) : undefined,
            })}
          </div>
        ))}
        <Suggest
          className={styles.input}
          transparent
          anchor={box}
          value={inputValue}
          onChange={props.onInputChange}
          placeholder={value.length === 0 ? props.placeholder : undefined}
          size={props.size ?? "m"}
          focused={props.focused}
          suggestions={props.suggestions}
          onSuggestionsUpdateRequested={props.onSuggestionsUpdateRequested}
          onSuggestionsClearRequested={props.onSuggestionsClearRequested}
          onSuggestionSelected={(item) => {
            props.onInputChange("");
            onChange([...value, item]);
          }}
          getSuggestionValue={getSuggestionValue}
          getSuggestionIsDisabled={props.getSuggestionIsDisabled}
          renderSuggestion={props.renderSuggestion}
          shouldRenderSuggestions={props.shouldRenderSuggestions}
          onKeyDown={onKeyDown}
          onKeyUp={props.onKeyUp}
          onPaste={props.onPaste}
          onFocus={(event) => {
            setFocused(true);
            props.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            select(-1);
            props.onBlur?.(event);
          }}
        />
      </div>
      {error && (
        <div role="alert" className={classNames("qa-Picker-Error", styles.error)}>
          {error}
        </div>
      )}
      {info && <div className={classNames("qa-Picker-Info", styles.info)}>{info}</div>}
    </div>
  );
}
