/*
 * Builds all pages into the folder named by the first argument.
 */
import { buildPages } from "./buildPages.ts";

// Without an argument this is undefined, and the default folder applies.
await buildPages(process.argv[2]);
