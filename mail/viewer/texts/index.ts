import type { JsI18n } from "./keys.ts";

export const jsI18n: JsI18n = () => {
  throw new Error("the dictionaries are not here yet");
};
