/*
 * Shows drawers that open from buttons, grouped by direction, options and animation. Each `Sample`
 * pairs an opener with its drawer and holds its own state, so samples open and close
 * independently. Unless it is given children, its drawer holds a menu of the shared rows.
 */
import { useState } from "react";
import { Button, withSizeS, withViewDefault } from "../Button/index.ts";
import { compose } from "../core/modifiers.tsx";
import { Drawer, type DrawerProps } from "../Drawer/index.ts";
import * as menu from "../Menu/index.ts";
import { Row, Section } from "./Section.tsx";

const Opener = compose(withViewDefault, withSizeS)(Button);
const Menu = compose(menu.withViewDefault, menu.withSizeM, menu.withWidthMax)(menu.Menu);
/**
 * Values count from 0 and labels from 1: the value 0, which a sample starts with, is "Row 1".
 */
const ROWS = Array.from({ length: 30 }, (_, index) => ({
  value: index,
  content: `Row ${index + 1}`,
}));

/**
 * `title` labels the opener and does not reach the drawer, whose own heading is `titleComponent`.
 * The remaining props are spread first, so the sample's own `view`, `visible` and `onClose` win
 * over any passed in.
 */
function Sample({ title, children, ...props }: DrawerProps & { title: string }) {
  const [visible, setVisible] = useState(false);
  const [value, setValue] = useState<unknown>(0);
  const close = () => setVisible(false);
  return (
    <>
      <Opener view="default" size="s" onClick={() => setVisible(true)}>
        {title}
      </Opener>
      <Drawer {...props} view="default" visible={visible} onClose={close}>
        {children ?? (
          <Menu
            view="default"
            size="m"
            width="max"
            items={ROWS}
            value={value}
            onChange={({ target }) => {
              // The choice is kept in the sample, not in the menu, so it is still there when the
              // drawer opens again.
              setValue(target.value);
              close();
            }}
          />
        )}
      </Drawer>
    </>
  );
}

/**
 * The "nested" sample passes another `Sample` as children, which takes the place of the menu: its
 * opener sits inside the first drawer and opens a second one with a state of its own.
 */
export function Drawers() {
  return (
    <Section title="Drawer">
      <Row title="direction">
        <Sample title="bottom" />
        <Sample title="left" direction="left" maxSize={280} />
        <Sample title="right" direction="right" maxSize={280} />
      </Row>
      <Row title="titleComponent, maxSize, dragDisabled, nested">
        <Sample title="title" titleComponent="Choose a row" />
        <Sample title="maxSize" maxSize={240} />
        <Sample title="dragDisabled" dragDisabled />
        <Sample title="nested">
          <div className="Showcase-Sheet">
            <Sample title="another drawer" nested maxSize={320} />
          </div>
        </Sample>
      </Row>
      <Row title="animation">
        <Sample title="dragImmediate" animation={{ dragImmediate: true }} />
        <Sample title="disabled" animation={{ disabled: true }} />
        <Sample title="friction 15" animation={{ friction: 15 }} />
      </Row>
    </Section>
  );
}
