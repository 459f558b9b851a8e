/** What web views of 2017 lack, by its owner. They lack `globalThis`, too, but tests run on it. */
const newer = {
  window:
    "ResizeObserver IntersectionObserver PointerEvent AbortController queueMicrotask WeakRef MediaRecorder",
  Object: "fromEntries hasOwn groupBy",
  Promise: "allSettled any withResolvers",
  Intl: "PluralRules RelativeTimeFormat ListFormat Segmenter",
  "Array.prototype": "flat flatMap at findLast findLastIndex toSorted toReversed toSpliced with",
  "String.prototype": "at matchAll replaceAll trimStart trimEnd",
  "Promise.prototype": "finally",
  "Element.prototype": "replaceChildren toggleAttribute checkVisibility",
};

/** A script that makes a current browser as poor. */
export const ageBrowser = Object.entries(newer)
  .flatMap(([owner, names]) => names.split(" ").map((name) => `delete ${owner}["${name}"];`))
  .join("");

/** How such a browser reads a built script or style: what it can't parse is an error, or dropped. */
export const ageFile = (name: string, text: string) =>
  name.endsWith(".css")
    ? text.replace(/\b(env|min|max|clamp)\(/g, "newer-$1(")
    : text.replaceAll("import.meta", "@");
