import { set } from "es-toolkit/compat";
import Mustache from "mustache";

export type TemplateValues = Record<string, unknown>;

/** Fills a mail page's template. A name with dots reaches into records, so such values are nested. */
export function fillTemplate(template: string, values: TemplateValues): string {
  const view: TemplateValues = {};
  for (const [name, value] of Object.entries(values)) {
    set(view, name, value);
  }
  return Mustache.render(template, view);
}

/** For a value that the template puts between the quotes of a script string. */
export function toScriptText(text: string): string {
  return JSON.stringify(text).slice(1, -1).replace(/</g, "\\u003c");
}
