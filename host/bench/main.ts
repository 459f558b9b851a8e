/*
 * Builds the pages, then prints tables of file sizes, of what the first calendar grid loads and of
 * processor times in Chromium. The steps run one after another, because they read the built folder
 * and timings side by side would disturb each other. For mail, each row's work runs on the built
 * page and on a bare one, and the aim limits the ratio of both. If scrolling, grids or calendar
 * fail, the error's text is printed instead of the table and the rest goes on.
 */
import { readdir, readFile } from "node:fs/promises";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { chromium } from "playwright";
import { buildPages } from "../../build/buildPages.ts";
import { bundle } from "../../build/bundle.ts";
import { findChromium } from "../../build/findChromium.ts";
import { root } from "../../build/root.ts";
import { measureCalendar } from "./calendar.ts";
import { measureFirstGrid } from "./firstGrid.ts";
import { measureGrids } from "./grids.ts";
import { measure, median } from "./measure.ts";
import { rows } from "./rows.ts";
import { measureScrolling } from "./scrolling.ts";

const RUNS = 7;
const dist = join(root, "dist");

await buildPages(dist);
await printSizes();
console.table(await measureFirstGrid(join(dist, "calendar")));

const { script } = await bundle("host/bench/bare.ts");
const bareValues = {
  "css-path": [],
  libraries: [`data:text/javascript;base64,${Buffer.from(script).toString("base64")}`],
};
const browser = await chromium.launch({ executablePath: findChromium() });
const times = [];
for (const { name, values = {}, run, aim } of rows) {
  const page: number[] = [];
  const bare: number[] = [];
  try {
    // Both pages take turns, so a machine that is busy for a while burdens both and moves the
    // ratio less.
    for (let turn = 0; turn < RUNS; turn++) {
      page.push(await measure(browser, dist, values, run));
      bare.push(await measure(browser, dist, { ...values, ...bareValues }, run));
    }
  } catch (error) {
    console.error(`${name}: ${error}`);
  }
  // Medians of 260 and 200 ms give 1.3. After a failure the turns done so far count; with none,
  // the median is NaN and the row is printed all the same.
  const ratio = median(page) / median(bare);
  times.push({
    "processor time, 4 times slower": name,
    "page, ms": Math.round(median(page)),
    "bare page, ms": Math.round(median(bare)),
    ratio: Number(ratio.toFixed(2)),
    aim: aim ? `≤ ${aim}` : "",
  });
}
console.table(times);
console.table(await measureScrolling(browser, dist).catch(String));
console.table(await measureGrids(browser).catch(String));
console.table(await measureCalendar(browser, dist).catch(String));
await browser.close();

async function printSizes(): Promise<void> {
  const toKilobytes = (bytes: Buffer) => Number((bytes.length / 1000).toFixed(1));
  const files = await readdir(dist, { recursive: true });
  const sizes = files
    // The calendar has some 200: what counts there is how many of them a screen needs.
    .filter((file) => /\.(js|css)$/.test(file) && !file.startsWith("calendar"))
    .sort()
    .map(async (file) => {
      // Read without an encoding, this is a Buffer, so its length counts bytes and not characters.
      const text = await readFile(join(dist, file));
      return { file, KB: toKilobytes(text), "gzip, KB": toKilobytes(gzipSync(text)) };
    });
  console.table(await Promise.all(sizes));
}
