/*
 * Walks through the tags from left to right and replaces each outermost loop by its body, expanded
 * once for each item. Loops inside are only counted, since `expand` meets them in the body. The
 * walk goes on behind the produced text.
 */
import { inDocument, log } from "../log.ts";
import { evalExp, type Variables } from "./evaluate.ts";
import type { LineMap } from "./LineMap.ts";
import { liquidLexemes } from "./lexemes.ts";
import { findTag, replaceBlock, type Tag } from "./tags.ts";

const LOOP = new RegExp(String.raw`([a-zA-Z\d_]+)\s+in\s+(${liquidLexemes.variable.source})`);

interface Loop {
  tag: Tag;
  item: string;
  collection: string;
}

/**
 * A tag that does not fit the pattern opens no loop, and its "endfor" then passes without effect.
 */
function openLoop(tag: Tag): Loop | undefined {
  const [, item, collection] = LOOP.exec(tag.args) ?? [];
  return item === undefined || collection === undefined ? undefined : { tag, item, collection };
}

/** Repeats the bodies of loops. `expand` runs the whole preprocessor over one body. */
export function applyCycles(
  input: string,
  vars: Variables,
  expand: (body: string, vars: Variables) => string,
  path?: string,
  lineMap?: LineMap,
): string {
  let text = input;
  let loop: Loop | undefined;
  /** Of loops inside the open one, which come with its body. */
  let depth = 0;
  for (let tag = findTag(text, 0); tag; ) {
    let next = tag.end;
    if (tag.name === "for" && loop) {
      depth += 1;
    } else if (tag.name === "for") {
      loop = openLoop(tag);
    } else if (tag.name === "endfor" && depth > 0) {
      depth -= 1;
    } else if (tag.name === "endfor" && loop) {
      const { item, collection } = loop;
      const block = { start: loop.tag.start, end: tag.end };
      const body = { start: loop.tag.end, end: tag.start };
      const source = text.slice(body.start, body.end);
      // The item hides a variable of the same name, for its own pass only. Trailing space goes
      // from each pass: a body " a " that expands to itself gives " a a" for two items.
      const produced = readItems(collection, vars)
        .map((value) => expand(source, { ...vars, [item]: value }).trimEnd())
        .join("");
      // Has to come before the replacement, as the positions refer to the old text.
      lineMap?.replaceLoop(text, { ...block, body }, produced);
      ({ text, end: next } = replaceBlock(text, block, produced));
      loop = undefined;
    }
    tag = findTag(text, next);
  }
  if (loop) {
    log.error(`For block must be closed${inDocument(path)}`);
  }
  return text;
}

function readItems(collection: string, vars: Variables): readonly unknown[] {
  const items = evalExp(collection, vars);
  if (!Array.isArray(items)) {
    // The loop then gives nothing, and its block vanishes from the text.
    log.error(`${collection} is undefined or not iterable`);
    return [];
  }
  return items;
}
