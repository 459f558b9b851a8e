/*
 * Draws a titled group of items, as a nested list in a navigation menu and as a plain block
 * elsewhere.
 */
import { type ElementType, useContext } from "react";
import { type ElementAttrs, toClassName } from "../core/entity.ts";
import { MenuContext } from "./MenuContext.ts";
import type { MenuGroupProps } from "./types.ts";

export function MenuGroup({ title, mix, cls, children }: MenuGroupProps) {
  const { type } = useContext(MenuContext);
  const Tag: ElementType = type === "navigation" ? "ul" : "div";
  // The label already tells the title to assistive technology, so the visible title is hidden from
  // it and not read twice.
  const attrs: ElementAttrs = { role: "group", "aria-label": title };
  return (
    <Tag {...attrs} className={toClassName({ block: "menu", elem: "group" }, mix, cls)}>
      {title && (
        <div className="menu__title" aria-hidden="true">
          {title}
        </div>
      )}
      {children}
    </Tag>
  );
}
MenuGroup.displayName = "menu__group";
