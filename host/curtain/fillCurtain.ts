/*
 * Fills a curtain template's placeholders, deriving the sample session and the environment from
 * the same values that the template receives.
 */
import { fillPlaceholders } from "../templates/fillPlaceholders.ts";
import type { TemplateValues } from "../templates/fillTemplate.ts";
import { sampleSession } from "./sampleSession.ts";

/** The template's values, with the sample session unless another one is given. */
export function fillCurtain(template: string, values: TemplateValues): string {
  // The given values are spread last, so a SESSION_CONFIG or ENVIRONMENT_CONFIG among them
  // replaces the sample one.
  return fillPlaceholders(template, {
    SESSION_CONFIG: sampleSession(String(values.LOCALE), {
      isDark: Boolean(values["dark-theme"]),
      hasServices: Boolean(values.services),
      hasStories: Boolean(values.stories),
      hasMemories: Boolean(values.memories),
    }),
    ENVIRONMENT_CONFIG: { appType: values.iOS ? "ios" : "android" },
    ...values,
  });
}
