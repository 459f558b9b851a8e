/** The reader has asked the system for less movement. */
export const prefersStillness = () => matchMedia("(prefers-reduced-motion: reduce)").matches;
