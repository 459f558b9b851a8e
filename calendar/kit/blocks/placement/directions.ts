/** The side of the target on which a popup lies, and the edge that it shares with the target. */
export const AVAILABLE_DIRECTIONS = [
  "bottom-left",
  "bottom-center",
  "bottom-right",
  "top-left",
  "top-center",
  "top-right",
  "right-top",
  "right-center",
  "right-bottom",
  "left-top",
  "left-center",
  "left-bottom",
] as const;

export type Direction = (typeof AVAILABLE_DIRECTIONS)[number];

export function isDirection(name: string): name is Direction {
  return AVAILABLE_DIRECTIONS.some((direction) => direction === name);
}

interface DirectionParts {
  /** Above or below the target; otherwise beside it. */
  isVertical: boolean;
  /** On the side of larger coordinates: below or right of the target. */
  isAfter: boolean;
  /** Which edges line up: those of smaller coordinates, the middles, those of larger ones. */
  alignment: "start" | "center" | "end";
}

export function parseDirection(direction: Direction): DirectionParts {
  const [side, edge] = direction.split("-");
  const isStart = edge === "left" || edge === "top";
  return {
    isVertical: side === "top" || side === "bottom",
    isAfter: side === "bottom" || side === "right",
    alignment: edge === "center" ? edge : isStart ? "start" : "end",
  };
}
