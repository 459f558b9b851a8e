/*
 * Shows the menu with live state, in rows by size, width, theme and way of giving the content. The
 * items are built once for the module and shared by the samples, while each Sample keeps its own
 * choice, focus flag and active id. The menu reports changes through callbacks, and the new state
 * goes back to it as props on the next render.
 */
import { useState } from "react";
import { compose, composeU } from "../core/modifiers.tsx";
import * as kit from "../Menu/index.ts";
import type { MenuNode } from "../types.ts";
import { Row, Section } from "./Section.tsx";

const Menu = compose(
  kit.withViewDefault,
  kit.withThemeNormal,
  composeU(kit.withSizeM, kit.withSizeS),
  composeU(kit.withWidthAuto, kit.withWidthMax),
)(kit.Menu);
/**
 * Built upon the composed Menu, so it takes the same view and size props, but its entries come as
 * Item and Group children.
 */
const JsxMenu = kit.withJsxContent(Menu);

const SIZES = ["m", "s"] as const;
/**
 * The text serves as both value and content, so a sample's starting value equals an item's value
 * only if it repeats the text exactly, as "Inbox" does.
 */
const toItem = (content: string, disabled = false): MenuNode => ({
  value: content,
  content,
  disabled,
});
/**
 * Handed to map directly, toItem would get the index as its second argument, disabled: 0 for
 * "Inbox" but 1 for "Sent".
 */
const FOLDERS = ["Inbox", "Sent", "Drafts"].map((name) => toItem(name));
const GROUPS: MenuNode[] = [
  { title: "Recent", items: [toItem("English"), toItem("Turkish")] },
  { title: "All", items: [toItem("Armenian"), toItem("Georgian", true), toItem("Kazakh")] },
];
const LONG = toItem("Messages that nobody has answered for more than a week");

/** Tab into it: arrow keys move, Enter and Space choose. */
function Sample({ value: first, ...props }: kit.MenuProps) {
  // Whether a starting value was given decides if choices are kept. Without one the check in
  // onChange stops before setValue, so the value stays undefined, as in the role="menu" samples.
  // With "Inbox" or ["Inbox", "Drafts"] each change replaces the state by target.value.
  const [value, setValue] = useState(first);
  const [focused, setFocused] = useState(false);
  // Undefined until the menu first reports an active item through onActiveItemChange.
  const [activeId, setActiveId] = useState<string>();
  return (
    <div className="Showcase-Card">
      <Menu
        {...props}
        value={value}
        onChange={({ target }) => first !== undefined && setValue(target.value)}
        tabIndex={0}
        focused={focused}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        aria-activedescendant={activeId}
        onActiveItemChange={setActiveId}
      />
    </div>
  );
}

export function Menus() {
  return (
    <Section title="Menu">
      {SIZES.map((size) => (
        <Row key={size} title={`size ${size}: actions, one choice, several, groups`}>
          <Sample view="default" size={size} items={FOLDERS} role="menu" />
          <Sample view="default" size={size} items={FOLDERS} value="Inbox" />
          <Sample view="default" size={size} items={FOLDERS} value={["Inbox", "Drafts"]} />
          <Sample view="default" size={size} items={GROUPS} value="English" />
          <Sample view="default" size={size} items={GROUPS} role="menu" />
        </Row>
      ))}
      <Row title="disabled; width auto, max; a scrolled list">
        <Sample view="default" size="m" items={FOLDERS} value="Sent" disabled />
        <div className="Showcase-Column">
          <Sample view="default" size="m" items={[LONG, ...FOLDERS]} value="Inbox" width="auto" />
        </div>
        <div className="Showcase-Column">
          <Sample view="default" size="m" items={FOLDERS} value="Inbox" width="max" />
        </div>
        <Sample
          view="default"
          size="m"
          items={Array.from({ length: 40 }, (_, index) => toItem(`Row ${index + 1}`))}
          value="Row 20"
          style={{ height: 180 }}
        />
      </Row>
      <Row title="theme normal">
        <Sample theme="normal" size="m" items={GROUPS} value="English" />
        <Sample theme="normal" size="s" items={FOLDERS} value={["Sent"]} />
        <Sample theme="normal" size="s" items={FOLDERS} role="menu" />
      </Row>
      <Row title="withJsxContent">
        <div className="Showcase-Card">
          <JsxMenu view="default" size="m" role="menu">
            <kit.Item value="reply">Reply</kit.Item>
            <kit.Group label="Move">
              <kit.Item value="archive">Archive</kit.Item>
              <kit.Item value="delete">Delete</kit.Item>
            </kit.Group>
          </JsxMenu>
        </div>
      </Row>
    </Section>
  );
}
