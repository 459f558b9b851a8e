import type { ReactNode } from "react";
import { cnMessageBox } from "./MessageBox.tsx";

interface MessageBoxCornerProps {
  side: "top-left" | "top-right" | "bottom-left" | "bottom-right";
  width: number;
  height?: number | undefined;
  children?: ReactNode;
}

const PART_OUTSIDE = 1 / 3;

/** A picture in the corner of a message box; a third of it sticks out. */
export function MessageBoxCorner({ side, width, height = width, children }: MessageBoxCornerProps) {
  const [vertical = "", horizontal = ""] = side.split("-");
  const style = {
    width,
    height,
    [vertical]: -Math.floor(height * PART_OUTSIDE),
    [horizontal]: -Math.floor(width * PART_OUTSIDE),
  };
  return (
    <span className={cnMessageBox("Corner")} style={style}>
      {children}
    </span>
  );
}
