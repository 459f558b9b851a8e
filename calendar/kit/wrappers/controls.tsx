import { Button2, type Button2Props } from "../blocks/Button2/Button2.tsx";
import { Checkbox, type CheckboxProps } from "../blocks/Checkbox/Checkbox.tsx";
import { Icon, type IconProps } from "../blocks/Icon/Icon.tsx";
import { Link as LinkBlock, type LinkProps } from "../blocks/Link/Link.tsx";
import { Menu } from "../blocks/Menu/Menu.tsx";
import type { MenuProps } from "../blocks/Menu/types.ts";
import { Popup2 } from "../blocks/Popup2/Popup2.tsx";
import type { Popup2Props } from "../blocks/Popup2/types.ts";
import { Spin2, type Spin2Props } from "../blocks/Spin2/Spin2.tsx";

/*
 * The look that the calendar gives the kit's blocks, where a caller doesn't ask for another.
 */

export const VornButton = ({ theme = "normal", size = "m", ...props }: Button2Props) => (
  <Button2 {...props} theme={theme} size={size} />
);

/** Without a picture of its own an icon centres and colours what it holds. */
export const VornIcon = ({ glyph = "hack", ...props }: IconProps) => (
  <Icon {...props} glyph={glyph} />
);
// Buttons and menus know their icons by this name.
VornIcon.displayName = Icon.displayName;

export const VornMenu = ({ theme = "normal", size = "s", ...props }: MenuProps) => (
  <Menu {...props} theme={theme} size={size} />
);
VornMenu.Item = Menu.Item;
VornMenu.Group = Menu.Group;

export const VornPopup = ({ theme = "normal", hiding = true, ...props }: Popup2Props) => (
  <Popup2 {...props} theme={theme} hiding={hiding} />
);

export const VornCheckbox = ({ theme = "normal", size = "s", ...props }: CheckboxProps) => (
  <Checkbox {...props} theme={theme} size={size} />
);

export const Spinner = ({ theme = "normal", ...props }: Spin2Props) => (
  <Spin2 {...props} theme={theme} progress />
);

export const Link = ({ theme = "normal", ...props }: LinkProps) => (
  <LinkBlock {...props} theme={theme} />
);
