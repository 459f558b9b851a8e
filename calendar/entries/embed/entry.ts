/*
 * Starts the embeddable page: it begins to catch errors, loads the texts and then draws Embed into
 * the root element. Drawing waits for the texts because the components read them synchronously. If
 * either step fails, the splash screen shows its error.
 */
import "../olderWebViews.ts";
import "../../../mail/shared/secondPresses.ts";
import "../../../mail/kit/Theme/look.css";
import "../../core/page/page.css";
import { createElement } from "react";
import { createRoot } from "react-dom/client";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { catchPageErrors } from "../../core/monitoring/log/catchPageErrors.ts";
import { ErrorLogger } from "../../core/monitoring/log/ErrorLogger.ts";
import { rum } from "../../core/monitoring/rum.ts";
import { page } from "../../core/runtime/page.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { startDates } from "../startDates.ts";
import { createEmbedStore } from "./createEmbedStore.ts";
import { Embed } from "./Embed.tsx";

catchPageErrors();

Localizer.load().then(draw, (error) => {
  page.splashScreen?.error?.();
  // For the log of what nobody caught.
  throw error;
});

function draw(): void {
  // Catches only what fails before React takes over; errors while Embed renders go to its error
  // boundary.
  try {
    startDates();
    AnalyticsCounter.init();
    const root = document.getElementById("root");
    if (root) {
      createRoot(root).render(createElement(Embed, { store: createEmbedStore() }));
    }
  } catch (error) {
    // Anything can be thrown, even null, and Object makes it readable. A thrown "oops" has no
    // message, so the string itself is logged.
    const { message = error, stack } = Object(error);
    ErrorLogger.error("bootstrap", { name: "firstdraw", message, stack });
    rum.logError({ type: "bootstrap", page: "embed", level: rum.ERROR_LEVEL.FATAL }, error);
    page.splashScreen?.error?.();
  }
}
