/** Newer tablets call themselves a Mac, but no Mac has a touch screen. */
export function isIOS(): boolean {
  if (typeof window === "undefined" || !window.navigator) {
    return false;
  }
  const { platform, maxTouchPoints } = window.navigator;
  return /iPad|iPhone|iPod/.test(platform) || (platform === "MacIntel" && maxTouchPoints > 1);
}
