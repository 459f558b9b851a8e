/**
 * Lets code outside a promise settle it: the executor runs synchronously, so both placeholders are
 * replaced before the object is returned.
 */
export interface ControllablePromise {
  promise: Promise<void>;
  resolver(): void;
  rejecter(reason?: unknown): void;
}

export function getControllablePromise(): ControllablePromise {
  let resolver = () => {};
  let rejecter: ControllablePromise["rejecter"] = () => {};
  const promise = new Promise<void>((resolve, reject) => {
    resolver = resolve;
    rejecter = reject;
  });
  return { promise, resolver, rejecter };
}
