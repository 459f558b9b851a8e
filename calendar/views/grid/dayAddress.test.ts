/*
 * Checks getDayAddress against a stubbed global location: which query parameters go along to a
 * single day, and how the person in the path is carried over. The stubs are undone after each
 * test.
 */
import { afterEach, expect, it, vi } from "vitest";
import { parse } from "../../core/dates/dates.ts";
import { getDayAddress } from "./dayAddress.ts";

afterEach(() => vi.unstubAllGlobals());

it.each([
  ["private_token=secret", "private_token=secret&show_date=2026-06-10"],
  [
    "layer_ids=5&layer_names=Harbour&tz_id=UTC&show_date=2026-06-08",
    "layer_ids=5&layer_names=Harbour&show_date=2026-06-10&tz_id=UTC",
  ],
  ["sidebar=todo", "show_date=2026-06-10"],
])("the day of a calendar that %s has opened can be opened by itself", (present, search) => {
  vi.stubGlobal("location", new URL(`https://calendar.test/embed/month?${present}`));
  expect(getDayAddress("/embed", parse("2026-06-10"))).toEqual({
    pathname: "/embed/day",
    search: `?${search}`,
  });
});

// The name is encoded as one path segment, so @ becomes %40; "create" in its place counts as no
// person.
it.each([
  ["/month/alice", "/day/alice"],
  ["/week/heron@rooms.example.com", "/day/heron%40rooms.example.com"],
  ["/week/create", "/day"],
])("from %s a day leads to %s", (path, pathname) => {
  vi.stubGlobal("location", new URL(`https://calendar.test${path}`));
  expect(getDayAddress("", parse("2026-06-10")).pathname).toBe(pathname);
});
