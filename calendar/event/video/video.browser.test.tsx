/*
 * Draws the video field in a real form in the browser, feeds it Zoom plans through the store and
 * reads the chosen service back from the form's values.
 */
import { beforeAll, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { calendar } from "../../../settings.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { mergeConfig } from "../../core/runtime/appConfig.ts";
import { drawForm } from "../suggest/drawForm.fixture.tsx";
import { EventVideoField } from "./EventVideoField.tsx";

beforeAll(() => mergeConfig({ domainConfig: { enableParlocam: true } }));

const getOptions = () => [...document.querySelectorAll<HTMLElement>("label.radio-button__radio")];

test("a meeting has one service, and only one that its organizer has", async () => {
  const { store, form, getValues } = await drawForm((field) => <EventVideoField {...field} />);
  const getChosen = () => {
    const { addParlocamLink, addZoomLink } = getValues() ?? {};
    return [addParlocamLink, addZoomLink];
  };
  const setPlan = (type: number) =>
    store.dispatch(eventFormActions.setZoomCreatorPlanType({ form })({ type }));
  // Until a plan is known there is only the spinner.
  expect(getOptions()).toEqual([]);

  // Any plan other than the unlicensed one will do, and it gives three options: none, Parlocam and
  // Zoom.
  setPlan(calendar.unlicensedZoomPlan + 1);
  await expect.poll(() => getOptions().length).toBe(3);
  // Going from the last option to the first, each click must also clear the field that the one
  // before it set.
  for (const [place, chosen] of [
    [2, [false, true]],
    [1, [true, false]],
    [0, [false, false]],
  ] as const) {
    await userEvent.click(getOptions()[place] ?? document.body);
    expect(getChosen()).toEqual(chosen);
  }
  setPlan(calendar.unlicensedZoomPlan);
  await expect
    .poll(() => getOptions().map(({ textContent }) => textContent))
    .toEqual(["No", "Parlocam"]);
});
