/*
 * Checks which classes and properties reach a block through single and composed wrappers, and what
 * becomes of an enhancer's state and of a reference. `Block` prints its properties as JSON, so a
 * single text shows the classes and everything passed on.
 */
import { type ComponentType, createRef, type ReactNode, type Ref, useState } from "react";
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../mount.ts";
import { compose, composeU, createClassNameModifier, withBemMod } from "./modifiers.tsx";

interface BlockProps {
  className?: string;
  size?: string;
  view?: string;
  type?: string;
  on?: boolean;
  bare?: boolean;
  children?: ReactNode;
}

/** Shows what reaches the block. */
function Block({ className, children, ...props }: BlockProps) {
  // `className` and `children` are taken out first, so the JSON holds the modifiers' properties
  // alone.
  return (
    <div className={className}>
      {JSON.stringify(props)}
      {children}
    </div>
  );
}

const withSizeM = withBemMod<BlockProps>("Block", { size: "m" });
const withSizeS = withBemMod<BlockProps>("Block", { size: "s" });
const withViewPlain = withBemMod<BlockProps>("Block", { view: "plain" });
const withOn = withBemMod<BlockProps>("Block", { on: true });
/**
 * Unlike `on`, which the block still receives after merging, `bare` is deleted by the merged
 * wrapper once its value is accepted.
 */
const withBare = createClassNameModifier<BlockProps>("Block", { bare: true });
/**
 * An enhancer keeps this wrapper from being merged. It overrides `type` after the spread, so the
 * block prints "none" while the class still says "link".
 */
const withTypeLink = withBemMod<BlockProps>("Block", { type: "link" }, (Component) => (props) => (
  <a href="#x">
    <Component {...props} type="none" />
  </a>
));
/**
 * Two keys keep this one from being merged as well. Both must hold: any `view` that counts as
 * true, and a `size` of exactly "m".
 */
const withAnyView = withBemMod<BlockProps>("Block", { view: "*", size: "m" });

function drawn(Component: ComponentType<BlockProps>, props: BlockProps): string {
  const { container } = mount(<Component {...props} />);
  const element = container.querySelector("div");
  return `${element?.className} ${element?.textContent}`;
}

// In the first row the view wrapper runs first and writes `Block Block_view_plain x`. The size
// wrapper puts `Block_size_s` before that, and the link wrapper puts `Block_type_link` in front
// and cuts off the leading `Block `. Each inner wrapper therefore places its class ahead of the
// outer ones. `withAnyView` adds nothing there, because the size is "s".
test.each<[string, Parameters<typeof compose<BlockProps>>, BlockProps, string]>([
  [
    "the first wrapper is outermost, and the innermost class comes first",
    [composeU(withViewPlain, withAnyView), composeU(withSizeM, withSizeS), withTypeLink],
    { view: "plain", size: "s", type: "link", className: "x" },
    'Block_type_link Block_size_s Block_view_plain x {"view":"plain","size":"s","type":"none"}',
  ],
  [
    "simple wrappers go around the others, wherever they stand",
    [withTypeLink, withViewPlain],
    { view: "plain", type: "link" },
    'Block_type_link Block_view_plain {"view":"plain","type":"none"}',
  ],
  [
    "a wildcard takes any value and writes no class",
    [withAnyView],
    { view: "odd", size: "m" },
    'Block_size_m {"view":"odd","size":"m"}',
  ],
  ["values match strictly", [withSizeM, withSizeS], { size: "M" }, 'Block {"size":"M"}'],
  [
    "false is a value of a true modifier",
    [withOn, withBare],
    { on: false, bare: false },
    'Block {"on":false}',
  ],
  ["a class-only property ends at its wrapper", [withBare], { bare: true }, "Block Block_bare {}"],
])("%s", (_, wrappers, props, expected) => {
  expect(drawn(compose(...wrappers)(Block), props)).toBe(expected);
});

test("what an enhancer draws keeps its state while the modifier holds", async () => {
  const withCounter = withBemMod<BlockProps>(
    "Block",
    { on: true },
    (Component) =>
      function Counter(props) {
        const [count, setCount] = useState(0);
        return (
          <Component {...props}>
            <button type="button" onClick={() => setCount(count + 1)}>
              {count}
            </button>
          </Component>
        );
      },
  );
  // Composed once, outside any render: the enhanced component is kept per wrapped component, so
  // composing again would make a new one and lose the count.
  const Counting = compose(withCounter)(Block);
  const { container, draw } = mount(<Counting on />);
  const button = () => container.querySelector("button");
  await userEvent.click(container.getElementsByTagName("button")[0] ?? container);
  // `size` is not part of the declaration, so the same `Counter` is drawn again and its count of 1
  // survives.
  draw(<Counting on size="m" />);
  expect(button()?.textContent).toBe("1");
  // The modifier no longer holds, so the block is drawn without `Counter`, which unmounts along
  // with its state.
  draw(<Counting on={false} />);
  expect(button()).toBeNull();
});

/**
 * Takes `ref` as a plain property, so whether it arrives depends on the wrappers passing it on.
 */
const Plain = ({ ref, className }: PlainProps) => <i ref={ref} className={className} />;
interface PlainProps extends BlockProps {
  ref?: Ref<HTMLElement>;
}

test("a reference passes through a single wrapper, not through merged ones", () => {
  const withM = withBemMod<PlainProps>("Block", { size: "m" });
  const [single, merged] = [createRef<HTMLElement>(), createRef<HTMLElement>()];
  // Even a single simple wrapper goes through the merging when composed, and that deletes `ref`
  // from the properties. Called directly, the wrapper spreads them all.
  const [Single, Merged] = [withM(Plain), compose(withM)(Plain)];
  mount([<Single key="1" ref={single} size="m" />, <Merged key="2" ref={merged} size="m" />]);
  expect(single.current?.className).toBe("Block_size_m");
  expect(merged.current).toBeNull();
});
