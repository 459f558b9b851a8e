/*
 * Checks when a server reply sends the page to the login, what address it goes to, and how often
 * the login is renewed. The interceptors are called directly with hand-made lists; `location` is a
 * stub whose `replace` only records, so no test really leaves the page. The client passed along
 * serves to classify results and sends nothing itself.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Api } from "./Api.ts";
import { fakeServer } from "./fakeServer.fixture.ts";
import { authInterceptors, composeResponseInterceptors } from "./interceptors.ts";
import { type InterceptorModel, ModelsApi } from "./ModelsApi.ts";

const replace = vi.fn();
const modelsApi = new ModelsApi(new Api("/models"), { modelsQueryParameter: "_m" });
/**
 * The tested result comes second, so a check that looked only at the first would fail.
 */
const answered = (result: InterceptorModel["result"]): InterceptorModel[] => [
  { params: { name: "fine" }, result: { data: 1 } },
  { params: { name: "a" }, result },
];

beforeEach(() => {
  vi.stubGlobal("location", {
    origin: "https://mail.example.com",
    pathname: "/u/",
    search: "?q=a b&x",
    replace,
  });
});
afterEach(() => {
  vi.unstubAllGlobals();
  // The mock is shared by all tests here, and removing the global stub does not reset its calls.
  replace.mockClear();
});

// Codes are compared without conversion: 2001 inside a record matches, "2001" does not, and a bare
// number is neither a text nor a record.
test.each([
  ["a listed text", { error: "AUTH_NO_AUTH" }, true],
  ["a record with a listed code", { error: { code: 2001 } }, true],
  ["a code of another type", { error: { code: "2001" } }, false],
  ["a number in place of a text", { error: 2001 }, false],
  ["a record without a code", { error: {} }, false],
  ["null", { error: null }, false],
  ["data", { data: "AUTH_NO_AUTH" }, false],
  ["no result", undefined, false],
])("an error that is %s", async (_, result, leaves) => {
  const { response } = authInterceptors({
    errors: ["AUTH_NO_AUTH", 2001],
    authUrl: "https://login.example.com/auth?retpath=old&from=mail",
  });
  const models = answered(result);
  expect(await response(models, modelsApi, {})).toBe(models);
  expect(replace).toHaveBeenCalledTimes(leaves ? 1 : 0);
});

test("the login page learns the way back, encoded twice", async () => {
  const { response } = authInterceptors({ errors: ["x"], authUrl: "https://login.example.com/" });
  await response(answered({ error: "x" }), modelsApi, {});
  const retpath = new URL(replace.mock.calls[0]?.[0]).searchParams.get("retpath") ?? "";
  expect(retpath).toMatch(/^https%3A%2F%2F/);
  // The query passes through `URLSearchParams`, which turns `a b` into `a+b` and gives the bare
  // `x` an equals sign.
  expect(decodeURIComponent(retpath)).toBe("https://mail.example.com/u/?q=a+b&x=");
});

test("interceptors all see the client's list, one after the other; the last result counts", async () => {
  const models = answered({ data: 1 });
  const seen: unknown[] = [];
  const give = (result: InterceptorModel[]) => async (given: InterceptorModel[]) => {
    seen.push(given);
    return result;
  };
  const last = answered({ data: 2 });
  // The first one returns an empty list, yet the second still receives the original.
  const composed = composeResponseInterceptors(give([]), give(last));
  expect(await composed(models, modelsApi, {})).toBe(last);
  expect(seen).toEqual([models, models]);
  expect(await authInterceptors({}).response(models, modelsApi, {})).toBe(models);
});

test("the login is renewed at most once an hour, and nobody waits for it", async () => {
  vi.useFakeTimers();
  const requests = fakeServer(() => Promise.reject(new TypeError("offline")));
  const renewUrl = "https://login.example.com/renew";
  const models = answered({ data: 1 });
  // Each call builds new interceptors, so the hourly limit holds only because the times are kept
  // for the whole module.
  const reply = () => authInterceptors({ renewUrl }).response(models, modelsApi, {});
  expect(await reply()).toBe(models);
  await reply();
  expect(requests).toHaveLength(1);
  expect(requests[0]?.options.credentials).toBe("include");
  // Fake timers move `Date.now()` too; exactly one hour is already enough for the next renewal.
  vi.advanceTimersByTime(60 * 60 * 1000);
  await reply();
  expect(requests).toHaveLength(2);
  vi.useRealTimers();
});
