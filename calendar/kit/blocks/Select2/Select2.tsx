/*
 * Joins a button, a popup with the list and an optional native control into one select. The choice
 * hook turns the props into rows, options and shown values, and its choose function is called both
 * for a clicked row and for a letter typed on the button. The button's key handlers, the fitting
 * of the list and the menu share one navigation object. The button keeps the focus while the list
 * is open, and losing it closes the list. Extra props for the button, popup and menu are spread
 * midway, so what is written after them cannot be overridden.
 */
import { Fragment, useLayoutEffect, useRef, useState } from "react";
import { useUniqId } from "../../../../mail/kit/core/useUniqId.ts";
import { Button2 } from "../Button2/Button2.tsx";
import { toClassName } from "../core/entity.ts";
import { Icon } from "../Icon/Icon.tsx";
import { MenuGroup } from "../Menu/MenuGroup.tsx";
import { MenuItem } from "../Menu/MenuItem.tsx";
import { MenuNavigation } from "../Menu/MenuNavigation.ts";
import type { MenuValue } from "../Menu/types.ts";
import { Popup2 } from "../Popup2/Popup2.tsx";
import { NativeControl } from "./NativeControl.tsx";
import { SelectMenu } from "./SelectMenu.tsx";
import type { Select2Props } from "./types.ts";
import { useFittedList } from "./useFittedList.ts";
import { useOpened } from "./useOpened.ts";
import { useSelectChoice } from "./useSelectChoice.ts";
import { useSelectKeys } from "./useSelectKeys.ts";
import "./Select2.css";

const DIRECTIONS = ["bottom-left", "bottom-right", "top-left", "top-right"];

/** A button that shows what is chosen, and opens the list to choose from. */
export function Select2(props: Select2Props) {
  const { type, theme, width, disabled, view = "classic", placeholder = "—" } = props;
  const isDefault = view === "default";
  const { size = isDefault ? "n" : undefined } = props;
  // A tone given with the classic view is dropped, while a size is kept in both views.
  const tone = isDefault ? (props.tone ?? "default") : undefined;
  // With a fixed width the placeholder stays whatever is chosen, unless the caller asks for "vary"
  // outright.
  const { text = width === "fixed" ? undefined : "vary" } = props;
  const labelId = useUniqId("select");

  const { nodes, options, shown, shownOptions, choose } = useSelectChoice(props);
  const [opened, setOpened] = useOpened();
  const close = () => setOpened(false);

  // Made once and kept for the life of the select: a new object on each drawing would lose what
  // the keys and the menu share.
  const [navigation] = useState(() => new MenuNavigation());
  const { isTyping, handlers } = useSelectKeys({
    navigation,
    opened,
    open: () => setOpened(true),
    // A letter that finds the row already shown does nothing; with "radiocheck", choosing it again
    // would clear the choice.
    onFind(val) {
      // One letter must not replace a choice of several.
      if (type !== "check" && !shown.includes(val)) {
        choose(val);
      }
    },
  });

  const root = useRef<HTMLElement>(null);
  const button = useRef<HTMLElement>(null);
  // The list is placed and measured against the whole element in the view "default", and against
  // the button alone in the classic one.
  const anchor = isDefault ? root : button;
  const fitList = useFittedList({
    navigation,
    button: anchor,
    opened,
    shown,
    limit: props.optionsMaxHeight ?? props.maxHeight,
  });
  const [fixedWidth, setFixedWidth] = useState<number>();
  // Measured after the drawing but before the browser paints, and again only when the width prop
  // or the anchor changes, so a later change of text leaves the size alone. A width of 80.2 pixels
  // becomes 81.
  useLayoutEffect(() => {
    if (width === "fixed" && anchor.current) {
      // A part of a pixel less would cut the text.
      setFixedWidth(Math.ceil(anchor.current.getBoundingClientRect().width));
    }
  }, [width, anchor]);

  // Two chosen rows read "Tuesday, Wednesday", the comma standing before each but the first. The
  // rows' children are drawn again here, so their markup is kept. With nothing chosen the
  // placeholder appears.
  const label =
    text === "vary" && shownOptions.length > 0
      ? shownOptions.map(({ val, children }, index) => (
          <Fragment key={String(val)}>
            {index > 0 && ", "}
            {children}
          </Fragment>
        ))
      : placeholder;
  const arrow = isDefault ? (
    <Icon glyph="carets-v" mix={{ block: "select2", elem: "arrow" }} />
  ) : (
    <Icon
      type="arrow"
      direction={opened ? "top" : "bottom"}
      mix={{ block: "select2", elem: "arrow" }}
    />
  );
  const mods = { theme, size, view, tone, width, disabled, type, opened, text };

  // While letters are typed on the closed select, isTyping asks the popup to draw its content
  // unseen and marks the menu as in use, so the rows are there before the list is opened. A text
  // given in the button's own props takes the place of the label, even an empty one.
  return (
    <span
      ref={root}
      title={props.title}
      className={toClassName({ block: "select2", mods }, props.mix, props.cls)}
    >
      <Button2
        innerRef={button}
        width="max"
        tone={tone}
        view={view}
        mix={{ block: "select2", elem: "button" }}
        attrs={{
          role: "listbox",
          "aria-expanded": opened || undefined,
          "aria-labelledby": labelId,
          "aria-multiselectable": type === "check" || undefined,
        }}
        textAttrs={{ id: labelId }}
        iconLeft={shownOptions.find(({ icon }) => icon)?.icon}
        iconRight={arrow}
        {...props.button}
        theme={theme}
        size={size}
        disabled={disabled}
        checked={shown.length > 0 && (type === "check" || type === "radiocheck")}
        style={width === "fixed" ? { width: fixedWidth } : props.button?.style}
        onClick={() => setOpened(!opened)}
        onBlur={close}
        {...handlers}
      >
        {props.button?.text === undefined && <>{label}</>}
      </Button2>
      {props.control && (
        <NativeControl
          name={props.name}
          disabled={disabled}
          isMultiple={type !== "radio"}
          options={options}
          chosen={shown}
        />
      )}
      <Popup2
        autoclosable
        hiding
        isPrepared={isTyping}
        mix={{ block: "select2", elem: "popup" }}
        directions={DIRECTIONS}
        anchor={anchor}
        calcPossible={fitList}
        mainOffset={isDefault ? 2 : undefined}
        zIndexGroupLevel={props.zIndexGroupLevel}
        {...props.popup}
        tone={tone}
        view={view}
        theme="normal"
        visible={opened}
        onOutsideClick={close}
      >
        <SelectMenu
          isInUse={opened || isTyping}
          navigation={navigation}
          mix={{
            block: "select2",
            elem: "menu",
            mods: { "item-icon-hidden": props.itemIconHidden },
          }}
          width="max"
          tabIndex={null}
          {...props.menu}
          theme="normal"
          size={size}
          type={type}
          view={view}
          tone={tone}
          disabled={disabled}
          val={shown}
          onClick={(_, val: MenuValue) => {
            // With "check" the list stays open for further rows; otherwise one click on a row
            // closes it.
            if (type !== "check") {
              setOpened(!opened);
            }
            // Without a type the click still closes the list, but no choice is made.
            if (type) {
              choose(val);
            }
          }}
          // The button keeps the focus.
          onMouseDown={(event) => event.preventDefault()}
        >
          {nodes}
        </SelectMenu>
      </Popup2>
    </span>
  );
}
Select2.displayName = "select2";
// Rows and groups are the menu's own components under another name, so a change to them reaches
// both.
Select2.Item = MenuItem;
Select2.Group = MenuGroup;
