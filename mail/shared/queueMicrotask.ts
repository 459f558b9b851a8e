/** The framework draws later changes with this; the oldest web views lack it. */
globalThis.queueMicrotask ??= (task) => void Promise.resolve().then(task);
