import type { ClickableProps } from "./Clickable.tsx";

export interface ButtonProps extends ClickableProps {
  primary?: boolean;
  outlined?: boolean;
  loading?: boolean;
}

export function Button({ children }: ButtonProps) {
  return <button type="button">{children}</button>;
}
