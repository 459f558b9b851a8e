/*
 * Wraps the page-translation service's script in two promise functions. The constructor is looked
 * up on `window` under the configured namespace, and the script is loaded only when it is not
 * there yet. `translateNode` then runs one translator over one element, and `translateText` reuses
 * it for a plain string. A script that fails to define the namespace rejects the promise, while an
 * "error" event from a running translation resolves it to null, so callers have to handle both.
 */
import { pluginSettings } from "../../../../../settings.ts";
import { createElement } from "../../../dom.ts";
import { loadScript } from "./loadScript.ts";

const { script, integrity, host, namespace } = pluginSettings.pageTranslator;

/** One element's translator, as the page-translation service's script makes it. */
export interface Translator {
  translate(fromLang: string, toLang: string): void;
  /** One of the two comes, once, and not before `translate` has returned. */
  on(event: "complete" | "error", handler: () => void): void;
  halt(): void;
}

export interface TranslatorConfig {
  url: string;
  srv: string;
  element: Element;
}

/** What the script defines. */
export interface TranslatorNamespace {
  PageTranslator: new (config: TranslatorConfig) => Translator;
}

function isLoaded(value: unknown): value is TranslatorNamespace {
  return typeof value === "object" && value !== null && "PageTranslator" in value;
}

async function getPageTranslator(): Promise<TranslatorNamespace["PageTranslator"]> {
  if (!isLoaded(Reflect.get(window, namespace))) {
    await loadScript(script, integrity);
  }
  // Read again, because the first lookup came before the script had run.
  const loaded: unknown = Reflect.get(window, namespace);
  if (!isLoaded(loaded)) {
    throw new Error(`${script} brings no ${namespace}`);
  }
  return loaded.PageTranslator;
}

/** Translates the element's text in place; gives nothing when the service fails. */
export async function translateNode(
  element: Element,
  fromLang: string,
  toLang: string,
): Promise<Element | null> {
  const PageTranslator = await getPageTranslator();
  const url = `${host}/api/v1/tr.json/translate`;
  const translator = new PageTranslator({ url, srv: "zqmail", element });
  translator.translate(fromLang, toLang);
  return new Promise((resolve) => {
    // Builds the handler for either outcome: halt the translator first, then settle with null or
    // with the very element that was passed in.
    const end = (result: Element | null) => () => {
      translator.halt();
      resolve(result);
    };
    translator.on("error", end(null));
    translator.on("complete", end(element));
  });
}

export async function translateText(
  text: string,
  fromLang: string,
  toLang: string,
): Promise<string | null> {
  // The text goes into a fresh div that is not attached to the page, and the result is read back
  // from it.
  const translated = await translateNode(createElement("div", {}, [text]), fromLang, toLang);
  return translated?.textContent ?? null;
}
