import { readdirSync, statSync } from "node:fs";
import { join } from "node:path";
import { root } from "../build/root.ts";

const sourceFolders = ["build", "calendar", "host", "mail", "pandrel"];
const sourceFiles = ["settings.ts", "package-lock.json"];

/**
 * Gives the last build, running or done, until a source changes. A new one waits for the running
 * one, whose files it writes over, and takes in all that is saved until then.
 */
export function buildWhenChanged<Built>(build: () => Promise<Built>): () => Promise<Built> {
  let last: Promise<Built> | undefined;
  let next: Promise<Built> | undefined;
  let lastChange = 0;

  const begin = () => {
    next = undefined;
    lastChange = findLastChange();
    last = build();
    // A failed build counts as none.
    last.catch(() => {
      last = undefined;
    });
    return last;
  };
  return () => {
    if (last && lastChange === findLastChange()) {
      return last;
    }
    next ??= Promise.allSettled([last]).then(begin);
    return next;
  };
}

/** Of a file that was deleted only its folder tells. */
function findLastChange(): number {
  const paths = sourceFolders.flatMap((folder) => [
    folder,
    ...readdirSync(join(root, folder), { recursive: true }).map((path) => join(folder, `${path}`)),
  ]);
  // Editors keep links beside open files that lead nowhere.
  const times = [...sourceFiles, ...paths].map(
    (path) => statSync(join(root, path), { throwIfNoEntry: false })?.mtimeMs ?? 0,
  );
  return Math.max(...times);
}
