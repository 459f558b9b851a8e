/** For a script that didn't load; pictures fail often, and nobody misses them. */
export function describeScriptFailure({
  target,
}: Event): { message: string; url: string } | undefined {
  return target instanceof HTMLScriptElement
    ? { message: "Error loading script", url: target.src }
    : undefined;
}
