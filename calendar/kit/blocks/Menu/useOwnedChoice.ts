import { useRef } from "react";
import { useRedraw } from "../core/useRedraw.ts";
import { toList } from "./choice.ts";
import type { MenuValue, MenuValues } from "./types.ts";

type Choice = readonly MenuValue[];

/** What is chosen: what the owner says with each drawing, and between two of them the user. */
export function useOwnedChoice(
  props: { val?: MenuValues },
  initial: Choice = toList(props.val),
): [Choice, (chosen: Choice) => void] {
  const redraw = useRedraw();
  const state = useRef({ props, chosen: initial });
  if (state.current.props !== props) {
    state.current = { props, chosen: toList(props.val) };
  }
  const setChosen = (chosen: Choice) => {
    state.current = { props, chosen };
    redraw();
  };
  return [state.current.chosen, setChosen];
}
