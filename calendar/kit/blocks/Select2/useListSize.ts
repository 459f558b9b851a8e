import { type RefObject, useState } from "react";
import type { MenuNavigation } from "../Menu/MenuNavigation.ts";
import type { PossibleArea } from "../placement/areas.ts";

/** A list as wide as its button at least, and no higher than the roomiest side of it. */
export function useListSize(
  button: RefObject<HTMLElement | null>,
  navigation: MenuNavigation,
  limit: number | undefined,
) {
  const [minWidth, setMinWidth] = useState<number>();
  const [room, setRoom] = useState<number>();

  /** Runs each time the list is placed. */
  function calcPossible(areas: readonly PossibleArea[]): void {
    setMinWidth(button.current?.offsetWidth);
    const width = navigation.menu?.offsetWidth ?? 0;
    const heights = areas.filter((area) => area.width >= width).map(({ height }) => height);
    const best = Math.max(...heights);
    if (best > 0) {
      setRoom(best);
    }
  }

  const heights = [limit, room].filter((height) => height !== undefined);
  return { minWidth, maxHeight: heights.length ? Math.min(...heights) : undefined, calcPossible };
}
