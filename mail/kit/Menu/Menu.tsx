/*
 * Draws a list of items and groups, and turns pointer moves, clicks and document-wide key presses
 * into one hovered index and calls to onChange. That index counts items across groups in drawing
 * order: renderItems, getItems and itemRefs must number them alike, or a key would pick another
 * item than the one drawn as hovered. Keys and clicks meet in triggerOnChange, which reads the
 * index from state, so the state has to be set first. The key listener is on the document just
 * while the menu is focused, the pointer listener from mount to unmount.
 */
import {
  type ComponentType,
  createRef,
  type HTMLAttributes,
  PureComponent,
  type ReactNode,
  type Ref,
  type RefObject,
} from "react";
import { IS_TESTING } from "../core/isTesting.ts";
import { isKeyCode, Keys } from "../core/keys.ts";
import { mergeRefs } from "../core/refs.ts";
import { type RenderFunction, RenderOverrideProvider } from "../core/renderOverride.tsx";
import { ComponentRegistryConsumer } from "../registry/registry.tsx";
import type { MenuItemNode, MenuNode } from "../types.ts";
import { cnMenu } from "./cnMenu.ts";
import {
  flattenItems,
  getNextNotDisabledIndex,
  getNextValue,
  isChosen,
  isGroup,
} from "./menuItems.ts";
import type { MenuItemProps, MenuParts } from "./parts.tsx";
import { scrollToItem } from "./scrollToItem.ts";
import type { ItemHandler } from "./useMenuItem.ts";
import "./Menu.css";

export interface MenuProps extends Omit<HTMLAttributes<HTMLDivElement>, "onChange"> {
  items?: readonly MenuNode[] | undefined;
  /** Absent: a list of actions. One value: a single choice. A list: a choice of several. */
  value?: unknown;
  /**
   * Gets a plain object, not a DOM event. It holds the whole next value, so for a list the full
   * new array.
   */
  onChange?: ((event: { target: { value: unknown } }) => void) | undefined;
  /** Gets the id of the item that the arrow keys have moved to. */
  onActiveItemChange?: ((id: string) => void) | undefined;
  /** The menu takes arrow keys, Enter and Space, wherever in the page they are pressed. */
  focused?: boolean | undefined;
  disabled?: boolean | undefined;
  renderItem?: RenderFunction<MenuItemProps> | undefined;
  innerRef?: Ref<HTMLDivElement> | undefined;
  size?: "s" | "m" | undefined;
  theme?: "normal" | undefined;
  /**
   * Together with a value, "default" also gives the items room for a check mark.
   */
  view?: "default" | undefined;
  width?: "auto" | "max" | undefined;
}

type PointerPosition = Pick<MouseEvent, "screenX" | "screenY">;

/** A list to choose from. The value stays with the owner, who hears of each choice. */
export class Menu extends PureComponent<MenuProps, { hoveredIndex: number }> {
  static displayName = cnMenu();
  static scrollToItem = scrollToItem;

  /**
   * -1 means that nothing is hovered. A focused menu starts at 0 and moves to the first chosen
   * item once mounted.
   */
  override state = { hoveredIndex: this.props.focused ? 0 : -1 };
  private readonly menuRef = createRef<HTMLDivElement>();
  /**
   * Indexed like the flattened items. A render starts a new list, whose refs React fills on
   * commit, so read them after a render and not during one.
   */
  private itemRefs: RefObject<HTMLDivElement | null>[] = [];
  /**
   * Undefined until the mouse first moves; the next event on an item then counts as a real move.
   */
  private pointer: PointerPosition | undefined;
  /**
   * Set by an arrow key, cleared once the pointer itself moves onto or off an item.
   */
  private isMovedByKeys = false;
  /**
   * Goes into the id of an item that has none of its own. Under test it is fixed, so such ids
   * repeat from run to run: index 3 gets item-0-3.
   */
  private readonly menuId = IS_TESTING ? "0" : `${Date.now()}${Math.floor(Math.random() * 1e4)}`;

