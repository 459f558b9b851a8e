/*
 * Counts how often parts of the shell are drawn when nothing but the address changes. Each test
 * mounts real components on a sample store, clears the counts after the first drawing, pushes an
 * address through appHistory and counts again. What must not happen is checked only after
 * something that must happen has been seen, or the check could pass merely by coming too early.
 */
import { Provider } from "react-redux";
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { mount } from "../../mail/kit/mount.ts";
import { appHistory } from "../core/router/appHistory.ts";
import { toSearch } from "../core/router/queryParams.ts";
import { SIDEBARS } from "../core/sidebar/sidebars.ts";
import { Localizer } from "../core/texts/Localizer.ts";
import { makeSampleStore } from "../views/grid/showcase/makeSampleStore.ts";
import { AsideDatePicker } from "./aside/AsideDatePicker.tsx";
import { AsideLayers } from "./aside/AsideLayers.tsx";
import { AsideLayersContainer } from "./aside/AsideLayersContainer.tsx";
import { DayButton } from "./aside/DayButton.tsx";
import { MonthOfDays } from "./aside/MonthOfDays.tsx";
import { HeaderIconButton } from "./header/HeaderIconButton.tsx";
import { HeaderTodoButton } from "./header/sidebarButtons.tsx";

// With spy the real components still draw, and their calls are recorded.
vi.mock("./aside/AsideLayers.tsx", { spy: true });
vi.mock("./header/HeaderIconButton.tsx", { spy: true });
vi.mock("./aside/DayButton.tsx", { spy: true });
vi.mock("./aside/MonthOfDays.tsx", { spy: true });

/**
 * The page's own address, put back after each test because the pushes change it and the next test
 * would start from there.
 */
const address = window.location.pathname + window.location.search;

beforeAll(() => Localizer.load("en"));
afterEach(() => history.replaceState(null, "", address));

test("another date draws neither the calendars nor the buttons of the panels anew", async () => {
  mount(
    <Provider store={makeSampleStore([])}>
      <HeaderTodoButton />
      <AsideLayersContainer />
    </Provider>,
  );
  const lists = vi.mocked(AsideLayers);
  const button = vi.mocked(HeaderIconButton);
  // The first argument of a component's call is its props, so this reads what the button was last
  // drawn with.
  const isPressed = () => button.mock.lastCall?.[0].isActive;
  expect([lists.mock.calls.length, isPressed()]).toEqual([2, false]);
  lists.mockClear();
  button.mockClear();
  appHistory.push({ search: toSearch({ show_date: "2027-03-24" }) });
  // Keeps the date of the push before it, so the panel is the only difference between the two.
  appHistory.push({ search: toSearch({ show_date: "2027-03-24", sidebar: SIDEBARS.TODO }) });
  await expect.poll(isPressed).toBe(true);
  // The button's single call must be the one that pressed it, so the change of date alone has not
  // drawn it.
  expect([lists.mock.calls.length, button.mock.calls.length]).toEqual([0, 1]);
});

test("a panel leaves the month of the left column alone", async () => {
  mount(
    <Provider store={makeSampleStore([])}>
      <HeaderTodoButton />
      <AsideDatePicker />
    </Provider>,
  );
  const month = vi.mocked(MonthOfDays);
  // Shows that the spy sits on the component that the picker draws. Without this, the last check
  // would also pass for a month that is never drawn at all.
  expect(month).toHaveBeenCalled();
  month.mockClear();
  appHistory.push({ search: toSearch({ sidebar: SIDEBARS.TODO }) });
  await expect.poll(() => vi.mocked(HeaderIconButton).mock.lastCall?.[0].isActive).toBe(true);
  expect(month).not.toHaveBeenCalled();
});

test("another week of the same month draws only the days of both", async () => {
  const days = vi.mocked(DayButton);
  // The spy is shared by the whole file, and the picker of an earlier test may have drawn days
  // through it.
  days.mockClear();
  // Pushed before mounting, so that the first drawing already stands on this week.
  appHistory.push({ pathname: "/week", search: toSearch({ show_date: "2027-03-17" }) });
  mount(
    <Provider store={makeSampleStore([])}>
      <AsideDatePicker />
    </Provider>,
  );
  // Six weeks of seven days.
  expect(days).toHaveBeenCalledTimes(42);
  days.mockClear();
  appHistory.push({ search: toSearch({ show_date: "2027-03-24" }) });
  // Seven days of the week that was left and seven of the week that was entered; the other 28 keep
  // their drawing.
  await expect.poll(() => days.mock.calls.length).toBe(14);
});
