import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";
import { chromium } from "playwright";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];

/** The browser of the setting CHROMIUM, else the first one on PATH, else Playwright's own. */
export function findChromium(): string | undefined {
  const { CHROMIUM, PATH = "" } = process.env;
  const candidates = PATH.split(delimiter).flatMap((folder) =>
    NAMES.map((name) => join(folder, name)),
  );
  return [...(CHROMIUM ? [CHROMIUM] : []), ...candidates, getInstalled()].find((file) => {
    try {
      accessSync(file, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });
}

/** Where `npx playwright install chromium` puts it. */
function getInstalled(): string {
  try {
    return chromium.executablePath();
  } catch {
    // It has none for this system.
    return "";
  }
}