  override componentDidMount(): void {
    document.addEventListener("mousemove", this.keepPointer, true);
    mergeRefs(this.menuRef, this.props.innerRef);
    if (this.props.focused) {
      this.takeKeys();
    }
  }

  override componentDidUpdate(previous: MenuProps): void {
    const { focused, innerRef, items } = this.props;
    mergeRefs(this.menuRef, innerRef);
    if (focused && !previous.focused) {
      this.takeKeys();
    } else if (!focused && previous.focused) {
      this.leaveKeys();
      // This cannot loop: in the update that it causes, previous.focused is unset as well.
      this.setState({ hoveredIndex: -1 });
    } else if (focused && items?.length !== previous.items?.length) {
      // The count is of top-level nodes, so a new array of the same length, as a parent's render
      // may pass, leaves the hover in place.
      this.hoverAndScrollToFirstSelectedElement();
    }
  }

  override componentWillUnmount(): void {
    document.removeEventListener("mousemove", this.keepPointer, true);
    this.leaveKeys();
  }

  private takeKeys(): void {
    document.addEventListener("keydown", this.onKeyDown, true);
    this.hoverAndScrollToFirstSelectedElement();
  }

  private leaveKeys(): void {
    // The function and the capture flag must match those in takeKeys, or the listener stays. With
    // no listener added the call does nothing, so an unfocused menu can unmount through here too.
    document.removeEventListener("keydown", this.onKeyDown, true);
  }

  private getItems(): MenuItemNode[] {
    return flattenItems(this.props.items ?? []);
  }

  private hoverAndScrollToFirstSelectedElement(): void {
    // For a list value this is the first item found in it. With items a, b, c and the value b the
    // index is 1. With no match it is -1, which has no ref to scroll to, and the hover goes to 0.
    const index = this.getItems().findIndex((item) => isChosen(this.props.value, item));
    scrollToItem(this.menuRef, this.itemRefs[index]);
    this.setState({ hoveredIndex: Math.max(index, 0) });
  }

  /**
   * Listens in the capture phase, ahead of handlers on the element that has the focus. Preventing
   * the default keeps arrows and Space from scrolling the page and Enter from pressing a focused
   * button. Arrows with Shift are left to the page.
   */
  private onKeyDown = (event: KeyboardEvent): void => {
    if (isKeyCode(event.keyCode, ["UP", "DOWN"]) && !event.shiftKey) {
      event.preventDefault();
      this.moveHover(event.keyCode === Keys.UP ? -1 : 1);
    } else if (isKeyCode(event.keyCode, ["ENTER", "SPACE"])) {
      event.preventDefault();
      this.triggerOnChange();
    }
  };

  private moveHover(direction: 1 | -1): void {
    const items = this.getItems();
    // The hovered item may have left the list.
    const start = items[this.state.hoveredIndex] ? this.state.hoveredIndex : -1;
    // Of three items with the second disabled, Down from 0 gives 2, and Down again wraps to 0. If
    // all are disabled the walk still ends on one of them, and triggerOnChange then refuses it.
    const index = getNextNotDisabledIndex(items, start, direction);
    // Has to be set before the scroll, which can bring mouseenter events for items that slide
    // under a still pointer.
    this.isMovedByKeys = true;
    this.triggerOnMenuItemChange(index);
    scrollToItem(this.menuRef, this.itemRefs[index]);
    this.setState({ hoveredIndex: index });
  }

  private triggerOnMenuItemChange(index: number): void {
    // The id is read off the drawn element, so the owner hears the one that is in the page,
    // whether given or generated.
    const item = this.menuRef.current?.querySelector(`[data-key="item-${index}"]`);
    if (item) {
      this.props.onActiveItemChange?.(item.id);
    }
  }

  private triggerOnChange = (): void => {
    const { disabled, onChange, value } = this.props;
    const item = this.getItems()[this.state.hoveredIndex];
    if (!disabled && !item?.disabled) {
      // For the list [1, 2], choosing 2 gives [1] and choosing 3 gives [1, 2, 3], both new arrays.
      // A value that is no list is replaced by the item's.
      onChange?.({ target: { value: getNextValue(value, item ? item.value : "") } });
    }
  };

