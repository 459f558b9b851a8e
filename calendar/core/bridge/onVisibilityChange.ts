/** The last prefix whose property the browser knows wins; the standard name is the last of all. */
function findNames(): { hidden: string; event: string } {
  const known = ["ms", "moz", "webkit", ""]
    .map((prefix) => ({
      hidden: prefix ? `${prefix}Hidden` : "hidden",
      event: `${prefix}visibilitychange`,
    }))
    .filter(({ hidden }) => hidden in document);
  return known[known.length - 1] ?? { hidden: "hidden", event: "visibilitychange" };
}

let names: ReturnType<typeof findNames> | undefined;

/** Tells whether the page is hidden, at each change; returns the end of the subscription. */
export function onVisibilityChange(callback: (isHidden: boolean) => void): () => void {
  names ??= findNames();
  const { hidden, event } = names;
  const listener = () => callback(Boolean(Reflect.get(document, hidden)));
  document.addEventListener(event, listener);
  return () => document.removeEventListener(event, listener);
}
