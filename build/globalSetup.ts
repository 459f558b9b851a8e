import { fork } from "node:child_process";
import { once } from "node:events";
import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { TestProject } from "vitest/node";
import { root } from "./root.ts";

declare module "vitest" {
  interface ProvidedContext {
    pagesFolder: string;
  }
}

/** Page tests load what the build gives; a folder of its own keeps runs apart. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const folder = await mkdtemp(join(tmpdir(), "pages-"));
  const pagesFolder = join(folder, "dist");
  const build = () => buildApart(pagesFolder);
  await build();
  project.provide("pagesFolder", pagesFolder);
  project.onTestsRerun(build);
  return () => rm(folder, { recursive: true, force: true });
}

/** In a program of its own: the build sets `NODE_ENV`, by which the test runner bundles, too. */
async function buildApart(folder: string): Promise<void> {
  const program = fork("build/main.ts", [folder], { cwd: root, execArgv: ["--import", "tsx"] });
  const [code] = await once(program, "exit");
  if (code !== 0) {
    throw new Error("The pages can't be built: see above");
  }
}
