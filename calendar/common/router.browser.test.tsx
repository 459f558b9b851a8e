/*
 * Mounts a Switch with one Redirect and three Routes on a sample store and drives it through
 * appHistory. A pushed address goes from the listener into the store as a locationChange, and the
 * pathname held there picks the screen. The tests then compare the paragraphs found in the page.
 */
import { act } from "preact/test-utils";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { appHistory } from "../core/router/appHistory.ts";
import type { Match } from "../core/router/matchPath.ts";
import { locationChange } from "../core/router/routerReducer.ts";
import { drawInStore } from "./drawInStore.fixture.tsx";
import { getShowDateQuery, Redirect, Route, Switch } from "./router.tsx";

const start = appHistory.location;
const drawGrid = vi.fn(({ url }: Match) => <p>{url}</p>);
let stop = () => {};
beforeEach(() => {
  const { store } = drawInStore(
    <Switch>
      <Redirect from="/person/:login" exact to="/week/:login" />
      <Route path="/(day|week)" render={drawGrid} />
      <Route path="/event" exact>
        <p>event</p>
      </Route>
      <Route>
        <p>not found</p>
      </Route>
    </Switch>,
  );
  // Without this listener a push would change the address but not the store, and Switch would keep
  // its old child.
  stop = appHistory.listen((location) => store.dispatch(locationChange(location)));
});
afterEach(() => {
  // The listener goes first, so that putting the address back no longer reaches this test's store.
  stop();
  appHistory.replace(start);
});
const getScreens = () => [...document.querySelectorAll("p")].map((screen) => screen.textContent);

test.each([
  ["/week/nora", ["/week"]],
  ["/weekly", ["not found"]],
  ["/event", ["event"]],
  ["/event/1", ["not found"]],
])("%s shows %j alone", (path, screens) => {
  act(() => appHistory.push(path));
  expect(getScreens()).toEqual(screens);
});

test("a redirect keeps all of the address but its path", () => {
  act(() =>
    appHistory.push({
      pathname: "/person/n%C3%B3ra",
      search: "?show_date=&a=1",
      hash: "#b",
      state: "c",
    }),
  );
  // The login must be encoded just once: a second time would turn %C3 into %25C3.
  const { pathname, search, hash, state } = appHistory.location;
  expect([pathname, search, hash, state]).toEqual([
    "/week/n%C3%B3ra",
    "?show_date=&a=1",
    "#b",
    "c",
  ]);
  expect(getScreens()).toEqual(["/week"]);
  expect(getShowDateQuery()).toEqual({ show_date: "" });
});

test("another query at the same path draws no screen anew", () => {
  act(() => appHistory.push("/week"));
  // Forgets the draw of the first push, so only the second is judged.
  drawGrid.mockClear();
  act(() => appHistory.push("/week?sidebar=todo"));
  expect(drawGrid).not.toHaveBeenCalled();
  act(() => appHistory.push("/day"));
  expect(drawGrid).toHaveBeenCalledOnce();
});
