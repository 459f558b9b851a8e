import { rmSync } from "node:fs";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import { findChromium } from "./build/findChromium.ts";
import { frameworkAlias } from "./build/frameworkAlias.ts";
import { styleNames } from "./build/styleNames.ts";

const executablePath = findChromium();
const browserTests = ["**/*.browser.test.{ts,tsx}"];
const setupFiles = "./build/testFont.ts";
/** A busy machine can make a gesture late; a fault fails again. */
const retry = 2;
/** Time for a busy machine: nothing waits for it but a test that hangs. */
const testTimeout = 20_000;

/**
 * Each run bundles the packages that its tests use: one that it finds late, or that another run
 * replaces, reloads the page under a test.
 */
const cacheDir = `node_modules/.vite/run-${process.pid}`;
process.once("exit", () => rmSync(cacheDir, { recursive: true, force: true }));

/** Made anew for each project: the runner writes the project's name into it. */
const inChromium = () => ({
  enabled: true,
  headless: true,
  screenshotFailures: false,
  // One page at a time: animations and timed touches need all the frames of the browser.
  fileParallelism: false,
  provider: playwright({
    launchOptions: executablePath === undefined ? {} : { executablePath },
    contextOptions: { hasTouch: true },
  }),
  instances: [{ browser: "chromium" as const }],
});

export default defineConfig({
  resolve: { alias: frameworkAlias },
  css: styleNames,
  cacheDir,
  test: {
    testTimeout,
    // The browsers need the other half: touches are timed, and late ones are different gestures.
    maxWorkers: "50%",
    reporters: ["default", "./build/countReporter.ts"],
    projects: [
      {
        extends: true,
        test: {
          name: "rules",
          include: ["**/*.test.{ts,tsx}"],
          exclude: ["**/*.{browser,page}.test.*", "node_modules", "dist"],
        },
      },
      {
        extends: true,
        test: {
          name: "browser",
          include: browserTests,
          exclude: ["node_modules", "dist"],
          setupFiles,
          browser: inChromium(),
          retry,
        },
      },
      // The kit once more, on the large framework: it has no alias here. It comes last, so as
      // not to take frames from the other pages.
      {
        cacheDir,
        test: {
          name: "react",
          dir: "mail/kit",
          include: browserTests,
          setupFiles,
          browser: inChromium(),
          retry,
          testTimeout,
          sequence: { groupOrder: 1 },
        },
      },
      {
        extends: true,
        test: {
          name: "pages",
          include: ["**/*.page.test.ts"],
          exclude: ["node_modules", "dist"],
          globalSetup: "./build/globalSetup.ts",
          retry,
          testTimeout: 60_000,
          expect: { poll: { timeout: 5_000 } },
          hookTimeout: 120_000,
        },
      },
    ],
  },
});
