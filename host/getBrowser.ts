import { type Browser, chromium } from "playwright";
import { afterAll } from "vitest";
import { findChromium } from "../build/findChromium.ts";

let browser: Browser | undefined;
afterAll(() => browser?.close());

/** One for all page tests of a file. */
export async function getBrowser(): Promise<Browser> {
  browser ??= await chromium.launch({ executablePath: findChromium() });
  return browser;
}
