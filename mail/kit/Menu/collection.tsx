/*
 * Turns JSX children into the plain nodes that the menu draws. The elements Item and Group are
 * never rendered for their output: createCollection finds the static getCollectionNode on their
 * type and calls it with their props. A group gets createCollection through the context and calls
 * it on its own children, so nesting can go to any depth. withJsxContent joins this to a menu
 * component.
 */
import {
  Children,
  type ComponentType,
  Fragment,
  type HTMLAttributes,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useMemo,
} from "react";
import { getDisplayName } from "../core/getDisplayName.ts";
import type { MenuGroupNode, MenuItemNode, MenuNode } from "../types.ts";
import type { MenuProps } from "./Menu.tsx";

interface CollectionContext {
  createCollection: (children: ReactNode) => MenuNode[];
}

/** A component that stands for a menu's node and says itself which. */
interface CollectionType {
  getCollectionNode: (props: unknown, context: CollectionContext) => MenuNode;
}

/**
 * Accepts function components only; what React.memo or forwardRef returns is an object and fails
 * this check.
 */
const isCollectionType = (type: unknown): type is CollectionType =>
  typeof type === "function" &&
  "getCollectionNode" in type &&
  typeof type.getCollectionNode === "function";

export function isFragment(child: ReactNode): child is ReactElement<{ children?: ReactNode }> {
  return isValidElement(child) && child.type === Fragment;
}

export function isCollectionElement(child: ReactNode): child is ReactElement {
  return isValidElement(child) && isCollectionType(child.type);
}

/** A menu's nodes from elements; fragments leave no trace. */
export function createCollection(children: ReactNode): MenuNode[] {
  const nodes: MenuNode[] = [];
  // Children.forEach opens nested arrays but not fragments, hence the recursion below. It passes
  // null for undefined and booleans, so an item written behind a false condition is skipped.
  Children.forEach(children, (child) => {
    if (isFragment(child)) {
      nodes.push(...createCollection(child.props.children));
    } else if (isCollectionElement(child) && isCollectionType(child.type)) {
      nodes.push(child.type.getCollectionNode(child.props, { createCollection }));
    } else if (child) {
      // Text and other elements end up here, even a component that would render an Item, since
      // components are not run to see what they return.
      throw new Error("Unknown element of the children");
    }
  });
  return nodes;
}

export function useCollection({ children }: { children?: ReactNode }): MenuNode[] {
  // Children written inline are new elements on each render of the parent, so the nodes are then
  // built anew.
  return useMemo(() => createCollection(children), [children]);
}

interface ItemProps extends HTMLAttributes<HTMLDivElement> {
  value?: unknown;
  disabled?: boolean | undefined;
}

/** An item of the menu that it is written in. */
export function Item(_: ItemProps) {
  return null;
}
// What is not named here, such as className, travels in unsafe_props to the element of the item.
Item.getCollectionNode = ({
  id,
  disabled,
  value,
  children,
  ...unsafe_props
}: ItemProps): MenuItemNode => ({ id, disabled, value, content: children, unsafe_props });

interface GroupProps extends HTMLAttributes<HTMLDivElement> {
  label?: ReactNode;
}

/** Gathers the items written in it under a title. */
export function Group(_: GroupProps) {
  return null;
}
// A group labelled "A" around two items becomes a node with the title "A" and a list of two nodes.
Group.getCollectionNode = (
  { children, label, ...unsafe_props }: GroupProps,
  context: CollectionContext,
): MenuGroupNode => ({
  title: label,
  items: context.createCollection(children),
  unsafe_props,
});

/** Lets a menu's content be written as its children. */
export function withJsxContent(Menu: ComponentType<MenuProps>): ComponentType<MenuProps> {
  function WithJsxContent({ children, items, ...rest }: MenuProps) {
    const collection = useCollection({ children });
    // Given items win over children, even an empty list. The children are still collected first,
    // so a wrong one throws in either case.
    return <Menu {...rest} items={items ?? collection} />;
  }
  WithJsxContent.displayName = `withJsxContent(${getDisplayName(Menu)})`;
  return WithJsxContent;
}
