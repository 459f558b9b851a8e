/*
 * Draws the location field in a real form and types into it as a user would, then compares the
 * input, the link and the stored values.
 */
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { drawForm } from "../suggest/drawForm.fixture.tsx";
import { EventLocationField } from "./EventLocationField.tsx";

async function openLocation(values: Partial<EventFormValues> = {}) {
  const drawn = await drawForm((field) => <EventLocationField {...field} />, values);
  const { container, getValues } = drawn;
  return {
    ...drawn,
    // These are functions because the field is redrawn while typing; each call looks at the page
    // anew.
    getInput: () => container.querySelector("input"),
    getPlace: () => [getValues()?.location, getValues()?.eventData?.location?.uri],
    // Looked for in the whole document, so it doesn't matter where the list is attached.
    getOffers: () => Array.from(document.querySelectorAll(".qa-Suggest-Item")),
    getLink: () => container.querySelector("a"),
  };
}

test("a chosen place has a link to the map until something else is written", async () => {
  const { container, getInput, getOffers, getPlace, getLink, getSent } = await openLocation();
  await userEvent.click(getInput() ?? container);
  // Blanks alone must not lead to a request, which the last check reads from what was sent.
  await userEvent.keyboard("  ");
  await userEvent.keyboard("café");
  await expect.poll(getOffers).not.toHaveLength(0);
  await userEvent.keyboard("{Enter}");
  const [name, uri] = getPlace();
  expect(uri).not.toBe("");
  expect(getLink()?.getAttribute("href")).toContain("/org/4002");
  await userEvent.keyboard("!");
  // One more character keeps the name but empties the uri, and the link goes with it.
  expect(getPlace()).toEqual([`${name}!`, ""]);
  expect(getLink()).toBe(null);
  expect(getSent("get-locations")).not.toContainEqual({ part: "  " });
});

test("rooms take the place of a location, but not while one is written anew", async () => {
  const resources = [{ officeId: 1, resource: null }];
  const { container, getInput, getPlace } = await openLocation({ location: "Harbour", resources });
  await userEvent.clear(getInput() ?? container);
  await userEvent.keyboard("Pier 3");
  expect(getPlace()[0]).toBe("Pier 3");
  // A second form has rooms and no location from the start, so it shows no input.
  expect((await openLocation({ resources })).getInput()).toBe(null);
});
