export const version = "0.10.4";

/** Marks what this copy of the library has put into the page. */
export const instanceId = String(Date.now());
