import { createHash } from "node:crypto";
import { basename, relative } from "node:path";
import type { CSSOptions } from "vite";
import { root } from "./root.ts";

/**
 * "GridEvent__wrap--a1b": the file, its class, and a few signs that tell files of one name apart.
 * They follow from the file's place, so that a class keeps its name from build to build.
 */
function toClassName(name: string, file: string): string {
  const [path = file] = file.split("?");
  const place = relative(root, path).replace(/\\/g, "/");
  const sign = createHash("sha256").update(place).digest("hex").slice(0, 3);
  return `${basename(path).replace(/(\.module)?\.css$/, "")}__${name}--${sign}`;
}

/** For the build and for tests that draw components. */
export const styleNames: CSSOptions = { modules: { generateScopedName: toClassName } };
