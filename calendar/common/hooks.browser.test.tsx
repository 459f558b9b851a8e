/*
 * Checks two hooks by drawing small screens into a test store: one registers steps for the host's
 * back button, the other loads data by dispatched questions. The screens hand the hooks' results
 * out to the test, which then calls them directly.
 */
import { act } from "preact/test-utils";
import { expect, test, vi } from "vitest";
import { appActions } from "../core/app/actions.ts";
import { question } from "../core/store/actions.ts";
import { drawInStore } from "./drawInStore.fixture.tsx";
import { useDataLoading } from "./useDataLoading.ts";
import { type BackButtonProps, useBackButton } from "./withBackButton.tsx";

test("the host's back button has a step until it is over, or its screen is gone", () => {
  const steps = new Set<() => void>();
  let props: BackButtonProps | undefined;
  const Screen = () => {
    props = useBackButton();
    return null;
  };
  const { actions, draw } = drawInStore(<Screen />);
  // Replays the recorded actions from the start: a registration adds its handler, any other action
  // with a handler removes it. A step is therefore over only when the very same function is handed
  // back.
  const countSteps = () => {
    steps.clear();
    for (const action of actions) {
      if (isRegistration(action)) {
        steps[action.type === appActions.registerBackButtonHandler.type ? "add" : "delete"](
          action.handler,
        );
      }
    }
    return steps.size;
  };
  const goBack = vi.fn();
  const make = (unsubscriber?: () => void) =>
    props?.registerNavigationActions({ goDeeper: () => {}, goBack, unsubscriber });

  // Without an unsubscriber, going back ends the step.
  const once = make();
  once?.goDeeper();
  expect(countSteps()).toBe(1);
  once?.goBack();
  expect(countSteps()).toBe(0);

  // With one, the step outlasts going back, until the unsubscriber is called.
  const lasting = make(() => {});
  lasting?.goDeeper();
  lasting?.goBack();
  expect(countSteps()).toBe(1);
  lasting?.unsubscriber?.();
  expect(countSteps()).toBe(0);

  // This step is still open when its screen goes away. It is removed without going back, so the
  // count stays at two.
  make()?.goDeeper();
  draw(null);
  expect(countSteps()).toBe(0);
  expect(goBack).toHaveBeenCalledTimes(2);
});

type Registration = ReturnType<typeof appActions.registerBackButtonHandler>;
const isRegistration = (action: object): action is Registration => "handler" in action;

test("late answers to earlier questions change nothing", async () => {
  const ask = vi.fn(question<number, string>());
  const shown: unknown[] = [];
  let getData = (_: number) => {};
  const Screen = () => {
    const loaded = useDataLoading((...args: Parameters<typeof ask>) => ({
      type: "ask",
      ...ask(...args),
    }));
    ({ getData } = loaded);
    shown.push([loaded.isLoading, loaded.data]);
    return null;
  };
  drawInStore(<Screen />);
  act(() => getData(1));
  act(() => getData(2));
  const [first, second] = ask.mock.calls;
  // A question carries its payload, then the callbacks for success and failure. The second is
  // answered first, and the first one's answer then comes too late.
  await act(async () => second?.[1]("second"));
  await act(async () => first?.[1]("first"));
  act(() => getData(3));
  await act(async () => ask.mock.calls[2]?.[2]?.("failed"));
  // The failure ends the loading but leaves the data that was there.
  expect(shown.at(-1)).toEqual([false, "second"]);
});
