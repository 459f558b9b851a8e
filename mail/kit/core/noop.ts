/**
 * Does nothing and returns nothing, for callers that must pass a function.
 */
export function noop(): void {}
