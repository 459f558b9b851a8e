/*
 * Runs the two built scripts one after the other in a bare context and checks that the second adds
 * its language to the global beside the first.
 */
import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { runInNewContext } from "node:vm";
import { expect, inject, it } from "vitest";

it("gives pages without modules the texts of both languages", async () => {
  const read = (name: string) => readFile(join(inject("pagesFolder"), "calendar", name), "utf8");
  const shown = runInNewContext(`var window = globalThis;
    ${await read("i18n.en.js")}
    ${await read("i18n.ru.js")}
    Object.values(i18n).map((texts) => texts.calendar_2.grid.todayButton()).join()`);
  expect(shown).toBe("Today,Сегодня");
});
