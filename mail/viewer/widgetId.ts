import { nextNumber } from "./nextNumber.ts";

/** Differs between page loads: a forwarded mail may carry the ids of an earlier one. */
const widgetIdPrefix = Math.floor(Math.random() * 1_000_000).toString(36);

export const getNewWidgetId = (): string => `${widgetIdPrefix}${nextNumber()}`;
