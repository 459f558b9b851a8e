/*
 * Wraps a text field so that suggestions for its text appear in a popup below it. Typing or
 * focusing starts a numbered request to the owner's data provider, and the answer fills the one
 * list state that drives the popup, the marked item and the keyboard. The arrow keys move the
 * mark, while Enter or a mouse press chooses an item. Suggested text goes straight to the owner's
 * `onChange`, past the field's own change handler, so it starts no new request. Blur, Escape,
 * clearing and choosing all close the list through `hide`.
 */
import { type ComponentType, useCallback, useEffect, useRef, useState } from "react";
import { useForkRef } from "../../../../mail/kit/core/refs.ts";
import { onEscape } from "../../escapeIsTaken.ts";
import { toClassName } from "../core/entity.ts";
import { keycodes } from "../core/keycodes.ts";
import { type ControlProps, useControl } from "../core/useControl.ts";
import { Popup2 } from "../Popup2/Popup2.tsx";
import type { ChangeDetail, SuggestItem, TextinputProps, TextinputSlots } from "./types.ts";
import "./suggest.css";

interface List {
  /** The list is shown while it has any. */
  items: readonly SuggestItem[];
  /**
   * Index of the marked item, or -1 when none is marked.
   */
  current: number;
  /** What the user typed before the arrow keys put an item's text in its place. */
  typed?: string;
}

/**
 * One shared object, so that closing a list that is already closed sets the same state and React
 * has nothing to redraw.
 */
const CLOSED: List = { items: [], current: -1 };

/**
 * An item is either a plain string or a pair with the type first and the text second.
 */
const textOf = (item: SuggestItem) => (typeof item === "string" ? item : item[1]);
const typeOf = (item: SuggestItem) => (typeof item === "string" ? "text" : item[0]);

function Item({ item, ...props }: ControlProps & { item: SuggestItem }) {
  const { mods, getAttrs } = useControl(props);
  // `useControl` takes `hovered` only as its first value, so the mark that the arrow keys move has
  // to be read from the props on every draw.
  const hovered = props.hovered || mods.hovered;
  return (
    <div
      {...getAttrs(props)}
      className={toClassName({
        block: "textinput",
        elem: "suggest-item",
        mods: { ...mods, hovered, type: typeOf(item) },
      })}
    >
      {textOf(item)}
    </div>
  );
}

