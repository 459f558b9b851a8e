/*
 * Checks in a browser how icons are sized, what a broken screen leaves behind and how a lazy
 * screen recovers. The texts are loaded before the tests because the error message is matched by
 * its words.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { mount } from "../../../mail/kit/mount.ts";
import { page } from "../runtime/page.ts";
import { Localizer } from "../texts/Localizer.ts";
import { getIconSize } from "./SvgIcon.tsx";
import { WithErrorBoundary } from "./WithErrorBoundary.tsx";
import { WithLazy } from "./WithLazy.tsx";

beforeAll(() => Localizer.load("en"));

// The missing side follows from the ratio of 16 to 12: a width of 8 gives 8 * 12 / 16 = 6, and a
// height of "12" gives a width of 16. A width of 0 or a height of "auto" counts as not given.
test.each([
  [{}, "100%", "100%"],
  [{ width: 8 }, 8, 6],
  [{ height: "12" }, 16, 12],
  [{ width: 10, height: 10 }, 10, 10],
  [{ width: 0, height: "auto" }, "100%", "100%"],
])("an icon of 16 to 12 with %j", (given, width, height) => {
  expect(getIconSize("0 0 16 12", given)).toEqual({ width, height });
});

test("a screen that breaks says so, takes the splash away and tells the host", () => {
  const told: string[] = [];
  const tell = (text: string) => () => void told.push(text);
  page.splashScreen = {
    isExist: () => true,
    remove: tell("splash removed"),
    noDataError: tell("no data"),
    firstRenderError: tell("first render"),
  };
  const tellHost = vi.fn();
  page.applicationInterface = tellHost;
  const Broken = (): null => {
    throw new Error("broken");
  };
  const Guarded = WithErrorBoundary()(Broken);
  const Silent = WithErrorBoundary({ fallback: null })(Broken);
  const { container } = mount(<Guarded />);
  expect(container.textContent).toMatch("Something went wrong");
  expect(told).toEqual(["splash removed"]);
  expect(tellHost).toHaveBeenCalledExactlyOnceWith("fatalError");
  // Mounted only after the host was checked, because this screen breaks too and would tell the
  // host a second time.
  expect(mount(<Silent />).container.innerHTML).toBe("");
});

test("a screen whose code didn't come is loaded again when it is opened again", async () => {
  // Only the first call rejects, so two calls in all mean one failure and one new try.
  const load = vi
    .fn(async () => ({ default: () => <p>Here</p> }))
    .mockRejectedValueOnce(new Error("offline"));
  const Screen = WithErrorBoundary()(WithLazy(load)());
  const first = mount(<Screen />);
  await expect.poll(() => first.container.textContent).toMatch("Something went wrong");
  const second = mount(<Screen />);
  await expect.poll(() => second.container.textContent).toBe("Here");
  expect(load).toHaveBeenCalledTimes(2);
});
