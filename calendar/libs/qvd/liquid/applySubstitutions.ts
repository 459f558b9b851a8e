/*
 * Replaces each match by the text of its value, and leaves it as written when the expression gives
 * undefined.
 */
import { inDocument, log } from "../log.ts";
import { evalExp, lookUp, type Variables } from "./evaluate.ts";
import { liquidLexemes } from "./lexemes.ts";

/** Fills in values. What has none stays as it is written. */
export const applySubstitutions = (
  text: string,
  vars: Variables,
  path?: string,
  keepNotVar = false,
): string =>
  text.replace(liquidLexemes.vars, (whole: string, notVar: string | undefined, inside: string) => {
    if (notVar) {
      return keepNotVar ? whole : whole.slice(notVar.length);
    }
    const expression = inside.trim();
    if (expression.startsWith(".")) {
      return whole;
    }
    // A plain path skips evalExp, where the name of a filter would win over a variable.
    const value = liquidLexemes.isVariable(expression)
      ? lookUp(expression, vars)
      : evalExp(expression, vars);
    if (value === undefined) {
      log.warn(`Variable ${expression} not found${inDocument(path)}`);
      return whole;
    }
    // Null counts as a value and becomes "null".
    return String(value);
  });
