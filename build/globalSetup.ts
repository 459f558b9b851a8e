import { buildPages } from "./buildPages.ts";

/** Page tests load what the build gives. */
export default buildPages;
