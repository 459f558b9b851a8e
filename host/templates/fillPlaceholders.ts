import type { TemplateValues } from "./fillTemplate.ts";

/**
 * Puts each value in the place of its name, all in one go. Records become JSON that can't end the
 * script in which it stands.
 */
export function fillPlaceholders(template: string, values: TemplateValues): string {
  return template.replace(/\{\{(\w+)\}\}/g, (whole, name) => {
    const value = values[name];
    if (value === undefined) {
      return whole;
    }
    return typeof value === "string" ? value : JSON.stringify(value).replace(/</g, "\\u003c");
  });
}
