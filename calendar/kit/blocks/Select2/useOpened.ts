import { useEffect, useState } from "react";

/** Whether a list is open; another size of the window closes it. */
export function useOpened() {
  const [opened, setOpened] = useState(false);
  useEffect(() => {
    if (!opened) {
      return undefined;
    }
    const close = () => setOpened(false);
    window.addEventListener("resize", close);
    window.addEventListener("orientationchange", close);
    return () => {
      window.removeEventListener("resize", close);
      window.removeEventListener("orientationchange", close);
    };
  }, [opened]);
  return [opened, setOpened] as const;
}
