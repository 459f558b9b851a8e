import { Children, createElement, isValidElement, type ReactElement, type ReactNode } from "react";
import { Icon, type IconProps, isIcon } from "../Icon/Icon.tsx";

/** An icon, or the properties of one. */
export type IconSource = ReactElement<IconProps> | { mods: IconProps };

export interface ContentProps {
  text?: string;
  icon?: IconSource;
  iconLeft?: IconSource;
  iconRight?: IconSource;
  /** Icons among them stand beside the others. */
  children?: ReactNode;
}

export interface SideIcon {
  icon: ReactElement<IconProps>;
  side?: "left" | "right";
}

const toIcon = (source: IconSource): ReactElement<IconProps> =>
  isValidElement(source) ? source : createElement(Icon, source.mods);

/** The icons that are given as properties, the left one first. */
export function readIcons({ icon, iconLeft, iconRight }: ContentProps): SideIcon[] {
  const icons: SideIcon[] = [];
  if (iconLeft) {
    icons.push({ icon: toIcon(iconLeft), side: "left" });
  }
  if (iconRight) {
    icons.push({ icon: toIcon(iconRight), side: "right" });
  }
  if (icon) {
    icons.push({ icon: toIcon(icon) });
  }
  return icons;
}

/** Tells the icons among the children from the rest. */
export function splitChildren(children: ReactNode): { icons: SideIcon[]; rest: ReactNode[] } {
  const icons: SideIcon[] = [];
  const rest: ReactNode[] = [];
  const nodes = Children.toArray(children).filter((node) => node !== "");
  for (const [index, node] of nodes.entries()) {
    if (!isIcon(node)) {
      rest.push(node);
    } else if (nodes.length === 1) {
      icons.push({ icon: node });
    } else {
      icons.push({ icon: node, side: index === 0 ? "left" : "right" });
    }
  }
  return { icons, rest };
}
