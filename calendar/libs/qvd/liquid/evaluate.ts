/*
 * Works out template expressions against the variables. evalExp is the way in and turns errors
 * into log entries; evaluate tries a filter name, a method call, an operator, a range and a single
 * value, in this order. Operands go through evalExp again, so a failing one becomes undefined and
 * the operator around it still runs.
 */
import { own } from "../../../core/own.ts";
import { log } from "../log.ts";
import { liquidFilters } from "./filters.ts";
import { liquidLexemes, type Split, splitExpression } from "./lexemes.ts";

export type Variables = Readonly<Record<string, unknown>>;

/** More than a text can want; a huge range would stop the page. */
const LONGEST_RANGE = 10_000;

/** A problem that templates may have; the text is shown all the same. */
export class SkippedEvalError extends Error {
  override readonly name = "SkippedEvalError";

  constructor(message: string, expression: string) {
    super(`${message}: ${expression}`);
  }
}

/** The value of a path such as "user.phones[0]"; only what the variables themselves hold. */
export function lookUp(path: string, vars: Variables): unknown {
  // Cuts "user.phones[0]" into "user", "phones" and "0". Quoted steps are matched first and whole,
  // so the dot in a["b.c"] does not split the key.
  const steps = path.match(/'[^']*'|"[^"]*"|[^.[\]'"]+/g) ?? [];
  return steps.reduce<unknown>(
    (value, step) =>
      value === null || value === undefined
        ? undefined
        : own<unknown>(Object(value), step.replace(/^['"]|['"]$/g, "")),
    vars,
  );
}

/** Problems are logged, and leave the expression without a value. */
export function evalExp(expression: string, vars: Variables): unknown {
  try {
    return evaluate(expression, vars);
  } catch (error) {
    // Only the level of the log entry differs; both kinds end as undefined.
    if (error instanceof SkippedEvalError) {
      log.warn(`Skip error: ${error}`);
    } else {
      log.error(`Error: ${error}`);
    }
    return undefined;
  }
}

export const evalCondition = (expression: string, vars: Variables): boolean =>
  Boolean(evalExp(expression, vars));

function evaluate(expression: string, vars: Variables): unknown {
  const text = expression.trim();
  // Comes before variables, so a variable named like a filter is out of reach here. The function
  // itself is the value, for applyFilter to call.
  const filter = own(liquidFilters, text);
  if (filter) {
    return filter;
  }
  // callMethod reads the call from the split, not from this value; returning the text keeps
  // readValue from throwing on it.
  if (liquidLexemes.isSupportedMethod(text)) {
    return text;
  }
  const split = splitExpression(expression);
  if (split) {
    // Both sides are worked out before the operator is looked at, so "or" does not spare the right
    // one its log entries.
    return apply(split, evalExp(split.left, vars), evalExp(split.right, vars), expression);
  }
  const [, first, last] = liquidLexemes.rangeLine.exec(text) ?? [];
  return first === undefined || last === undefined
    ? readValue(text, vars)
    : makeRange(Number(readValue(first, vars)), Number(readValue(last, vars)));
}

function readValue(text: string, vars: Variables): unknown {
  if (text === "") {
    return undefined;
  }
  if (liquidLexemes.isLiteral(text)) {
    return liquidLexemes.parseLiteral(text);
  }
  if (liquidLexemes.isVariable(text)) {
    return lookUp(text, vars);
  }
  throw new Error(`cannot eval '${text}' as value`);
}

function makeRange(first: number, last: number): number[] {
  // From 1 to 10000 the difference is 9999 and passes; from 1 to 10001 it throws. A range that
  // runs backwards, or has an end that is no number, comes out empty.
  if (last - first >= LONGEST_RANGE) {
    throw new Error(`the range from ${first} to ${last} is too long`);
  }
  const range: number[] = [];
  for (let value = first; value <= last; value++) {
    range.push(value);
  }
  return range;
}

/** Beside "and" and "or" the number 0 and the empty text count as true. */
const isSet = (value: unknown) => value !== false && value !== null && value !== undefined;

function apply(split: Split, left: unknown, right: unknown, expression: string): unknown {
  switch (split.operator) {
    case "or":
      return isSet(left) || isSet(right);
    case "and":
      return isSet(left) && isSet(right);
    case "filter":
      return applyFilter(left, right, expression);
    case "method":
      return callMethod(left, split.right.trim(), expression);
    default:
      return compare(split.sign, left, right);
  }
}

function compare(sign: string, left: unknown, right: unknown): boolean {
  if (sign === "==" || sign === "!=") {
    // Strict, so 1 and "1" differ. For "!=" unequal sides give false === false, which is true.
    return (left === right) === (sign === "==");
  }
  if (sign === "contains") {
    // In a text the right side is sought as text, so "a1" contains 1; in a list the type must fit,
    // so [1, 2] does not contain "1".
    return typeof left === "string"
      ? left.includes(String(right))
      : Array.isArray(left) && left.includes(right);
  }
  // Two texts compare by characters, so "10" is less than "9"; a number beside a text compares as
  // numbers, so 10 is more than "9". A missing side makes the comparison false.
  const [one, other] = [toComparable(left), toComparable(right)];
  if (one === undefined || other === undefined) {
    return false;
  }
  const isLess = one < other;
  const isMore = one > other;
  return sign.startsWith("<")
    ? isLess || (sign === "<=" && !isMore)
    : isMore || (sign === ">=" && !isLess);
}

const toComparable = (value: unknown) =>
  value === null || value === undefined
    ? undefined
    : typeof value === "number"
      ? value
      : String(value);

function applyFilter(value: unknown, filter: unknown, expression: string): unknown {
  // An unknown name arrives here as undefined, having been looked up as a variable.
  if (typeof filter !== "function") {
    throw new SkippedEvalError("Cannot apply an unsupported filter", expression);
  }
  try {
    return filter(value);
  } catch {
    // Whatever the filter threw becomes the milder kind, which evalExp logs as a warning.
    throw new SkippedEvalError("There are some problems with the filter", expression);
  }
}

/** A piece of a text or of a list. */
function callMethod(value: unknown, call: string, expression: string): unknown {
  const { name = "", args = [] } = liquidLexemes.getParsedMethod(call) ?? {};
  if (typeof value === "string" || Array.isArray(value)) {
    // With 0 and 3 "calendar" gives "cal". Without an end the piece runs to the last character or
    // item, and negative numbers count from there.
    const [start, end] = args.map(Number);
    return value.slice(start, end);
  }
  throw new SkippedEvalError(
    value
      ? "There are some problems with the function"
      : `Cannot apply the function '${name}' on an undefined variable`,
    expression,
  );
}
