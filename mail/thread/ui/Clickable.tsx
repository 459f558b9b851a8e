import type { AnchorHTMLAttributes } from "react";
import type { TappableProps } from "./Tappable.tsx";

export interface ClickableProps
  extends TappableProps,
    Pick<AnchorHTMLAttributes<HTMLElement>, "href" | "target"> {
  /** At most one of `onClick` and `onTap`. */
  onClick?: ((event: Event) => void) | undefined;
  /** Clicks whatever the device. */
  default?: boolean;
  /** Click mode only: listen on the element itself. */
  useDOM?: boolean;
}

export function Clickable({ children }: ClickableProps) {
  return <div>{children}</div>;
}
