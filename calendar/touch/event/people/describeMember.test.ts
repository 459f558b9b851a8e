/*
 * Checks both exports of describeMember.ts against tables of people, comparing the English words
 * they return. The texts and the user's own address are set up once, before the tables run. The
 * names are read twice, with isCorp off and on, through an environment object that the mock and
 * the tests share.
 */
import { beforeAll, expect, it, vi } from "vitest";
import type { EventMember } from "../../../core/events/EventData.ts";
import { mergeConfig } from "../../../core/runtime/appConfig.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { describeMember, getMemberName } from "./describeMember.ts";

/**
 * vi.mock is lifted above the imports, so an object its factory uses must be hoisted too. The real
 * values are copied onto it and may overwrite isCorp, which is why a test sets it before each
 * call.
 */
const environment = vi.hoisted(() => ({ isCorp: false }));
vi.mock(import("../../../core/runtime/environment.ts"), async (load) => ({
  Environment: Object.assign(environment, (await load()).Environment),
}));

beforeAll(async () => {
  await Localizer.load("en");
  mergeConfig({ user: { emails: [{ address: "me@x.org", native: true }] } });
});

it.each([
  [{ email: "ann@x.org", name: "Ann Lee" }, "Ann Lee", "Ann Lee, @ann"],
  [{ email: "ann@x.org" }, "ann@x.org", "ann@x.org"],
  [{ email: "me@x.org", name: "Nora" }, "Me", "Me"],
])("names %j, at home and at work", (person, home, work) => {
  environment.isCorp = false;
  expect(getMemberName(person)).toBe(home);
  environment.isCorp = true;
  expect(getMemberName(person)).toBe(work);
});

it.each<[Partial<EventMember>, boolean, string | undefined]>([
  [{ decision: "maybe", availability: "busy" }, false, "Might attend"],
  [{ decision: "undecided", availability: "busy" }, false, "No response"],
  [{ decision: "yes", email: "me@x.org" }, false, "Going"],
  [{ decision: "yes", availability: "busy" }, true, "Busy"],
  [{ decision: "yes" }, true, undefined],
  [{ availability: "available" }, false, "Free"],
  [{ availability: "unknown" }, false, undefined],
])("tells of %j, as organizer: %s, that he is: %s", (person, isOrganizer, text) => {
  // The row is spread last, so its own email replaces Ann's.
  expect(describeMember({ email: "ann@x.org", ...person }, isOrganizer)?.text).toBe(text);
});
