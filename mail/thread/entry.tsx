import "../shared/pageScripts.ts";
import "./pageGlobals.ts";
import { createRef } from "react";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { Thread } from "./Thread.tsx";

const { darkTheme, smartDarken, device, ...flags } = ThreadSettings;
const mounted = createRef<Thread>();
const app = document.getElementById("app");

if (app) {
  const thread = (
    <Thread
      ref={mounted}
      darkTheme={darkTheme}
      smartDarken={smartDarken}
      device={device}
      isZqbbleSelectionDisabled={flags.isZqbbleSelectionDisabled}
      hasPhishingMessage={flags.hasPhishingMessage}
      isVoiceOverRunning={flags.isVoiceOverRunning}
      showKovraButton={AttachesSettings.showKovraButton}
      showDownloadButton={AttachesSettings.showDownloadButton}
    />
  );
  flushSync(() => createRoot(app).render(thread));
  // "DOMReady" has left by now: the native application's first command comes after it.
  globalThis.thread = mounted.current ?? undefined;
}
