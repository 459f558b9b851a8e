import type { Rum } from "./types.ts";

export function defineRum(): Rum {
  window.Zq = window.Zq || {};
  if (window.Zq.Rum) {
    throw new Error("Rum: interface is already defined");
  }
  window.Zq.Rum = {};
  return window.Zq.Rum;
}

export function getRum(): Rum {
  const rum = window.Zq?.Rum;
  if (!rum) {
    throw new Error("Rum: interface is not defined");
  }
  return rum;
}

/** The empty text when the setting is missing or empty, null when it is null. */
export function readSetting(settings: object, name: string): unknown {
  const value: unknown = Reflect.get(settings, name);
  return value === null ? null : value || "";
}
