/** The first script: whatever the host has written into the page becomes its global record. */
function read(id: string): object {
  try {
    return JSON.parse(document.getElementById(id)?.textContent ?? "") ?? {};
  } catch {
    return {};
  }
}

window.Nira = Object.assign(window.Nira || {}, {
  session: read("session-config"),
  environment: read("environment-config"),
  date: read("date-config"),
  config: read("dynamic-config"),
  preloadedState: read("preloaded-state"),
});
