import type { TemplateValues } from "../templates/fillTemplate.ts";
import { sampleSession } from "./sampleSession.ts";

/** Puts each value in the place of its name, in one go, as the native application does. */
export function fillCurtain(template: string, values: TemplateValues): string {
  const all: TemplateValues = {
    SESSION_CONFIG: sampleSession(String(values.LOCALE), {
      isDark: Boolean(values["dark-theme"]),
      hasServices: Boolean(values.services),
      hasStories: Boolean(values.stories),
      hasMemories: Boolean(values.memories),
    }),
    ENVIRONMENT_CONFIG: { appType: values.iOS ? "ios" : "android" },
    ...values,
  };
  return template.replace(/\{\{(\w+)\}\}/g, (whole, name) => {
    const value = all[name];
    if (value === undefined) {
      return whole;
    }
    return typeof value === "string" ? value : JSON.stringify(value).replace(/</g, "\\u003c");
  });
}
