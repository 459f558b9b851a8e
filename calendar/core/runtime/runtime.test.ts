/*
 * Checks how the session, the environment and the configuration are derived from the page's global
 * record, and which defaults stand in when it is empty. The tests of these load the modules anew
 * for a record of their own; the one for corporate addresses needs no page.
 */
import { afterEach, expect, test, vi } from "vitest";
import { calendar } from "../../../settings.ts";

/**
 * The record is read while the modules load, so the reset and the stub must come before the
 * imports. Members of the view, such as location and navigator, sit beside the record on the fake
 * window.
 */
async function load(nira: object, view: object = {}) {
  vi.resetModules();
  vi.stubGlobal("window", { Nira: nira, ...view });
  const [{ Session }, { Environment }, config] = await Promise.all([
    import("./session.ts"),
    import("./environment.ts"),
    import("./appConfig.ts"),
  ]);
  return { Session, Environment, ...config };
}

afterEach(() => vi.unstubAllGlobals());

test("a page that tells nothing still has an id, a language, a server and every group of settings", async () => {
  const { Session, Environment, AppConfig, isNativeEmail } = await load(
    {},
    { location: { host: "c.test" }, navigator: { onLine: false } },
  );
  // The middle part is the first eight characters of a random number, which may include its point;
  // the end is the time in milliseconds.
  expect(Session.connectionId).toMatch(/^NIRA-[\d.]{8}-\d{13}$/);
  expect(Session).toMatchObject({ isOffline: true, locale: "en", uid: undefined });
  expect(Environment).toMatchObject({ host: "//c.test", apiRoot: "/api", isTouch: false });
  expect(AppConfig.urls.help).toBe(undefined);
  expect(isNativeEmail("a@b")).toBe(false);
});

test.each([
  [{ appType: "macos" }, { isDesktopApp: true, isAndroidApp: false }],
  [{ appType: "android" }, { isDesktopApp: false, isAndroidApp: false }],
  [
    { appType: "android", isMobileApp: true },
    { isAndroidApp: true, isStaticPageInMobileApp: false },
  ],
  [{ isStaticPage: true, isMobileApp: true }, { isStaticPageInMobileApp: true }],
])("%o is a place of its kind", async (environment, expected) => {
  // Only the listed flags are compared; the others may have any value.
  expect((await load({ environment })).Environment).toMatchObject(expected);
});

test("the host's word on the network counts more than the browser's", async () => {
  const { Session } = await load({ session: { isOnline: false } }, { navigator: { onLine: true } });
  expect(Session.isOffline).toBe(true);
});

test("the page's own record takes the boot data, a group at a time", async () => {
  const config = { urls: { help: "/h", all: "/a" }, sk: "1" };
  const { AppConfig, mergeConfig, isNativeEmail } = await load({ config });
  const emails = [{ address: "nora@a.test", native: true }, { address: "n@b.test" }];
  mergeConfig({ urls: { help: "/new" }, user: { emails } });
  // The merge writes into the page's own object, so modules that already hold the configuration
  // see the new values.
  expect(AppConfig).toBe(config);
  expect(AppConfig).toMatchObject({ urls: { help: "/new" }, sk: "1" });
  // The new urls group had no such entry, and groups aren't merged key by key.
  expect(AppConfig.urls.all).toBe(undefined);
  // The match is exact, letter case included, and the third address isn't marked as native.
  expect(["nora@a.test", "Nora@a.test", "n@b.test"].map(isNativeEmail)).toEqual([
    true,
    false,
    false,
  ]);
});

test("the maker's people have an address in one of its domains, and only one", async () => {
  const { isCorpEmail } = await import("./isCorpEmail.ts");
  const [domain] = calendar.corporateMailDomains;
  const addresses = [
    `nora@${domain}`,
    `nora@x@${domain}`,
    `nora@x.${domain}`,
    `@${domain}`,
    domain,
  ];
  // The refused ones have two signs, a subdomain, no name before the sign, and no sign at all.
  expect(addresses.map(isCorpEmail)).toEqual([true, false, false, false, false]);
});
