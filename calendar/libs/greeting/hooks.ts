import { useEffect, useState } from "react";
import { type CongratsList, type CongratsType, loadCongrats, markViewed } from "./congrats.ts";

const MINUTE = 60_000;

/** Whether the window has the focus; false until it has told so. */
export function usePageVisibility(): boolean {
  const [isFocused, setIsFocused] = useState(false);
  useEffect(() => {
    const handleFocus = () => setIsFocused(true);
    const handleBlur = () => setIsFocused(false);
    window.addEventListener("focus", handleFocus);
    window.addEventListener("blur", handleBlur);
    return () => {
      window.removeEventListener("focus", handleFocus);
      window.removeEventListener("blur", handleBlur);
    };
  }, []);
  return isFocused;
}

/** Loads anew each time the window gains or loses the focus, and every minute while it has it. */
export function useUserCongrats(
  type: CongratsType,
  isProd: boolean,
  lang: string,
): { congrats: CongratsList; isLoading: boolean } {
  const [congrats, setCongrats] = useState<CongratsList>();
  const [isLoading, setIsLoading] = useState(false);
  const isFocused = usePageVisibility();
  useEffect(() => {
    const load = () => loadCongrats(type, isProd, lang).then(setCongrats);
    setIsLoading(true);
    load().finally(() => setIsLoading(false));
    const timer = setInterval(() => isFocused && load(), MINUTE);
    return () => clearInterval(timer);
  }, [type, isProd, lang, isFocused]);
  return { congrats, isLoading };
}

/** Tells the tracker, once, that a received congratulation was seen. */
export function useSetViewed(key: string, type: CongratsType, isViewed: boolean): void {
  useEffect(() => {
    if (type === "received" && !isViewed) {
      markViewed(key);
    }
  }, [key, type, isViewed]);
}

export function useLoadScript(address: string): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first address is the only one.
  useEffect(() => {
    const script = document.createElement("script");
    script.src = address;
    script.crossOrigin = "anonymous";
    document.head.append(script);
  }, []);
}
