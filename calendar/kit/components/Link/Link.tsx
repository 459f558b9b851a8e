import type { AllHTMLAttributes, ElementType, Ref } from "react";
import { cn } from "../../../../mail/kit/core/cn.ts";
import { secureRel } from "../../../../mail/kit/core/secureRel.ts";
import "./Link.css";

export const cnLink = cn("Link");

export interface LinkProps extends Omit<AllHTMLAttributes<HTMLElement>, "as"> {
  as?: ElementType | undefined;
  innerRef?: Ref<HTMLElement> | undefined;
  controlRef?: Ref<HTMLElement> | undefined;
  /** Looks like a link and acts like a button: it goes nowhere. */
  pseudo?: boolean | undefined;
  theme?: "black" | "ghost" | "normal" | "outer" | "pseudo" | "strong" | undefined;
  view?: "default" | undefined;
}

/** Without an address it is plain text that can be clicked. */
export function Link({
  as,
  disabled,
  innerRef,
  controlRef,
  className,
  tabIndex,
  view: _,
  ...rest
}: LinkProps) {
  const Element = as ?? (rest.href ? "a" : "span");
  return (
    <Element
      {...rest}
      ref={innerRef ?? controlRef}
      rel={secureRel(rest)}
      tabIndex={disabled ? -1 : tabIndex}
      aria-disabled={disabled}
      className={cnLink(null, [className])}
    />
  );
}
Link.displayName = cnLink();
