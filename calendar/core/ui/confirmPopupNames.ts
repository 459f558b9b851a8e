/** Values of the query parameter "modal". */
export const confirmPopupNames = {
  CONFIRM_SHARING: "confirmSharing",
  CONFIRM_FEEDING: "confirmFeeding",
  CONFIRM_TIMEZONE: "confirmTimezone",
} as const;
