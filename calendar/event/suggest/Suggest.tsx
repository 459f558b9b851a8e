import {
  type ClipboardEvent,
  type ComponentType,
  type FocusEvent,
  type KeyboardEvent,
  type ReactNode,
  type RefObject,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { useUniqId } from "../../../mail/kit/core/useUniqId.ts";
import { classNames } from "../../../mail/shared/classNames.ts";
import {
  inputKeyCodes,
  VornPopup,
  VornTextinput,
  type VornTextinputProps,
} from "../../kit/wrappers/index.ts";
import { isCtrlEnter } from "../helpers/isCtrlEnter.ts";
import { getNextEnabled, getOffered } from "./choice.ts";
import styles from "./Suggest.module.css";
import { getRowId, SuggestList } from "./SuggestList.tsx";

/** What those who draw a field around the input are told after it has done its own. */
export interface InputHandlers {
  onKeyDown?: ((event: KeyboardEvent<HTMLInputElement>) => void) | undefined;
  onKeyUp?: ((event: KeyboardEvent<HTMLInputElement>) => void) | undefined;
  onPaste?: ((event: ClipboardEvent<HTMLInputElement>) => void) | undefined;
  onFocus?: ((event: FocusEvent<HTMLElement>) => void) | undefined;
  onBlur?: ((event: FocusEvent<HTMLElement>) => void) | undefined;
}

/** The list and who fills it: `suggestions`, `ask` and `clear` of `useSuggestions`. */
export interface SuggestionsProps<Item> {
  suggestions: readonly Item[];
  onSuggestionsUpdateRequested: (text: string) => void;
  onSuggestionsClearRequested: () => void;
  /** The text that a suggestion puts into the input. */
  getSuggestionValue: (item: Item) => string;
  /** Such suggestions are shown, but can't be chosen. */
  getSuggestionIsDisabled?: ((item: Item) => boolean) | undefined;
  renderSuggestion: (item: Item, isHighlighted: boolean) => ReactNode;
  /** Whether anything is suggested for a text; unless given, for any that is not blank. */
  shouldRenderSuggestions?: ((text: string) => boolean) | undefined;
}

export interface SuggestProps<Item> extends SuggestionsProps<Item>, InputHandlers {
  textInput?: ComponentType<VornTextinputProps>;
  textInputProps?: object | undefined;
  value: string;
  onChange: (text: string) => void;
  onSuggestionSelected?: ((item: Item) => void) | undefined;
  size?: VornTextinputProps["size"];
  placeholder?: string | undefined;
  /** Has the focus when it appears. */
  focused?: boolean | undefined;
  className?: string | undefined;
  /** Somebody else draws the frame. */
  transparent?: boolean | undefined;
  /** The list opens under it and is as wide. */
  anchor?: RefObject<HTMLElement | null> | undefined;
  /** How much wider the list may grow. */
  suggestionsMaxWidthMultiplier?: number;
}

const isNotBlank = (text: string) => text.trim() !== "";

/** A text input with a list of what might be meant. */
export function Suggest<Item>(props: SuggestProps<Item>) {
  const { value, suggestions, textInput: TextInput = VornTextinput, size = "m" } = props;
  const { shouldRenderSuggestions = isNotBlank, suggestionsMaxWidthMultiplier = 1.5 } = props;
  const own = useRef<HTMLDivElement>(null);
  const listId = useUniqId("suggest");
  const [isFocused, setFocused] = useState(false);
  const [highlight, setHighlight] = useState({ suggestions, index: -1 });

  const rows = suggestions.map((item) => ({
    text: props.getSuggestionValue(item),
    isDisabled: Boolean(props.getSuggestionIsDisabled?.(item)),
  }));
  let { index } = highlight;
  if (highlight.suggestions !== suggestions) {
    index = getOffered(rows, value);
    setHighlight({ suggestions, index });
  }
  const highlightRow = (next: number) => setHighlight({ suggestions, index: next });

  const isOpen = isFocused && suggestions.length > 0 && shouldRenderSuggestions(value);
  const anchor = props.anchor ?? own;
  const width = Math.round(anchor.current?.offsetWidth ?? 0);

  // The text as this control left it.
  const written = useRef(value);
  const write = (text: string) => {
    written.current = text;
    // The list still belongs to the text before: Enter means what was typed.
    highlightRow(-1);
    props.onChange(text);
  };
  const ask = (text: string) => {
    if (shouldRenderSuggestions(text)) {
      props.onSuggestionsUpdateRequested(text);
    } else {
      props.onSuggestionsClearRequested();
    }
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: follows the text alone
  useLayoutEffect(() => {
    if (isFocused && value !== written.current) {
      // Names have left the input for the chips: what is offered is for the rest, if there is any.
      written.current = value;
      highlightRow(-1);
      if (isNotBlank(value)) {
        ask(value);
      } else {
        props.onSuggestionsClearRequested();
      }
    }
  }, [value]);

  const choose = (item: Item) => {
    write(props.getSuggestionValue(item));
    props.onSuggestionsClearRequested();
    props.onSuggestionSelected?.(item);
  };

  const onKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    const { keyCode } = event;
    if (keyCode === inputKeyCodes.ESC) {
      // Whatever the input stands in stays open.
      event.stopPropagation();
      event.preventDefault();
      props.onSuggestionsClearRequested();
    } else if (keyCode === inputKeyCodes.ENTER && !isCtrlEnter(event)) {
      event.preventDefault();
      const item = suggestions[index];
      if (isOpen && item !== undefined) {
        choose(item);
      }
    } else if (keyCode === inputKeyCodes.ARROW_UP || keyCode === inputKeyCodes.ARROW_DOWN) {
      event.preventDefault();
      highlightRow(getNextEnabled(rows, index, keyCode === inputKeyCodes.ARROW_UP ? -1 : 1));
    }
    props.onKeyDown?.(event);
  };

  return (
    <div ref={own} className={classNames("qa-Suggest", styles.wrap, props.className)}>
      <TextInput
        {...props.textInputProps}
        size={size}
        text={value}
        placeholder={props.placeholder}
        cls={props.transparent ? styles.transparent : undefined}
        onChange={(text) => {
          write(text);
          ask(text);
        }}
        onFocus={(event) => {
          setFocused(true);
          if (shouldRenderSuggestions(value)) {
            props.onSuggestionsUpdateRequested(value);
          }
          props.onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          props.onSuggestionsClearRequested();
          props.onBlur?.(event);
        }}
        controlAttrs={{
          autoFocus: props.focused,
          // Who can't see the list hears whom Enter would choose.
          role: "combobox",
          "aria-autocomplete": "list",
          "aria-expanded": isOpen,
          "aria-controls": listId,
          "aria-activedescendant": isOpen && index >= 0 ? getRowId(listId, index) : undefined,
          onKeyDown,
          onKeyUp: props.onKeyUp,
          onPaste: props.onPaste,
          onMouseDown: () => {
            if (!isOpen && shouldRenderSuggestions(value)) {
              props.onSuggestionsUpdateRequested(value);
            }
          },
        }}
      />
      <VornPopup
        visible={isOpen}
        anchor={anchor}
        directions={["bottom-left", "bottom-right", "top-left", "top-right"]}
        style={{ minWidth: width, maxWidth: width * suggestionsMaxWidthMultiplier }}
      >
        <SuggestList
          id={listId}
          items={suggestions}
          rows={rows}
          highlighted={index}
          onHighlight={highlightRow}
          onChoose={choose}
          renderSuggestion={props.renderSuggestion}
        />
      </VornPopup>
    </div>
  );
}
