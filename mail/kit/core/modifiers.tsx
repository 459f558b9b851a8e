import type { ComponentType } from "react";
import { type ClassNameBuilder, classnames, cn, type Mods } from "./cn.ts";

/** Puts something around a block's component; the block's properties name all that any wrapper reads. */
export type Wrapper<P> = (component: ComponentType<P>) => ComponentType<P>;

/** What a property must be for the modifier to hold; "*" takes whatever counts as true. */
type Declaration = Readonly<Record<string, string | true>>;

interface Options {
  /** Whether the property still reaches the block when `compose` merges the wrapper. */
  __passToProps?: boolean;
  __simple?: boolean;
}

/** A wrapper that only adds one class: `compose` makes one of several. */
interface SimpleMarks {
  __isSimple: true;
  __blockName: string;
  __mod: string;
  __value: string | true;
  __passToProps: boolean;
}

interface Styled {
  className?: string | undefined;
}

const read = (props: object, key: string): unknown => Reflect.get(props, key);

/** Adds a modifier's class, and what the enhancer brings, while the properties have its values. */
/* @__NO_SIDE_EFFECTS__ */
export function withBemMod<P extends Styled>(
  blockName: string,
  declaration: Declaration,
  enhancerOrOptions?: Wrapper<P> | Options,
): Wrapper<P> {
  const keys = Object.keys(declaration);
  const enhance = typeof enhancerOrOptions === "function" ? enhancerOrOptions : undefined;
  const options = typeof enhancerOrOptions === "object" ? enhancerOrOptions : undefined;

  function wrap(Component: ComponentType<P>): ComponentType<P> {
    const mods: Record<string, string | true | undefined> = {};
    for (const key of keys) {
      mods[key] = declaration[key] === "*" ? undefined : declaration[key];
    }
    const modClasses = cn(blockName)(mods);
    // Made once: a new component at each render would lose its state.
    let Enhanced: ComponentType<P> | undefined;

    return function BemMod(props: P) {
      const matches = keys.every((key) => {
        const value = read(props, key);
        return declaration[key] === "*" ? Boolean(value) : value === declaration[key];
      });
      if (!matches) {
        return <Component {...props} />;
      }
      Enhanced ??= enhance ? enhance(Component) : Component;
      // The block writes its own class itself.
      const className = classnames(modClasses, props.className).slice(blockName.length + 1);
      return <Enhanced {...props} className={className} />;
    };
  }

  const [mod] = keys;
  const isSimple = options ? options.__simple : !enhance && keys.length === 1;
  if (!isSimple || mod === undefined) {
    return wrap;
  }
  const marks: SimpleMarks = {
    __isSimple: true,
    __blockName: blockName,
    __mod: mod,
    __value: declaration[mod] ?? true,
    __passToProps: options?.__passToProps ?? true,
  };
  return Object.assign(wrap, marks);
}

/** A modifier that is nothing but its class: merged, the property goes no further. */
/* @__NO_SIDE_EFFECTS__ */
export function createClassNameModifier<P extends Styled>(
  blockName: string,
  declaration: Declaration,
): Wrapper<P> {
  return withBemMod<P>(blockName, declaration, { __simple: true, __passToProps: false });
}

function isSimple<P>(wrapper: Wrapper<P>): wrapper is Wrapper<P> & SimpleMarks {
  return "__isSimple" in wrapper;
}

function merge<P extends Styled>(
  block: ClassNameBuilder,
  wrappers: readonly SimpleMarks[],
): Wrapper<P> {
  const declared: Record<string, SimpleMarks[]> = {};
  for (const wrapper of wrappers) {
    declared[wrapper.__mod] = [...(declared[wrapper.__mod] ?? []), wrapper];
  }

  return (Component) =>
    function MergedMods(props: P) {
      const passed = { ...props };
      const mods: Record<string, Mods[string]> = {};
      for (const key of Object.keys(declared)) {
        const value = read(props, key);
        const marks = declared[key] ?? [];
        // A modifier that can be true can be false, too, and then writes no class.
        const wanted = value === false && marks[0]?.__value === true ? true : value;
        const accepted = marks.find((mark) => mark.__value === wanted);
        if (accepted) {
          mods[key] = value !== false && accepted.__value;
        }
        if (accepted ? !accepted.__passToProps : value === undefined) {
          Reflect.deleteProperty(passed, key);
        }
      }
      // Blocks hand out their elements through properties of their own.
      Reflect.deleteProperty(passed, "ref");
      return <Component {...passed} className={block(mods, [props.className])} />;
    };
}

/** One wrapper of many, the first outermost; those that only add a class are merged around them. */
/* @__NO_SIDE_EFFECTS__ */
export function compose<P extends Styled>(...wrappers: Wrapper<P>[]): Wrapper<P> {
  const simple = wrappers.filter(isSimple);
  const others = wrappers.filter((wrapper) => !isSimple(wrapper));
  const [first] = simple;
  const all = first ? [merge<P>(cn(first.__blockName), simple), ...others] : others;
  return (Component) => all.reduceRight((inner, wrap) => wrap(inner), Component);
}

/** `compose` under the name that says: these are the alternative values of one modifier. */
export const composeU = compose;
