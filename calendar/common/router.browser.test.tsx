import { act } from "preact/test-utils";
import { afterEach, beforeEach, expect, test } from "vitest";
import { appHistory } from "../core/router/appHistory.ts";
import { locationChange } from "../core/router/routerReducer.ts";
import { drawInStore } from "./drawInStore.fixture.tsx";
import { getShowDateQuery, Redirect, Route, Switch } from "./router.tsx";

const start = appHistory.location;
let stop = () => {};
beforeEach(() => {
  const { store } = drawInStore(
    <Switch>
      <Redirect from="/person/:login" exact to="/week/:login" />
      <Route path="/(day|week)" render={({ url }) => <p>{url}</p>} />
      <Route path="/event" exact>
        <p>event</p>
      </Route>
      <Route>
        <p>not found</p>
      </Route>
    </Switch>,
  );
  stop = appHistory.listen((location) => store.dispatch(locationChange(location)));
});
afterEach(() => {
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
