import { useLayoutEffect } from "react";
import { Menu } from "../Menu/Menu.tsx";
import type { MenuNavigation } from "../Menu/MenuNavigation.ts";
import type { MenuProps, MenuValue } from "../Menu/types.ts";

interface SelectMenuProps extends MenuProps {
  navigation: MenuNavigation;
  val: readonly MenuValue[];
  isOpen: boolean;
  maxHeight: number | undefined;
}

/** The list of a select: the select's button keeps the focus and hands its keys on. */
export function SelectMenu({ isOpen, maxHeight, ...props }: SelectMenuProps) {
  const { navigation, val } = props;

  // biome-ignore lint/correctness/useExhaustiveDependencies: later choices leave the hover alone
  useLayoutEffect(() => {
    if (!isOpen) {
      return undefined;
    }
    navigation.hoverFirst(val);
    return () => navigation.hover();
  }, [isOpen]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a lower list may hide what is hovered
  useLayoutEffect(() => navigation.scrollToHovered(), [maxHeight]);

  return <Menu {...props} style={{ maxHeight, ...props.style }} />;
}
