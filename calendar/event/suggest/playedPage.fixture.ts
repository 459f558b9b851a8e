import {
  sampleEnvironment,
  sampleSessionConfig,
  sampleSettings,
} from "../../../host/calendar/sampleConfig.ts";

// What the page's first script leaves. Modules read it once: import this one before them.
window.Nira = {
  session: sampleSessionConfig("en"),
  environment: sampleEnvironment(window.location.host),
  preloadedState: { "get-user-settings": sampleSettings },
};
