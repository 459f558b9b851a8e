import { AppConfig } from "../../core/runtime/appConfig.ts";

const LIFETIME = 60_000;

let isOpen = false;

/** Loads the login service's page out of sight: one frame at a time, whoever asks. */
export function renewLoginCookies(): void {
  if (isOpen) {
    return;
  }
  isOpen = true;
  const frame = document.createElement("iframe");
  frame.id = "cookie-renew";
  frame.src = AppConfig.urls.idoraAuthUpdate ?? "";
  document.body.append(frame);
  setTimeout(() => {
    isOpen = false;
    frame.remove();
  }, LIFETIME);
}
