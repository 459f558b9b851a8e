import { getNextChoice } from "../Menu/choice.ts";
import { getItemProps, normalizeItem } from "../Menu/items.tsx";
import type { MenuValue } from "../Menu/types.ts";
import { useOwnedChoice } from "../Menu/useOwnedChoice.ts";
import type { Select2Props } from "./types.ts";

/** The options of a select, and which of them are chosen. */
export function useSelectChoice(props: Select2Props) {
  const { type } = props;
  const [chosen, setChosen] = useOwnedChoice(props);
  const nodes = props.items ? props.items.map(normalizeItem) : props.children;
  const options = getItemProps(nodes);
  const known = chosen.filter((one) => options.some(({ val = null }) => val === one));
  const shown = type === "check" ? known : known.slice(-1);

  function choose(val: MenuValue): void {
    const next = getNextChoice(type, chosen, val);
    setChosen(next);
    props.onChange?.([...next]);
  }

  return { nodes, options, shown, chosen, setChosen, choose };
}
