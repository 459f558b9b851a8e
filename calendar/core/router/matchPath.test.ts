/*
 * Checks how patterns match the beginning of a path, and that a written query reads the same. A
 * match must end at a slash or at the path's end, which is why "/weekly" fails; one trailing slash
 * still counts as exact, and a "%" that can't be decoded stays as it is.
 */
import { expect, it } from "vitest";
import { matchPath } from "./matchPath.ts";
import { parseQuery, toSearch } from "./queryParams.ts";

it.each([
  ["/week/create", "/(day|week)", { url: "/week", isExact: false, params: {} }],
  ["/weekly", "/(day|week)", null],
  ["/event/12/x", "/event/:id", { url: "/event/12", isExact: false, params: { id: "12" } }],
  ["/event/", "/event", { url: "/event", isExact: true, params: {} }],
  ["/event", "/event/:id", null],
  [
    "/week/an%20na",
    "/week/:login",
    { url: "/week/an%20na", isExact: true, params: { login: "an na" } },
  ],
  ["/week/100%", "/week/:login", { url: "/week/100%", isExact: true, params: { login: "100%" } }],
  ["/week", "/", { url: "/", isExact: false, params: {} }],
])("matches %s with %s", (pathname, pattern, match) => {
  expect(matchPath(pathname, pattern)).toEqual(match);
});

it("takes the whole path when it must be exact", () => {
  expect(matchPath("/event/12", "/event", { exact: true })).toBeNull();
  // The pattern "/" shrinks to an empty beginning that fits here, but "week" is left over.
  expect(matchPath("/week", "/", { exact: true })).toBeNull();
  expect(matchPath("/", "/", { exact: true })).toMatchObject({ url: "/" });
});

it("writes a query so that it reads the same", () => {
  const search = toSearch({ b: ["1", "2"], a: "x & y", none: undefined, zero: 0, c: "" });
  // Keys come out sorted; undefined is left out, while 0 and the empty text are kept.
  expect(search).toBe("?a=x+%26+y&b=1&b=2&c=&zero=0");
  expect(parseQuery(search)).toEqual({ a: "x & y", b: ["1", "2"], c: "", zero: "0" });
  expect(toSearch({})).toBe("");
});
