import { fileURLToPath } from "node:url";

/** The folder of the suite. */
export const root = fileURLToPath(new URL("..", import.meta.url));
