import { type RefObject, useRef } from "react";
import type { MenuNavigation } from "../Menu/MenuNavigation.ts";
import type { MenuValue } from "../Menu/types.ts";
import { getRoom, type PossibleArea } from "../placement/areas.ts";
import { measureViewport } from "../placement/measure.ts";

interface FittedListProps {
  navigation: MenuNavigation;
  button: RefObject<HTMLElement | null>;
  opened: boolean;
  shown: readonly MenuValue[];
  limit: number | undefined;
}

/**
 * Makes the open list as wide as its button at least, and no higher than the roomiest side of it;
 * then hovers what is chosen.
 */
export function useFittedList(props: FittedListProps) {
  const { navigation, button, opened, shown, limit = Number.POSITIVE_INFINITY } = props;
  const isHovered = useRef(false);
  isHovered.current &&= opened;

  return (areas: readonly PossibleArea[]): void => {
    const list = navigation.menu;
    if (!list) {
      return;
    }
    list.style.minWidth = `${button.current?.offsetWidth}px`;
    const room = getRoom(areas, list.offsetWidth, measureViewport());
    const maxHeight = room > 0 ? Math.min(room, limit) : limit;
    list.style.maxHeight = Number.isFinite(maxHeight) ? `${maxHeight}px` : "";

    if (!isHovered.current) {
      isHovered.current = true;
      navigation.hoverFirst(shown);
    }
  };
}
