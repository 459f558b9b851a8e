import { join } from "node:path";
import type { Rolldown } from "vite";
import { root } from "./root.ts";

export type BuiltFile = Rolldown.OutputChunk | Rolldown.OutputAsset;

/** What the browser must have before it can run the source: each after those that it imports. */
export function getNeededScripts(files: BuiltFile[], source: string): Rolldown.OutputChunk[] {
  const chunks = new Map(
    files.flatMap((file) => (file.type === "chunk" ? [[file.fileName, file] as const] : [])),
  );
  const needed = new Set<Rolldown.OutputChunk>();
  const collect = (chunk: Rolldown.OutputChunk | undefined) => {
    if (chunk && !needed.has(chunk)) {
      for (const imported of chunk.imports) {
        collect(chunks.get(imported));
      }
      needed.add(chunk);
    }
  };
  // It may share its file with others, and needn't be the first there.
  const start = [...chunks.values()].find(({ moduleIds }) =>
    moduleIds.includes(join(root, source)),
  );
  if (!start) {
    throw new Error(`No file holds ${source}`);
  }
  collect(start);
  return [...needed];
}
