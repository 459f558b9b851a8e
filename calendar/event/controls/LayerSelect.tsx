/*
 * Wraps a select so that the menu items among its children get a coloured circle as their icon.
 * Each such child is cloned with an icon made from its own color, and other children pass through
 * unchanged.
 */
import { Children, type ComponentType, cloneElement } from "react";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { isBlock } from "../../kit/blocks/core/isBlock.ts";
import {
  VornIcon,
  type VornMenuItemProps,
  VornSelect,
  type VornSelectProps,
} from "../../kit/wrappers/index.ts";
import styles from "./LayerSelect.module.css";

interface LayerItemProps extends VornMenuItemProps {
  /**
   * Read from the child's props during cloning, and set as the circle's CSS color.
   */
  color: string;
}

const Circle = ({ color }: { color: string }) => (
  <SvgIcon glyph={SvgIcon.GLYPHS.circle} width={16} height={16} style={{ color }} />
);

/** A select of calendars, each with a circle of its colour. */
export const LayerSelect = ({ children, ...props }: VornSelectProps) => (
  <VornSelect {...props}>
    {Children.map(children, (child) =>
      isBlock<LayerItemProps>(child, "menu__item")
        ? cloneElement(child, {
            icon: (
              <VornIcon cls={styles.icon}>
                <Circle color={child.props.color} />
              </VornIcon>
            ),
          })
        : child,
    )}
  </VornSelect>
);
const Item: ComponentType<LayerItemProps> = VornSelect.Item;
// The select's own item under a stricter type: color becomes required, and nothing differs at run
// time.
LayerSelect.Item = Item;
