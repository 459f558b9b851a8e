import { execFileSync } from "node:child_process";
import { findChromium } from "./findChromium.ts";

/** Tests and the benchmark run in a real browser: where there is none, Debian's package is installed. */
if (!findChromium()) {
  try {
    if (process.getuid?.() !== 0) {
      throw new Error("only root installs packages");
    }
    console.log("Installing Chromium.");
    aptGet("update", "-qq");
    aptGet("install", "-y", "-qq", "--no-install-recommends", "chromium");
  } catch {
    console.error(
      "This needs Chromium: install it (Debian: apt install chromium; without root: npx playwright install chromium) or name its program in the setting CHROMIUM.",
    );
    process.exit(1);
  }
}

function aptGet(...words: string[]): void {
  const env = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
  execFileSync("apt-get", words, { env, stdio: ["ignore", "ignore", "inherit"] });
}
