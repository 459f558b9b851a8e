import { delay } from "es-toolkit";

const PATIENCE = 300;
const SHORTEST_SHOW = 400;

/**
 * Settles as the promise does. The loader shows only when that takes a while, or at once when it
 * is forced; then it stays long enough to be seen. Whoever shows it hides it again.
 */
export async function delayLoader<Value>(
  promise: Promise<Value>,
  showLoader: () => void,
  { forcedLoader = false } = {},
): Promise<Value> {
  let shownAt = Number.NEGATIVE_INFINITY;
  const show = () => {
    shownAt = performance.now();
    showLoader();
  };
  const timer = forcedLoader ? undefined : setTimeout(show, PATIENCE);
  if (forcedLoader) {
    show();
  }
  try {
    return await promise;
  } finally {
    clearTimeout(timer);
    const rest = shownAt + SHORTEST_SHOW - performance.now();
    if (rest > 0) {
      await delay(rest);
    }
  }
}
