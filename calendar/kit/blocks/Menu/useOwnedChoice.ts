import { useRef } from "react";
import isEqual from "react-fast-compare";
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
    const { chosen } = state.current;
    const next = toList(props.val);
    // The same list as long as it says the same: what hangs on it isn't drawn anew.
    state.current = { props, chosen: isEqual(next, chosen) ? chosen : next };
  }
  const setChosen = (chosen: Choice) => {
    state.current = { props, chosen };
    redraw();
  };
  return [state.current.chosen, setChosen];
}
