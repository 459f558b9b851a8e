/*
 * Mounts the thread in the page's app element, with settings read once from the globals, and then
 * offers the mounted component as a global for commands from outside. Without that element nothing
 * is drawn.
 */
import "../shared/secondPresses.ts";
import "../shared/pageScripts.ts";
import "./pageGlobals.ts";
import "../kit/Theme/look.css";
import { createRef } from "react";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { Thread } from "./Thread.tsx";

const app = document.getElementById("app");

if (app) {
  const mounted = createRef<Thread>();
  const thread = (
    <Thread
      ref={mounted}
      darkTheme={ThreadSettings.darkTheme}
      smartDarken={ThreadSettings.smartDarken}
      device={ThreadSettings.device}
      isZqbbleSelectionDisabled={ThreadSettings.isZqbbleSelectionDisabled}
      hasPhishingMessage={ThreadSettings.hasPhishingMessage}
      isVoiceOverRunning={ThreadSettings.isVoiceOverRunning}
      showKovraButton={AttachesSettings.showKovraButton}
      showDownloadButton={AttachesSettings.showDownloadButton}
    />
  );
  // A plain render returns before React has mounted anything, and the ref read next would still be
  // null.
  flushSync(() => createRoot(app).render(thread));
  // "DOMReady" has left by now: the native application's first command comes after it.
  globalThis.thread = mounted.current ?? undefined;
}
