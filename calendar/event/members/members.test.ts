/*
 * Checks the plain functions behind the input without drawing anything: which people are offered,
 * how names leave a text, how a query is built and who counts as found.
 */
import { expect, it } from "vitest";
import { arrangeSuggestions } from "./arrangeSuggestions.ts";
import { pickMembers, removeNames, toQuery } from "./typedNames.ts";

/**
 * Each letter stands for a person, so "bdf" is three people and results can be compared as text.
 */
const toPeople = (emails: string) => emails.split("").map((name) => ({ email: `${name}@x.org` }));
const toText = (people: readonly { email: string }[]) =>
  people.map(({ email }) => email[0]).join("");

it.each([true, false])(
  "offers five people at most, and keeps two who take part already: %s",
  (keeps) => {
    const offer = (people: string, included: string) =>
      toText(arrangeSuggestions(toPeople(people), toPeople(included), keeps));
    // Of b, d and f the first two are kept and lead; a, c, e and g follow, fewer than the five
    // allowed.
    expect(offer("abcdefg", "bdf")).toBe(keeps ? "bdaceg" : "aceg");
    expect(offer("abcdefg", "")).toBe("abcde");
    expect(offer("ab", "ab")).toBe(keeps ? "ab" : "");
  },
);

it.each([
  ["bob, cat", ["bob"], "cat"],
  ["bobby; bob cat", ["bob"], "bobby; cat"],
  // Typed on while the answer was on its way.
  ["bobcat", ["bob"], "cat"],
  ["a.b, axb", ["a.b"], "axb"],
  ["cat", ["bob"], "cat"],
])("takes out of %s the names %j", (text, names, rest) => {
  expect(removeNames(text, names)).toBe(rest);
});

it("sends an empty entry for each further separator", () => {
  // A comma and a space are two separators, hence one empty entry between the names; the outer
  // spaces add none.
  expect(toQuery(" ann, bob; cat ")).toBe("ann,,bob,,cat");
});

it("invites nobody twice, and tells which names nobody bears", () => {
  const ann = { email: "ann@x.org", login: "ann" };
  const bob = { email: "bob@x.org", login: "Bob" };
  const pick = (names: string[], found: { email: string }[], included = "") =>
    pickMembers(names, found, (email) => email === included);
  expect(pick(["ann", "ann@x.org"], [ann, ann])).toEqual({ added: [ann], unknown: [] });
  const cap = { email: "Ann@x.org" };
  // Addresses that differ just in case are one person, and the first one found stays.
  expect(pick(["ann@x.org", "Ann@x.org"], [ann, cap])).toEqual({ added: [ann], unknown: [] });
  expect(pick(["bob", "cat"], [bob])).toEqual({ added: [bob], unknown: ["cat"] });
  expect(pick(["cat"], [{ email: "cat" }])).toEqual({ added: [], unknown: ["cat"] });
  // Neither added nor unknown: from this the input concludes that he takes part already.
  expect(pick(["ann"], [ann], ann.email)).toEqual({ added: [], unknown: [] });
  // Found by another address than his own.
  expect(pick(["robert@x.org"], [bob])).toEqual({ added: [bob], unknown: [] });
});
