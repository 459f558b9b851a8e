import { useEffect, useLayoutEffect, useRef, useState } from "react";

const GAP = 3;
const HIDDEN = { left: GAP, width: 0 };

/** Where the plate behind the chosen option lies; it slides there when another one is chosen. */
export function useSlidingPlate<Option extends HTMLElement>() {
  const option = useRef<Option>(null);
  const [plate, setPlate] = useState(HIDDEN);

  const measure = () => {
    const { current } = option;
    const next = current
      ? { left: current.offsetLeft + GAP, width: current.offsetWidth - 2 * GAP }
      : HIDDEN;
    setPlate((plate) => (plate.left === next.left && plate.width === next.width ? plate : next));
  };
  useLayoutEffect(measure);
  useEffect(() => {
    window.addEventListener("resize", measure);
    return () => window.removeEventListener("resize", measure);
  });

  return { option, plate };
}
