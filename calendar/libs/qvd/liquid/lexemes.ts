const QUOTED = `'[^']*'|"[^"]*"`;
/** A lone quote belongs to no such text. */
const BALANCED = `(?:${QUOTED}|[^'"])*`;
const NUMBER = String.raw`-?\d+\.?\d*|\.?\d+`;
const NAME = String.raw`[a-zA-Z\d_|-]+\??`;
const MEMBER = String.raw`\[(?:${QUOTED}|[a-zA-Z\d_.-]+)\]`;
const VARIABLE = String.raw`${NAME}(?:\.${NAME}|${MEMBER})*`;
const BOUND = `${VARIABLE}|${NUMBER}`;

const whole = (pattern: string, flags?: string) => new RegExp(`^(?:${pattern})$`, flags);

const number = whole(NUMBER);
const boolean = whole("true|false", "i");
const quoted = whole(QUOTED);
const variable = whole(VARIABLE);
const method = /^(slice)\(([^)]*)\)$/;

/** What the template language is made of. */
export const liquidLexemes = {
  /** Every substitution of a text; "not_var" in front shows it as it is written. */
  vars: /(not_var)?\{\{([a-zA-Z\d_ .\-|(),]+)\}\}/g,
  quoteBalanced: whole(BALANCED),
  /** A tag's name and its arguments. */
  tagLine: /^\s*([a-zA-Z\d_|-]+\??)\s*([\s\S]*)$/,
  rangeLine: new RegExp(String.raw`^\((${BOUND})\.\.(${BOUND})\)$`),
  /** The loosest first. Each splits at its last place outside of quotes. */
  operators: {
    or: String.raw`\sor\s`,
    and: String.raw`\sand\s`,
    comparison: String.raw`==|!=|<=|>=|<|>|\scontains\s`,
    filter: String.raw`\s\|\s|\s\||\|\s`,
    method: String.raw`\.(?=\s*slice\([^)]*\)\s*$)`,
  },
  variable: new RegExp(VARIABLE),

  isLiteral: (text: string) => number.test(text) || boolean.test(text) || quoted.test(text),
  isVariable: (text: string) => variable.test(text),
  parseLiteral(text: string): string | number | boolean {
    if (number.test(text)) {
      return Number(text);
    }
    if (boolean.test(text)) {
      return text.toLowerCase() === "true";
    }
    if (quoted.test(text)) {
      return text.slice(1, -1);
    }
    throw new Error(`cannot parse '${text}' as literal`);
  },
  isSupportedMethod: (text: string) => method.test(text),
  getParsedMethod(text: string): { name: string; args: string[] } | null {
    const [, name, args = ""] = method.exec(text) ?? [];
    return name === undefined ? null : { name, args: args.split(/[\s,]+/) };
  },
};

export type Operator = keyof typeof liquidLexemes.operators;

const splitters = Object.entries(liquidLexemes.operators).map(
  ([name, pattern]) => [name, new RegExp(`^(${BALANCED})(${pattern})(${BALANCED})$`)] as const,
);

export interface Split {
  operator: string;
  sign: string;
  left: string;
  right: string;
}

/** Parts an expression at its loosest operator. */
export function splitExpression(text: string): Split | undefined {
  for (const [operator, pattern] of splitters) {
    const [, left, sign = "", right] = pattern.exec(text) ?? [];
    if (left !== undefined && right !== undefined) {
      return { operator, sign: sign.trim(), left, right };
    }
  }
  return undefined;
}
