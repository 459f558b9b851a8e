import { readdir, readFile } from "node:fs/promises";
import { join } from "node:path";
import { gzipSync } from "node:zlib";

/** Kilobytes, gzip. */
const AIM = 160;
const FILES_AIM = 12;
/** What the page of a week loads by itself, by the names that the build gives. */
const PARTS = ["index", "App", "WeekGrid"];
const STATIC_IMPORT = /(?:from|import)\s*"\.\/([^"]+\.js)"/g;

/** The script that must be there before the first grid can be drawn. */
export async function measureFirstGrid(folder: string) {
  const files = await readdir(folder);
  const find = (part: string) =>
    files.filter((file) => file.startsWith(`${part}.`) && file.endsWith(".js"));
  const measureParts = async (parts: string[]) => {
    const needed = new Set(parts.flatMap(find));
    let size = 0;
    // The set grows meanwhile: by what its files import.
    for (const file of needed) {
      const code = await readFile(join(folder, file), "utf8");
      size += gzipSync(code).length;
      for (const [, imported = ""] of code.matchAll(STATIC_IMPORT)) {
        needed.add(imported);
      }
    }
    return { "gzip, KB": Number((size / 1000).toFixed(1)), files: needed.size };
  };
  return [
    {
      "needed by the first week": "script",
      ...(await measureParts(PARTS)),
      aim: `≤ ${AIM} KB in ${FILES_AIM} files`,
    },
    { "needed by the first week": "texts", ...(await measureParts(["en"])) },
  ];
}