/** The field with a list below it, of what its owner suggests for the text. */
export function withSuggest(Field: ComponentType<TextinputProps & TextinputSlots>) {
  function SuggestField(props: TextinputProps) {
    const { text = "", showListOnFocus = true, updateOnEnter = true } = props;
    const [list, setList] = useState(CLOSED);
    const { items, current } = list;
    const isShown = items.length > 0;
    const lastRequest = useRef(0);
    const isClearing = useRef(false);
    const box = useRef<HTMLElement>(null);
    const input = useRef<HTMLInputElement>(null);
    const innerRef = useForkRef(input, props.innerRef);

    const hide = useCallback(() => {
      // Nor does an answer that is still to come open it again.
      lastRequest.current += 1;
      setList(CLOSED);
    }, []);
    // Listens for Escape only while the list is shown.
    useEffect(() => (isShown ? onEscape(hide) : undefined), [isShown, hide]);

    // Only the answer to the newest request counts. If "a" is request 1 and "ab" is request 2, a
    // late answer to 1 no longer matches and is dropped.
    const request = (value: string) => {
      lastRequest.current += 1;
      const number = lastRequest.current;
      props.dataprovider?.(props.suggestUrl, value, (answer) => {
        if (number === lastRequest.current) {
          // A change can come while the field lacks the focus; its answer then leaves the list
          // closed.
          const isFocused = document.activeElement === input.current;
          setList(isFocused ? { ...CLOSED, items: answer } : CLOSED);
        }
      });
    };

    const report = (next: string, detail: Omit<ChangeDetail, "source"> = {}) =>
      props.onChange?.(next, props, { source: "suggest", ...detail });

    // Steps through the items and through one stop outside them. With three items, Down goes from
    // -1 to 0, 1, 2 and back to -1; Up from -1 goes to 2.
    const move = (step: number) => {
      const last = items.length - 1;
      if (current === (step < 0 ? 0 : last)) {
        // Leaving the list gives the user's own text back. The new state has no `typed`, so the
        // next step into the list remembers the text afresh.
        if (list.typed !== undefined) {
          report(list.typed);
        }
        setList({ items, current: -1 });
        return;
      }
      const next = current < 0 && step < 0 ? last : current + step;
      const item = items[next];
      if (updateOnEnter && item) {
        report(textOf(item), { itemIndex: next });
        // The first step saves the typed text; later ones keep it, since `text` by then may be
        // that of a suggestion.
        setList({ items, current: next, typed: list.typed ?? text });
      } else {
        setList({ ...list, current: next });
      }
    };

    const choose = (item: SuggestItem, detail?: { byKeyboard: true }) => {
      report(textOf(item), detail);
      const end = input.current?.value.length ?? 0;
      // A selection that reaches the end of the text collapses to a caret there; a caret elsewhere
      // stays put.
      if (input.current?.selectionEnd === end) {
        input.current.setSelectionRange(end, end);
      }
      hide();
    };

    return (
      <Field
        {...props}
        innerRef={innerRef}
        boxRef={box}
        aroundClear={(clear) => {
          // A focus event during `clear` must not request suggestions for the text that is being
          // removed. The `hide` that follows also voids a request that `clear` itself started.
          isClearing.current = true;
          clear();
          isClearing.current = false;
          hide();
        }}
        onChange={(next, _, ...detail) => {
          // Only changes that come without a detail ask for suggestions; the others are just
          // passed on.
          if (detail.length === 0) {
            request(next);
          }
          props.onChange?.(next, props, ...detail);
        }}
        onFocus={(event) => {
          if (showListOnFocus && !isClearing.current) {
            request(text);
          }
          props.onFocus?.(event);
        }}
        onBlur={(event) => {
          hide();
          props.onBlur?.(event);
        }}
        attrs={{
          ...props.attrs,
          onKeyDown(event) {
            if (keycodes.is(event.keyCode, "UP", "DOWN") && !event.shiftKey) {
              // Prevented even while the list is closed, so that these keys don't move the caret.
              // With Shift they still select text.
              event.preventDefault();
              if (isShown) {
                move(event.keyCode === keycodes.UP ? -1 : 1);
              }
            }
          },
          onKeyPress(event) {
            // With `current` at -1 there is no item, and Enter keeps its usual effect.
            const item = items[current];
            if (event.key === "Enter" && item) {
              event.preventDefault();
              choose(item, { byKeyboard: true });
            }
          },
        }}
      >
        <Popup2
          mix={{ block: "textinput", elem: "popup" }}
          theme="normal"
          target="anchor"
          anchor={box}
          directions={["bottom-left"]}
          mainOffset={0}
          zIndexGroupLevel={props.zIndexGroupLevel}
          style={{ minWidth: box.current?.offsetWidth }}
          visible={isShown}
        >
          {items.map((item, index) => (
            <Item
              // biome-ignore lint/suspicious/noArrayIndexKey: every answer is a new list.
              key={index}
              item={item}
              hovered={index === current}
              onMouseDown={(event) => {
                // The focus stays in the field.
                event.preventDefault();
                choose(item);
              }}
              onMouseEnter={() => setList({ ...list, current: index })}
              onMouseLeave={() => setList({ ...list, current: -1 })}
            />
          ))}
        </Popup2>
      </Field>
    );
  }

  function Textinput(props: TextinputProps) {
    // Turning `suggest` on or off swaps the component type, so React mounts the field anew and its
    // state is lost.
    return props.suggest ? <SuggestField {...props} /> : <Field {...props} />;
  }
  Textinput.displayName = "textinput";
  return Textinput;
}
