import { fileURLToPath } from "node:url";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import { findChromium } from "../../build/findChromium.ts";

/** The kit's browser tests once more, on the large framework: `npx vitest run --config mail/kit/vitest.react.config.ts` */
export default defineConfig({
  root: fileURLToPath(new URL("../..", import.meta.url)),
  test: {
    include: ["mail/kit/**/*.browser.test.tsx"],
    browser: {
      enabled: true,
      headless: true,
      screenshotFailures: false,
      provider: playwright({
        launchOptions: { executablePath: findChromium() },
        contextOptions: { hasTouch: true },
      }),
      instances: [{ browser: "chromium" }],
    },
  },
});
