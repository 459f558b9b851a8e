import type { ReactNode } from "react";
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { useForm } from "../../core/forms/Form.tsx";
import { isCtrlEnter } from "../helpers/isCtrlEnter.ts";
import { drawForm } from "../suggest/drawForm.fixture.tsx";
import { MembersField } from "./MembersField.tsx";

const SLOW = 400;

/** Saves as the page of an event does. */
function Page({ children }: { children: ReactNode }) {
  const { handleSubmit } = useForm();
  return (
    <form
      onSubmit={handleSubmit}
      onKeyDown={(event) => {
        if (isCtrlEnter(event)) {
          handleSubmit(event);
        }
      }}
    >
      {children}
      <button type="submit">Create</button>
    </form>
  );
}

async function openMembers(values: Partial<EventFormValues> = {}) {
  const drawn = await drawForm(
    (field) => (
      <Page>
        <MembersField {...field} />
      </Page>
    ),
    values,
  );
  const { container, server, getValues, onSubmit } = drawn;
  const input = container.querySelector("input") ?? document.createElement("input");
  const getNames = (of = getValues()) => of?.attendees.map(({ name }) => name);
  return {
    ...drawn,
    input,
    getNames,
    getSubmitted: () => getNames(onSubmit.mock.lastCall?.[0]),
    create: () => userEvent.click(container.querySelector("button") ?? container),
    getOffers: () =>
      Array.from(document.querySelectorAll(".qa-Suggest-Item"), ({ textContent }) => textContent),
    /** The next answers come late. */
    slowDown: () => {
      for (let answer = 0; answer < 5; answer += 1) {
        server.disturb("find-users-and-resources", { wait: SLOW });
        server.disturb("suggest-contacts", { wait: SLOW });
      }
    },
  };
}

test.each([
  ["Create is pressed", "theo.lang"],
  ["Enter", "theo.lang{Enter}"],
  ["Enter, twice", "theo.lang{Enter}{Enter}"],
  ["a comma", "theo.lang,"],
  ["Tab", "theo.lang{Tab}"],
  ["Enter and Tab", "theo.lang{Enter}{Tab}"],
  ["the keys that save", "theo.lang{Control>}{Enter}{/Control}"],
])(
  "whoever is typed is invited, however slow the server is, when the name ends with %s",
  async (_, keys) => {
    const { input, slowDown, create, getSubmitted, onSubmit } = await openMembers();
    slowDown();
    await userEvent.click(input);
    await userEvent.keyboard(keys);
    if (!keys.includes("Control")) {
      await create();
    }
    await expect.poll(() => onSubmit).toHaveBeenCalledOnce();
    expect(getSubmitted()).toEqual(["Theo Lang"]);
  },
);

test("Enter means the typed name while the list is that of its first letters", async () => {
  const { input, getOffers, slowDown, getNames } = await openMembers();
  await userEvent.click(input);
  await userEvent.keyboard("ma");
  await expect.poll(getOffers).toHaveLength(5);
  expect(getOffers()[0]).not.toContain("Mats");
  slowDown();
  await userEvent.keyboard("ts.berg{Enter}");
  await expect.poll(getNames).toEqual(["Mats Berg"]);
  await expect.poll(() => input.value).toBe("");
});
