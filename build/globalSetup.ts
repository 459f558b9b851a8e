import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { TestProject } from "vitest/node";
import { buildPages } from "./buildPages.ts";

declare module "vitest" {
  interface ProvidedContext {
    pagesFolder: string;
  }
}

/** Page tests load what the build gives; a folder of its own keeps runs apart. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const folder = await mkdtemp(join(tmpdir(), "pages-"));
  const build = () => buildPages(join(folder, "dist"));
  await build();
  project.provide("pagesFolder", join(folder, "dist"));
  project.onTestsRerun(build);
  return () => rm(folder, { recursive: true, force: true });
}
