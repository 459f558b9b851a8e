import { styleSize } from "../../../common/styleVariables.ts";

const LINE = styleSize("event_heightWithMargin");
const COLLAPSED = styleSize("grid_alldayMinHeight");
const COLLAPSED_WITH_TODOS = styleSize("grid_alldayMinHeightWithTodos");

export interface AlldayHeight {
  height: number;
  /** Whether there is more than the collapsed strip can show. */
  isExpandable: boolean;
}

export const getCollapsedHeight = (hasTodos: boolean) =>
  hasTodos ? COLLAPSED_WITH_TODOS : COLLAPSED;

/** The height of the all-day strip for so many lines of items. */
export function getAlldayHeight(
  lines: number,
  hasTodos: boolean,
  isExpanded: boolean,
): AlldayHeight {
  const collapsed = getCollapsedHeight(hasTodos);
  // The last line of a collapsed strip is kept for the counters.
  const isExpandable = lines * LINE >= collapsed;
  // A free line below the items, to press on.
  return { height: isExpandable && isExpanded ? (lines + 1) * LINE : collapsed, isExpandable };
}
