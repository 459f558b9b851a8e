import type { HTMLAttributes, ReactNode, Ref } from "react";
import { cn } from "../../../mail/kit/core/cn.ts";
import "./Badge.css";

export const cnBadge = cn("Badge");

interface BadgeProps extends Omit<HTMLAttributes<HTMLDivElement>, "content"> {
  /** What the dot shows; without it the dot is small. */
  content?: ReactNode;
  color?: string | undefined;
  textColor?: string | undefined;
  outlineColor?: string | undefined;
  innerRef?: Ref<HTMLDivElement> | undefined;
}

/** A dot at the corner of what it is put around, or by itself. */
export function Badge({
  content,
  color,
  textColor,
  outlineColor,
  style,
  children,
  innerRef,
  className,
  ...rest
}: BadgeProps) {
  const colors = { backgroundColor: color, color: textColor, borderColor: outlineColor };
  const mods = { withChildren: Boolean(children), withContent: content === 0 || Boolean(content) };
  return (
    <div {...rest} ref={innerRef} className={cnBadge(null, [className])}>
      {children}
      <div className={cnBadge("Dot", mods)} style={{ ...colors, ...style }}>
        {content}
      </div>
    </div>
  );
}
Badge.displayName = cnBadge();
