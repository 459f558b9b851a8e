/*
 * Checks which services are offered, which addresses they get and how they are split between the
 * bar and its popup, and also the initials that replace a picture. The lists come from
 * `makeServices` with one shared config, of which a case overrides only what it is about.
 */
import { expect, it, vi } from "vitest";
import type { AppConfigValues } from "../../core/runtime/AppConfigValues.ts";
import { getInitials } from "./getInitials.ts";
import { makeServices, placeServices } from "./services.ts";

vi.stubGlobal("window", { location: { href: "https://calendar.test/week" } });

const config: AppConfigValues = {
  date: {},
  user: {},
  services: {},
  domainConfig: { name: "ru" },
  urls: { mail: "https://mail.test/", parlocam: "/meetings", ombrel: "https://plus.test/?a=1" },
};

const list = (values: Partial<AppConfigValues> = {}, hideTuning = false) =>
  makeServices({ ...config, ...values }, { hideTuning, getText: (key) => key.toUpperCase() });

const getIds = (services: readonly { id: string }[]) => services.map(({ id }) => id).join();

it("places the services in the bar and in its popup", () => {
  const { main, collapsible, popup } = placeServices(
    list({ showDocsInKWHeader: true }),
    "calendar",
  );
  // With documents shown, calendar is fifth in the list. It takes the fourth place in the bar, and
  // documents goes to the popup, behind the two that can collapse.
  expect([main, collapsible, popup].map(getIds)).toEqual([
    "mail,kovra,parlocam,calendar",
    "kovra,parlocam",
    "kovra,parlocam,documents,ombrel,notes,contacts,q",
  ]);
});

it("offers what is for sale in one country, and not to whom it must not be offered", () => {
  const isOffered = (services: readonly { id: string }[]) => getIds(services).includes("ombrel");
  const abroad = list({ domainConfig: { name: "com" } });
  expect([list(), list({}, true), abroad].map(isOffered)).toEqual([true, false, false]);
});

it("writes full addresses, and none where the page gives none", () => {
  expect(Object.fromEntries(list().map(({ id, href }) => [id, href]))).toMatchObject({
    parlocam: "https://calendar.test/meetings",
    ombrel: "https://plus.test/?a=1&from=calendar_header",
    contacts: "https://mail.test/#contacts",
    notes: undefined,
  });
  expect(list({ urls: {} }).every(({ href }) => href === undefined)).toBe(true);
});

it.each([
  ["All services", "AS"],
  ["plus", "PL"],
  ["X", "X"],
])("stands for %s with %s", (title, initials) => {
  expect(getInitials(title)).toBe(initials);
});
