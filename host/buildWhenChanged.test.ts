/*
 * Checks that those who ask share one build, that changes meanwhile lead to just one more, and
 * that a failed build isn't kept. In the first test builds are promises resolved by hand, so the
 * test decides what is still running.
 */
import { utimesSync } from "node:fs";
import { join } from "node:path";
import { expect, it, vi } from "vitest";
import { root } from "../build/root.ts";
import { buildWhenChanged } from "./buildWhenChanged.ts";

/**
 * A new modification time on the folder is enough, as the newest time among the sources is what's
 * compared.
 */
const changeSource = () => utimesSync(join(root, "host"), new Date(), new Date());

it("builds once for all who ask, and once more for a source that changes meanwhile", async () => {
  const running: ((built: string) => void)[] = [];
  const build = vi.fn(() => new Promise<string>((resolve) => running.push(resolve)));
  const ask = buildWhenChanged(build);

  const early = [ask(), ask()];
  await vi.waitFor(() => expect(build).toHaveBeenCalledTimes(1));
  changeSource();
  const late = [ask(), ask()];
  changeSource();
  late.push(ask());
  expect(build).toHaveBeenCalledTimes(1);

  running[0]?.("old");
  expect(await Promise.all(early)).toEqual(["old", "old"]);
  await vi.waitFor(() => expect(build).toHaveBeenCalledTimes(2));
  running[1]?.("new");
  expect(await Promise.all([...late, ask()])).toEqual(["new", "new", "new", "new"]);
  expect(build).toHaveBeenCalledTimes(2);
});

it("builds anew after a failure", async () => {
  const build = vi.fn(async () => "built").mockRejectedValueOnce(new Error("a typo"));
  const ask = buildWhenChanged(build);
  await expect(ask()).rejects.toThrow("a typo");
  expect(await ask()).toBe("built");
});
