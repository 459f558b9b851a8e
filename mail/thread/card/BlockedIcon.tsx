/*
 * Draws a struck-out circle in the colour of the surrounding text and exports it wrapped as a
 * generic icon.
 */
import type { SVGProps } from "react";
import { withGenericIcon } from "./withGenericIcon.tsx";

/**
 * Props are spread last, so they override the defaults.
 */
function Blocked(props: SVGProps<SVGSVGElement>) {
  return (
    <svg width="16" height="16" viewBox="0 0 16 16" fill="none" aria-hidden="true" {...props}>
      <path
        fill="currentColor"
        fillRule="evenodd"
        d="M8 0a8 8 0 1 0 0 16A8 8 0 0 0 8 0zM4.524 3.11a6 6 0 0 1 8.366 8.366zM11.476 12.89a6 6 0 0 1-8.366-8.366z"
      />
    </svg>
  );
}

export const BlockedIcon = withGenericIcon(Blocked);
