/**
 * Draws the right half of a ring in a 32-unit box, scaled to 18 pixels by default and without
 * motion of its own.
 */
interface LoadingProps {
  className?: string;
  width?: number;
  height?: number;
  fill?: string;
}

export function Loading({ className, width = 18, height = 18, fill = "#666666" }: LoadingProps) {
  return (
    <svg
      className={className}
      width={width}
      height={height}
      fill={fill}
      viewBox="0 0 32 32"
      aria-hidden="true"
    >
      <path d="M16 0a16 16 0 0 1 0 32v-1.846a14.154 14.154 0 0 0 0-28.308z" />
    </svg>
  );
}
