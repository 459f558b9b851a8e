import { set } from "es-toolkit/compat";
import Mustache from "mustache";

export type TemplateValues = Record<string, unknown>;

/** Fills a mail page's template. A name with dots reaches into records, so such values are nested. */
export function fillTemplate(template: string, values: TemplateValues): string {
  const view: TemplateValues = {};
  for (const [name, value] of Object.entries(values)) {
    set(view, name, name.startsWith("localization-") ? toScriptText(value) : value);
  }
  return Mustache.render(template, view);
}

/** The template puts these texts between the quotes of script strings. */
const toScriptText = (text: unknown) => JSON.stringify(text).slice(1, -1).replace(/</g, "\\u003c");
