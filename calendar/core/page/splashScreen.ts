/*
 * Puts into the page's global record the means to fade out the splash screen or to turn it into
 * one of two error messages. Elements that the page lacks are skipped.
 */
import type { SplashScreen } from "../runtime/page.ts";

const FADING = 150;

const find = (className: string) =>
  document.querySelector<HTMLElement>(`.splashScreen${className}`);

function setDisplay(className: string, display: string): void {
  const element = find(className);
  if (element) {
    element.style.display = display;
  }
}

function showError(status: "noData" | "firstRender"): void {
  // Both texts are set on each call, so a later error replaces the text of an earlier one.
  setDisplay("__error-noData", status === "noData" ? "block" : "none");
  setDisplay("__error-firstRender", status === "noData" ? "none" : "block");
  setDisplay("__error", "block");
  const closer = find("__error-closer");
  if (closer) {
    closer.onclick = () => window.Nira?.applicationInterface?.("close");
  }
}

const splashScreen: SplashScreen = {
  remove() {
    const splash = find("");
    if (splash) {
      splash.style.opacity = "0";
      // Until these 150 ms are over the element stays in the document, and isExist still answers
      // true.
      setTimeout(() => splash.remove(), FADING);
    }
  },
  isExist: () => find("") !== null,
  noDataError: () => showError("noData"),
  firstRenderError: () => showError("firstRender"),
  error: () => showError("firstRender"),
};

window.Nira = Object.assign(window.Nira || {}, { splashScreen });
