/*
 * Keeps the layers of the calendar apart by reading its sources as text and listing relative
 * imports that go to another folder on the same floor or a higher one.
 */
import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative, sep } from "node:path";
import { fileURLToPath } from "node:url";
import { expect, it } from "vitest";

/** The folders of the calendar, the highest first. Those of one row don't know each other. */
const floors = [
  ["entries"],
  ["shell", "touch"],
  ["views", "sidebars"],
  ["event"],
  ["common"],
  ["libs"],
  ["server"],
  ["core"],
  ["kit"],
  ["texts"],
];

/**
 * Sees only relative paths in double quotes, whether static, for side effects or dynamic.
 */
const IMPORT = /(?:from|import|import\()\s*"(\.[^"]+)"/g;
const root = dirname(fileURLToPath(import.meta.url));
const getFolder = (file: string) => relative(root, file).split(sep)[0] ?? "";
/**
 * A smaller number is a higher floor, and -1 is a folder without one; imports from or to such a
 * folder aren't reported.
 */
const getFloor = (folder: string) => floors.findIndex((row) => row.includes(folder));

it("imports only from the same folder and from floors below", () => {
  const files = readdirSync(root, { recursive: true, encoding: "utf8" }).filter((file) =>
    /(?<!\.test)\.tsx?$/.test(file),
  );
  // A file in "event" (3) that imports from "views" (2) is listed, since 2 <= 3; one that imports
  // from "core" (7) is not.
  const upward = files.flatMap((file) => {
    const folder = getFolder(join(root, file));
    return [...readFileSync(join(root, file), "utf8").matchAll(IMPORT)]
      .map(([, path = ""]) => getFolder(join(root, dirname(file), path)))
      .filter((target) => target !== folder && getFloor(target) >= 0)
      .filter((target) => getFloor(target) <= getFloor(folder))
      .map((target) => `${file} knows ${target}`);
  });
  // An empty scan would otherwise pass as a clean result.
  expect(files.length).toBeGreaterThan(0);
  expect(upward).toEqual([]);
});
