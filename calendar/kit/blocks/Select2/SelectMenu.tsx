import { memo } from "react";
import { Menu } from "../Menu/Menu.tsx";
import type { MenuProps } from "../Menu/types.ts";

interface SelectMenuProps extends MenuProps {
  /** Shown, or searched by typing. */
  isInUse: boolean;
}

/** The list of a select; out of use it isn't drawn anew with its owner. */
export const SelectMenu = memo(
  ({ isInUse, ...props }: SelectMenuProps) => <Menu {...props} />,
  (_, { isInUse }) => !isInUse,
);
