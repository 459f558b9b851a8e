/*
 * Collects the dictionaries, picks one when the module is first evaluated and serves every lookup
 * from it. The page global must therefore be set before the first import. The match is exact, so
 * "EN" or "en-GB" falls back to Russian.
 */
import { az } from "./az.ts";
import { be } from "./be.tsx";
import { createKeyset, type Language } from "./createKeyset.ts";
import { en } from "./en.tsx";
import { hy } from "./hy.ts";
import { ka } from "./ka.ts";
import type { JsI18n } from "./keys.ts";
import { kk } from "./kk.tsx";
import { ro } from "./ro.ts";
import { ru } from "./ru.tsx";
import { tr } from "./tr.tsx";
import { tt } from "./tt.ts";
import { uk } from "./uk.tsx";
import { uz } from "./uz.tsx";

export const locales = { ru, en, tr, az, be, hy, ka, kk, ro, tt, uk, uz } satisfies Record<
  string,
  Language
>;

type Locale = keyof typeof locales;

export const localeSlugs = Object.keys(locales) as Locale[];

/** Decided once, from the page global of the same name. */
export const locale: Locale = localeSlugs.find((slug) => slug === globalThis.locale) ?? "ru";

const keyset = createKeyset(locales[locale]);
// Only the dictionary's own keys have a value.
Object.setPrototypeOf(keyset, null);

/**
 * Text keys give a string, the others a function that the caller still has to call with its
 * parameters.
 */
export const jsI18n: JsI18n = (key) => keyset[key];
