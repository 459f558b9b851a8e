import { inDocument, log } from "../log.ts";
import { evalCondition, type Variables } from "./evaluate.ts";
import type { LineMap } from "./LineMap.ts";
import { type Block, findTag, replaceBlock, type Tag } from "./tags.ts";

/** The first is the "if" itself; "else" needs no condition. */
type Branches = [Tag, ...Tag[]];

const isTrue = ({ name, args }: Tag, vars: Variables) =>
  name === "else" || evalCondition(args, vars);

/** Leaves one branch of each condition, or none. Inner blocks close first. */
export function applyConditions(
  input: string,
  vars: Variables,
  path?: string,
  lineMap?: LineMap,
): string {
  let text = input;
  const open: Branches[] = [];
  for (let tag = findTag(text, 0); tag; ) {
    let next = tag.end;
    if (tag.name === "if") {
      open.push([tag]);
    } else if (tag.name === "elsif" || tag.name === "else") {
      open[open.length - 1]?.push(tag);
    } else if (tag.name === "endif") {
      const branches = open.pop();
      if (branches) {
        const block = { start: branches[0].start, end: tag.end };
        const chosen = chooseBranch(branches, tag, vars);
        const content = chosen ? text.slice(chosen.start, chosen.end) : "";
        lineMap?.replaceCondition(text, block, chosen);
        ({ text, end: next } = replaceBlock(text, block, content.trimEnd()));
      }
    }
    tag = findTag(text, next);
  }
  if (open.length > 0) {
    log.error(`Condition block must be closed${inDocument(path)}`);
  }
  return text;
}

/** From the end of the branch's tag to the next one. */
function chooseBranch(branches: Branches, last: Tag, vars: Variables): Block | undefined {
  const chosen = branches.findIndex((branch) => isTrue(branch, vars));
  const tag = branches[chosen];
  return tag && { start: tag.end, end: (branches[chosen + 1] ?? last).start };
}
