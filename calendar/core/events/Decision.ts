/** A person's answer to an invitation. */
export const Decision = {
  YES: "yes",
  NO: "no",
  MAYBE: "maybe",
  UNDECIDED: "undecided",
} as const;
export type Decision = (typeof Decision)[keyof typeof Decision];