  private keepPointer = ({ screenX, screenY }: PointerPosition): void => {
    this.pointer = { screenX, screenY };
  };

  private hoverByPointer(event: PointerPosition, index: number): void {
    const { pointer } = this;
    // Compared before keepPointer overwrites the stored position. After a key has scrolled the
    // list under a pointer at (100, 200), an event at (100, 200) is ignored, while one at (100,
    // 204) takes the hover back.
    const isResting = event.screenX === pointer?.screenX && event.screenY === pointer.screenY;
    this.keepPointer(event);
    // Scrolling by keys makes items pass below the pointer.
    if (!isResting || !this.isMovedByKeys) {
      // Going straight from one item to the next gives a leave and an enter at the same position.
      // The leave has stored it, so the enter looks resting and passes just because this flag is
      // now off.
      this.isMovedByKeys = false;
      this.setState({ hoveredIndex: index });
    }
  }

  private onItemMouseEnter: ItemHandler = (event, index) => this.hoverByPointer(event, index);

  private onItemMouseLeave: ItemHandler = (event) => this.hoverByPointer(event, -1);

  /**
   * The choice waits for the callback, since setState may return before the state has changed;
   * triggerOnChange would then take the item hovered before.
   */
  private onItemClick: ItemHandler = (_, index) =>
    this.setState({ hoveredIndex: index }, this.triggerOnChange);

  private renderItems(Item: ComponentType<MenuItemProps>, Group: MenuParts["Group"]): ReactNode {
    const { disabled = false, items = [], value, view } = this.props;
    const hasValue = value !== undefined;
    let groupCount = 0;
    this.itemRefs = [];

    // Walks depth first, as flattenItems does. For a, a group of b and c, then d, the items get 0,
    // 1, 2 and 3; the group takes no index.
    const renderNode = (node: MenuNode): ReactNode => {
      if (isGroup(node)) {
        const key = `group-${groupCount++}`;
        return (
          <Group key={key} title={node.title} {...node.unsafe_props}>
            {node.items.map(renderNode)}
          </Group>
        );
      }
      const ref = createRef<HTMLDivElement>();
      const index = this.itemRefs.push(ref) - 1;
      const key = `item-${index}`;
      // The menu's own props follow unsafe_props, so they win over attributes of the same name in
      // it.
      return (
        <Item
          key={key}
          {...node.unsafe_props}
          id={node.id ?? `item-${this.menuId}-${index}`}
          data-key={key}
          needIconGlyph={hasValue && view === "default"}
          checked={isChosen(value, node)}
          disabled={disabled || node.disabled}
          hovered={!disabled && this.state.hoveredIndex === index}
          onMouseEnter={this.onItemMouseEnter}
          onMouseLeave={this.onItemMouseLeave}
          onClick={this.onItemClick}
          type={hasValue ? "option" : undefined}
          innerRef={ref}
          value={node.value}
          index={index}
        >
          {node.content}
        </Item>
      );
    };
    return items.map(renderNode);
  }

  override render() {
    // The menu's own props are taken out so that they do not land on the div as attributes.
    const {
      items,
      value,
      onChange,
      onActiveItemChange,
      focused,
      disabled,
      renderItem,
      innerRef,
      size,
      theme,
      view,
      width,
      className,
      ...rest
    } = this.props;
    // Spread after rest, so a menu with a value is a listbox whatever role the owner passes;
    // without one the owner's role stands. null counts as a value.
    const choice =
      value === undefined
        ? undefined
        : { role: "listbox", "aria-multiselectable": Array.isArray(value) };
    return (
      <ComponentRegistryConsumer<MenuParts> id={cnMenu()}>
        {({ Item, Group }) => (
          <RenderOverrideProvider component={Item} render={renderItem}>
            {(RenderedItem) => (
              <div
                {...rest}
                {...choice}
                ref={this.menuRef}
                aria-disabled={disabled}
                className={cnMenu(null, [className])}
              >
                {this.renderItems(RenderedItem, Group)}
              </div>
            )}
          </RenderOverrideProvider>
        )}
      </ComponentRegistryConsumer>
    );
  }
}
