/*
 * Shows at most one pane out of a list. The outer element is drawn even if no pane matches, so
 * `innerRef` has its element either way.
 */
import type { HTMLAttributes, ReactNode, Ref } from "react";
import { cn } from "../../../mail/kit/core/cn.ts";

export const cnTabsPanes = cn("TabsPanes");

/**
 * React's own `content` attribute is a string, so it is dropped to make room for a node.
 */
interface Pane extends Omit<HTMLAttributes<HTMLDivElement>, "content"> {
  id: string;
  content: ReactNode;
}

interface TabsPanesProps extends HTMLAttributes<HTMLDivElement> {
  panes: readonly Pane[];
  /** The one to show; of several with this id, the first. */
  activePane?: string | undefined;
  innerRef?: Ref<HTMLDivElement> | undefined;
}

/**
 * The pane is keyed by its id: a switch to another id mounts it anew, and no state passes from one
 * pane's content to the next.
 */
export function TabsPanes({ panes, activePane, innerRef, className, ...rest }: TabsPanesProps) {
  const active = panes.find(({ id }) => id === activePane);
  return (
    <div {...rest} ref={innerRef} role="tabpanel" className={cnTabsPanes(null, [className])}>
      {active && <ActivePane key={active.id} {...active} />}
    </div>
  );
}
TabsPanes.displayName = cnTabsPanes();

/**
 * Takes `id` out of the rest, which keeps it off the element.
 */
function ActivePane({ id: _, content, className, ...rest }: Pane) {
  return (
    <div {...rest} role="tabpanel" className={cnTabsPanes("Pane", [className])}>
      {content}
    </div>
  );
}
