import { type ComponentProps, type MouseEvent, useEffect, useRef } from "react";

const PAUSE = 1000;

interface TripleClickAreaProps extends ComponentProps<"div"> {
  /** Three clicks, each within a second of the one before. */
  onTripleClick: () => void;
}

export function TripleClickArea({ onTripleClick, onClick, ...props }: TripleClickAreaProps) {
  const clicks = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const handleClick = (event: MouseEvent<HTMLDivElement>) => {
    clearTimeout(timer.current);
    onClick?.(event);
    clicks.current += 1;
    if (clicks.current === 3) {
      clicks.current = 0;
      onTripleClick();
    } else {
      timer.current = setTimeout(() => {
        clicks.current = 0;
      }, PAUSE);
    }
  };
  // biome-ignore lint/a11y: a shortcut for those who know it
  return <div {...props} onClick={handleClick} />;
}
