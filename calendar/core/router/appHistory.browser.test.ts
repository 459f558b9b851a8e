/*
 * Runs appHistory against the browser's real history and collects in `told` what a listener hears.
 * Back and go finish later, by "popstate", so the tests wait for them before they compare.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { appHistory, type Location } from "./appHistory.ts";
import { queryParams } from "./queryParams.ts";

let told: Location[];
const cleanUps: (() => void)[] = [];
const getPaths = () => told.map(({ pathname, search }) => pathname + search);
const start = location.href;

beforeEach(() => {
  told = [];
  // Pushed before the listener is added, so "/start" is not told.
  appHistory.push("/start");
  cleanUps.push(appHistory.listen((next) => told.push(next)));
});

afterEach(() => {
  // Taking the entries out while running them keeps a clean-up from running again after the next
  // test.
  for (const cleanUp of cleanUps.splice(0)) {
    cleanUp();
  }
  history.replaceState(null, "", start);
});

const goBack = () => {
  // appHistory added its own "popstate" listener on import, so it has told the address by the time
  // this one resolves.
  const isBack = new Promise((resolve) =>
    window.addEventListener("popstate", resolve, { once: true }),
  );
  appHistory.goBack();
  return isBack;
};

it("tells each address, also the same one pushed again", async () => {
  appHistory.push("/week?show_date=2026-04-05");
  appHistory.push("/week?show_date=2026-04-05");
  appHistory.replace({ search: "?show_date=2026-04-06" });
  // The address is already shown, so this replace is not told, unlike the second push.
  appHistory.replace({ search: "?show_date=2026-04-06" });
  await goBack();
  expect(getPaths()).toEqual([
    "/week?show_date=2026-04-05",
    "/week?show_date=2026-04-05",
    "/week?show_date=2026-04-06",
    "/week?show_date=2026-04-05",
  ]);
});

it("tells that the schedule moved by itself once, but brings the state back", async () => {
  appHistory.replace({ pathname: "/schedule", schedule: true, state: "kept" });
  appHistory.push("/event/1");
  await goBack();
  expect(told).toMatchObject([{ schedule: true, state: "kept" }, {}, { state: "kept" }]);
  // Only `state` is written to the history entry; `schedule` reaches the listeners and is gone
  // afterwards.
  expect(told[2]?.schedule).toBeUndefined();
});

it("writes the query without a word, and the entry keeps its state", () => {
  appHistory.push({ pathname: "/event", search: "?a=1", hash: "#part", state: "kept" });
  queryParams.update("uid", "5");
  queryParams.drop("a");
  expect(appHistory.location).toEqual({
    pathname: "/event",
    search: "?uid=5",
    hash: "#part",
    state: "kept",
  });
  // Only the push was told, not the two changes of the query.
  expect(told).toHaveLength(1);
});

it("holds back what a blocker wants to ask about, Back too", async () => {
  appHistory.push("/week");
  appHistory.push("/event");
  const blocker = vi.fn(({ pathname }: Location) => pathname !== "/event");
  const unblock = appHistory.block(blocker);
  // The listener reads the variable on each call, so it fills the new array.
  told = [];

  appHistory.push("/day");
  appHistory.push("/event?sidebar=settings");
  expect(getPaths()).toEqual(["/event?sidebar=settings"]);

  // Leads to "/week", which the blocker holds. The browser has moved by then, so appHistory goes
  // two steps forward again and swallows the "popstate" of that return.
  appHistory.go(-2);
  await vi.waitFor(() =>
    expect(blocker).toHaveBeenLastCalledWith(expect.objectContaining({ pathname: "/week" })),
  );
  await vi.waitFor(() => expect(appHistory.location.search).toBe("?sidebar=settings"));
  expect(told).toHaveLength(1);

  unblock();
  await goBack();
  expect(getPaths()).toEqual(["/event?sidebar=settings", "/event"]);
});
