/*
 * Checks single expressions first, then whole texts, then the line map, with one small set of
 * variables for nearly all of them. The log counts as part of the result: the tables of working
 * inputs expect it to stay empty, and those of bad inputs expect a message there and a normal
 * return. It is one store shared by the whole module, so it has to be emptied before each test.
 */
import { beforeEach, expect, it } from "vitest";
import { log } from "../log.ts";
import { evalCondition, evalExp } from "./evaluate.ts";
import { liquid } from "./liquid.ts";
import { liquidWithSourceMap } from "./sourceMap.ts";

beforeEach(() => log.clear());

/**
 * Outside of loops, names absent here such as x and missing are unknown variables, while zero and
 * none are known but hold 0 and null.
 */
const vars = {
  name: "word",
  n: 5,
  zero: 0,
  none: null,
  list: ["a", "b"],
  users: [{ phones: ["12", "34"] }],
};

// The loosest operator splits first, so "true or x and false" parts at "or" and keeps "x and
// false" as its right side. A filter's bar needs a blank beside it; without one, "name|capitalize"
// reads as a single variable name that happens to hold a bar, hence undefined and no message.
it.each<[expression: string, value: unknown]>([
  ["1 == 1", true],
  ["1 == '1'", false],
  ["'a' != 'b'", true],
  ["none > 1", false],
  ["none <= 1", false],
  ["n >= 5", true],
  ["zero or false", true],
  ["true or x and false", true],
  ["name | capitalize", "Word"],
  ["name|capitalize", undefined],
  ["name.slice(1, 3)", "or"],
  ["list | length", 2],
  ["users[0].phones[1]", "34"],
  ["(1..3)", [1, 2, 3]],
  ["(3..1)", []],
  ["'a or b'", "a or b"],
  ["TRUE", true],
  ["constructor", undefined],
  ["name.constructor", undefined],
])("evaluates %s", (expression, value) => {
  expect(evalExp(expression, vars)).toEqual(value);
  expect(log.isEmpty()).toBe(true);
});

it.each([
  ["name | foo", "warn", "Cannot apply an unsupported filter: name | foo"],
  ["n.slice(1)", "warn", "There are some problems with the function"],
  ["zero.slice(1)", "warn", "Cannot apply the function 'slice' on an undefined variable"],
  ["x | length", "warn", "There are some problems with the filter"],
  ["x y", "error", "cannot eval 'x y' as value"],
  ["(1..1000000000)", "error", "too long"],
] as const)("logs the problem of %s and goes on", (expression, level, message) => {
  expect(evalExp(expression, vars)).toBe(undefined);
  expect(log.get()[level].join()).toContain(message);
});

it("takes 0 alone for false", () => {
  expect(evalCondition("0", vars)).toBe(false);
});

// Fenced code keeps its tags but has its variables filled in. Inside a loop, the number that
// stands for the code is repeated with the body, and each copy is then swapped for the same saved
// text.
it.each<[input: string, output: string]>([
  ["{% if true %}\nA\n{% endif %}\nB", "A\nB"],
  ["T\n{% if false %}\nA\n{% endif %}\nB", "T\nB"],
  ["T\n  {% if true %}\n  A\n  {% endif %}\nB", "T\n  A\nB"],
  ["x {% if true %} yes {% endif %} z", "x yes z"],
  ["{% if a %}A{% elsif true %}B{% else %}C{% endif %}", "B"],
  ["{% if true %}{% if false %}A{% else %}B{% endif %}C{% endif %}", "BC"],
  ["{% for item in list %}\n- {{ item }}\n{% endfor %}", "- a\n- b"],
  ["{% for x in list %}{{ x }}, {% endfor %}", "a,b,"],
  ["{% for x in list %}{% for y in list %}{{x}}{{y}} {% endfor %}{% endfor %}", "aaabbabb"],
  ["not_var{{ name }} {{ name }}", "{{ name }} word"],
  ["{{ .name }} {{ list }} {{ none }}", "{{ .name }} a,b null"],
  ["```\n{% if false %}{{ name }}{% endif %}\n```", "```\n{% if false %}word{% endif %}\n```"],
  ["{% for x in list %}```{{ name }}```{% endfor %}", "```word``````word```"],
  ["{% note info %}", "{% note info %}"],
  ["a{% endif %}{% else %}{% endfor %}", "a{% endif %}{% else %}{% endfor %}"],
])("turns %j into %j", (input, output) => {
  expect(liquid(input, vars)).toBe(output);
  expect(log.isEmpty()).toBe(true);
});

// Variables are filled in after loops and conditions, so a tag that comes out of a value is no
// longer read as one. Saved code goes back through a replacer function, whose result is taken
// literally; as a plain replacement string, "$&" would expand.
it("keeps values that look like patterns or tags as they are", () => {
  const tricky = { price: "$& $1", tag: "{% if true %}" };
  expect(liquid("{{ price }} ```{{ price }}``` {{ tag }}", tricky)).toBe(
    "$& $1 ```$& $1``` {% if true %}",
  );
});

it.each([
  ["{% for x in list %}a", "For block must be closed in doc"],
  ["{% if true %}a", "Condition block must be closed in doc"],
  ["{{ missing }}", "Variable missing not found in doc"],
])("leaves %s and tells why", (input, message) => {
  expect(liquid(input, vars, "doc")).toBe(input);
  expect([...log.get().error, ...log.get().warn].join()).toContain(message);
});

it("follows lines through loops and conditions", () => {
  const input = "1\n{% if true %}\n3\n{% endif %}\n5\n{% for x in list %}\n7\n{% endfor %}\n9";
  const { output, sourceMap } = liquidWithSourceMap(input, vars);
  expect(output).toBe("1\n3\n5\n7\n7\n9");
  expect(sourceMap).toMatchObject({ 1: 1, 2: 3, 3: 5, 6: 9 });
});
