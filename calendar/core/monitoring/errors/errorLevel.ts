/**
 * Level texts that a page can put into its reports.
 */
export const ERROR_LEVEL = {
  INFO: "info",
  DEBUG: "debug",
  WARN: "warn",
  ERROR: "error",
  FATAL: "fatal",
} as const;
