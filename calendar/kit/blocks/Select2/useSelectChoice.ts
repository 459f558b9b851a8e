/*
 * Turns the items or children of a select into menu nodes and a flat list of options, and joins
 * them with the chosen values to tell what the button shows. A choice goes through getNextChoice
 * into the state and then to the owner's onChange.
 */
import { useImperativeHandle, useMemo, useState } from "react";
import { getNextChoice } from "../Menu/choice.ts";
import { getItemProps, normalizeItem } from "../Menu/items.tsx";
import type { MenuValue } from "../Menu/types.ts";
import { useOwnedChoice } from "../Menu/useOwnedChoice.ts";
import type { Select2Props } from "./types.ts";

/** The options of a select, and which of them are chosen. */
export function useSelectChoice(props: Select2Props) {
  const { type, items, children } = props;
  const nodes = useMemo(() => (items ? items.map(normalizeItem) : children), [items, children]);
  const options = useMemo(() => getItemProps(nodes), [nodes]);

  const [chosen, setChosen] = useOwnedChoice(props);
  // Kept from the first render, so reset goes back to it however often the choice has changed
  // since.
  const [first] = useState(chosen);
  useImperativeHandle(props.ref, () => ({ reset: () => setChosen(first) }));

  // What no option stands for any more isn't shown.
  const known = chosen.filter((one) => options.some(({ val = null }) => val === one));
  // With [1, 2] known, "check" shows both and the other types show 2. `chosen` itself stays
  // unfiltered, and the next choice starts from it.
  const shown = type === "check" ? known : known.slice(-1);
  const shownOptions = options.filter(({ val = null }) => shown.includes(val));

  function choose(val: MenuValue): void {
    const next = getNextChoice(type, chosen, val);
    setChosen(next);
    props.onChange?.([...next]);
  }

  return { nodes, options, shown, shownOptions, choose };
}
