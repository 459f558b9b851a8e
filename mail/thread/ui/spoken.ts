/** The label that test automation finds an element by, or what a running screen reader says of it. */
export function label(
  isVoiceOverRunning: boolean,
  automation: string | undefined,
  spoken?: string,
) {
  return { "aria-label": isVoiceOverRunning ? spoken : automation };
}

/** Read in one go by the screen readers that know this role. */
export function asText(text?: string) {
  return { role: "text", "aria-label": text };
}
