/*
 * Makes the whole box a source for moving and lays strips along its edges as sources for
 * stretching. Each source carries the GridInteraction by which watchDrags picks the rule.
 */
import { type RefObject, useRef } from "react";
import type { GridInteraction } from "../../../core/grid/GridInteraction.ts";
import type { GridEventProps } from "../contracts.ts";
import { useDragSource } from "../drag/dragSources.ts";
import styles from "./GridEventDnd.module.css";

const strips = {
  extendUp: "EVENT_EXTEND_UP",
  extendDown: "EVENT_EXTEND_DOWN",
  extendLeft: "EVENT_EXTEND_LEFT",
  extendRight: "EVENT_EXTEND_RIGHT",
} as const satisfies Record<string, GridInteraction>;

type Strip = keyof typeof strips;

interface GridEventDndProps extends GridEventProps {
  box: RefObject<HTMLElement | null>;
}

/** Lets an event be moved by its box and stretched by the edges. */
export function GridEventDnd({ box, ...props }: GridEventDndProps) {
  const { event, view, periodStart } = props;
  // Only "common" events outside the month move by minutes; the others move by whole days.
  const isInHours = view !== "month" && event.type === "common";
  // One may try to move what may not be edited, and is told so.
  useDragSource(box, () => ({
    kind: isInHours ? "EVENT_MOVE_BY_TIME" : "EVENT_MOVE_BY_DATE",
    event,
    periodStart,
  }));
  return event.actions.edit
    ? getStrips(props, isInHours).map((strip) => <DragStrip key={strip} {...props} strip={strip} />)
    : null;
}

function getStrips({ event, periodStart, periodEnd }: GridEventProps, isInHours: boolean): Strip[] {
  if (!isInHours) {
    // A bar gets both strips, even where the event goes on beyond its row.
    return ["extendLeft", "extendRight"];
  }
  // An event from 22:00 to 02:00 has a box in two columns: the first gets only the upper strip,
  // the second only the lower one.
  const isShown = { extendUp: event.start >= periodStart, extendDown: event.end <= periodEnd };
  return (["extendUp", "extendDown"] as const).filter((strip) => isShown[strip]);
}

function DragStrip({ strip, event, periodStart }: GridEventProps & { strip: Strip }) {
  const edge = useRef<HTMLDivElement>(null);
  useDragSource(edge, () => ({ kind: strips[strip], event, periodStart }));
  return <div ref={edge} className={styles[strip]} />;
}
