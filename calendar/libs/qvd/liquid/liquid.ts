import { applyConditions } from "./applyConditions.ts";
import { applyCycles } from "./applyCycles.ts";
import { applySubstitutions } from "./applySubstitutions.ts";
import type { Variables } from "./evaluate.ts";
import type { LineMap } from "./LineMap.ts";

export interface LiquidSettings {
  cycles?: boolean;
  conditions?: boolean;
  substitutions?: boolean;
  /** Without it loops and conditions leave fenced code alone. */
  conditionsInCode?: boolean;
  /** Keeps the marker in front of a substitution that is shown as written. */
  keepNotVar?: boolean;
}

const FENCE = "```";
const CODE = /```((?:(?!```)[\s\S])+)```/g;

/** Expands loops, leaves one branch of each condition and fills in variables. */
export function liquid(
  input: string,
  vars: Variables = {},
  path?: string,
  settings: LiquidSettings = {},
  lineMap?: LineMap,
): string {
  const { cycles = true, conditions = true, substitutions = true } = settings;
  const substitute = (text: string) =>
    substitutions ? applySubstitutions(text, vars, path, settings.keepNotVar) : text;

  const saved: string[] = [];
  let text = input;
  if (!settings.conditionsInCode) {
    // A number stands for the code, with as many lines.
    text = text.replace(CODE, (_, code: string) => {
      saved.push(substitute(code));
      return FENCE + saved.length + code.replace(/[^\n]/g, "") + FENCE;
    });
  }
  if (cycles) {
    // A body is a text of its own, run with the settings that hold without any.
    const expand = (body: string, itemVars: Variables) => liquid(body, itemVars, path);
    text = applyCycles(text, vars, expand, path, lineMap);
  }
  if (conditions) {
    text = applyConditions(text, vars, path, lineMap);
  }
  text = substitute(text);
  return saved.length === 0
    ? text
    : text.replace(CODE, (whole, content: string) => {
        const code = /^\d+\s*$/.test(content) ? saved[Number(content) - 1] : undefined;
        return code === undefined ? whole : FENCE + code + FENCE;
      });
}
