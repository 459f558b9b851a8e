import { isKeyCode, type KeyName, Keys } from "../../../../mail/kit/core/keys.ts";

export type { KeyName } from "../../../../mail/kit/core/keys.ts";

/** Codes by the names of their keys. */
export const keycodes = {
  ...Keys,
  list: (): string[] => Object.keys(Keys),
  /** Whether the code is that of one of the keys, given one by one or as a list. */
  is: (code: number, ...keys: (KeyName | readonly KeyName[])[]): boolean =>
    keys.some((key) => isKeyCode(code, typeof key === "object" ? key : [key])),
};
