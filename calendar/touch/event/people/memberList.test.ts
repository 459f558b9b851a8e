/*
 * Tests the list helpers with people written as single letters: "ab" becomes two members, and the
 * results are turned back into letters, so that order, losses and duplicates show in a short
 * string. The helpers are called directly, with no form or page around them.
 */
import { expect, it } from "vitest";
import type { EventMember } from "../../../core/events/EventData.ts";
import { completeMember, hasOtherPeople, offerPeople, refreshMembers } from "./memberList.ts";

const toPeople = (emails: string): EventMember[] =>
  emails.split("").map((name) => ({ email: `${name}@x.org` }));
/**
 * Reads the first letter of each address, so it only tells apart people whose addresses begin
 * differently.
 */
const toText = (people: readonly { email: string }[]) =>
  people.map(({ email }) => email[0]).join("");

// The columns are the edited list, the form's list before and now, and the result. In the last row
// c and d are new to "ab", but d is already in "abd", so only c is appended: "abdc".
it.each([
  ["the rest of a long list comes in", "ab", "ab", "abcd", "abcd"],
  ["whom the user has added stays", "abz", "ab", "ab", "abz"],
  ["whom the user has removed stays away", "a", "ab", "abc", "ac"],
  ["whom the user has added himself comes in once", "abd", "ab", "abcd", "abdc"],
])("%s", (_, edited, before, now, shown) => {
  const members = refreshMembers(toPeople(edited), toPeople(before), toPeople(now));
  expect(toText(members)).toBe(shown);
});

it("shows what has been found out about people meanwhile", () => {
  const [ann, bob] = toPeople("ab") as [EventMember, EventMember];
  const busy: EventMember = { ...ann, availability: "busy" };
  expect(refreshMembers([bob, ann], [ann], [busy])).toEqual([bob, busy]);
});

it("puts the user's record in place of a typed address, and nobody twice", () => {
  const ann = { email: "a@x.org", name: "Ann" };
  expect(completeMember(toPeople("ab"), "a@x.org", ann)).toEqual([ann, ...toPeople("b")]);
  // The typed address was another one of hers.
  expect(toText(completeMember(toPeople("azb"), "z@x.org", ann))).toBe("ab");
});

it("sees a change only in who takes part", () => {
  expect(hasOtherPeople(toPeople("ab"), toPeople("ba"))).toBe(false);
  expect(hasOtherPeople(toPeople("ab"), toPeople("ac"))).toBe(true);
  expect(hasOtherPeople(toPeople("ab"), toPeople("a"))).toBe(true);
});

it("offers first who can be added, and beside an organizer nobody from elsewhere", () => {
  const [organizer = null] = toPeople("o");
  const lists = { members: toPeople("a"), others: toPeople("b") };
  // With an organizer, o and b drop out; c and d are free and a is already a member, which gives
  // "cda". Without one nobody drops out, and a and b move behind c, o and d.
  expect(toText(offerPeople(toPeople("abcod"), { ...lists, organizer }))).toBe("cda");
  expect(toText(offerPeople(toPeople("abcod"), { ...lists, organizer: null }))).toBe("codab");
});
