/*
 * Keeps removed children on the page for a while so that they can animate out, and gives new ones
 * a class to animate in. Each draw merges the present children with the list of the last draw,
 * which a ref holds. An effect then starts a timer for a child that leaves and stops it for one
 * that came back; a timer that fires takes its child off the list and redraws.
 */
import {
  Children,
  cloneElement,
  type ElementType,
  type HTMLAttributes,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useEffect,
  useReducer,
  useRef,
} from "react";
import { classNames } from "../../mail/shared/classNames.ts";

type Child = ReactElement<{ className?: string }>;

interface Shown {
  child: Child;
  className: string | undefined;
  isLeaving: boolean;
}

/** Classes for the children; each names an animation of keyframes. */
export interface TransitionName {
  /** For those that are there from the start. */
  appear?: string | undefined;
  enter?: string | undefined;
  leave?: string | undefined;
}

export interface TransitionWrapperProps extends HTMLAttributes<HTMLElement> {
  component?: ElementType;
  transitionName: TransitionName;
  /** For so many milliseconds a child that is gone stays as it was last drawn. */
  transitionLeaveTimeout?: number;
  /** Known by their keys. */
  children?: ReactNode;
}

/** Lets children come and go with an animation. Without any it draws nothing. */
export function TransitionWrapper({
  component: Element = "span",
  transitionName,
  transitionLeaveTimeout = 0,
  children,
  ...props
}: TransitionWrapperProps) {
  // The list is in a ref, which doesn't cause a draw by itself; raising the count does.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // Null only before the first draw, which tells "appear" from "enter". A list that has become
  // empty still counts as drawn.
  const last = useRef<Shown[] | null>(null);
  const timers = useRef(new Map<string | null, number>());

  // Text and numbers are dropped. A child without a key gets one from its position.
  const present = Children.toArray(children).filter((child): child is Child =>
    isValidElement(child),
  );
  const shown = merge(last.current, present, transitionName, transitionLeaveTimeout > 0);
  last.current = shown;

  // Runs after every draw, without a dependency list. A leaving child whose timer already runs is
  // passed over, so redraws don't prolong its stay.
  useEffect(() => {
    for (const { child, isLeaving } of shown) {
      const { key } = child;
      const timer = timers.current.get(key);
      if (isLeaving && timer === undefined) {
        const remove = () => {
          timers.current.delete(key);
          last.current = last.current?.filter((other) => other.child.key !== key) ?? null;
          redraw();
        };
        timers.current.set(key, window.setTimeout(remove, transitionLeaveTimeout));
      } else if (!isLeaving && timer !== undefined) {
        window.clearTimeout(timer);
        timers.current.delete(key);
      }
    }
  });
  useEffect(() => {
    const running = timers.current;
    return () => running.forEach(window.clearTimeout);
  }, []);

  return shown.length === 0 ? null : (
    <Element {...props}>{shown.map(({ child, className }) => addClass(child, className))}</Element>
  );
}

const addClass = (child: Child, className: string | undefined) =>
  className === undefined
    ? child
    : cloneElement(child, { className: classNames(child.props.className, className) });

/** What leaves keeps its place among the others. */
function merge(
  last: Shown[] | null,
  present: Child[],
  names: TransitionName,
  staysForLeaving: boolean,
): Shown[] {
  const before = new Map(last?.map((shown) => [shown.child.key, shown]));
  const coming = present.map((child): Shown => {
    // A child that stays keeps its class, so its animation doesn't start again. One that comes
    // back while leaving counts as new.
    const known = before.get(child.key);
    const className = last === null ? names.appear : names.enter;
    return {
      child,
      className: known && !known.isLeaving ? known.className : className,
      isLeaving: false,
    };
  });
  if (!staysForLeaving) {
    return coming;
  }
  const merged: Shown[] = [];
  for (const shown of last ?? []) {
    const position = coming.findIndex(({ child }) => child.key === shown.child.key);
    if (position >= 0) {
      // Takes newcomers standing before the known child along with it. From "ab" to "bc", "a" is
      // kept as leaving, "b" is taken here and "c" is added at the end. From "ab" to "ba", both
      // are taken at "a", and the check below keeps "b" from being added twice.
      merged.push(...coming.splice(0, position + 1));
    } else if (!merged.some(({ child }) => child.key === shown.child.key)) {
      merged.push(shown.isLeaving ? shown : { ...shown, className: names.leave, isLeaving: true });
    }
  }
  return [...merged, ...coming];
}
