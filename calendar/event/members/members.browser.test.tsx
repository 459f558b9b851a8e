/*
 * Tries the field in a real browser, inside a form that can be submitted. Most of the tests hold
 * the server's answers back, go on typing or saving, and then release them, because the order of
 * keys, answers and submits is what matters here. Results are polled, as lookups end some time
 * after the key that began them.
 */
import type { ReactNode } from "react";
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { destroy } from "../../core/forms/actions.ts";
import { useForm } from "../../core/forms/Form.tsx";
import { isCtrlEnter } from "../helpers/isCtrlEnter.ts";
import { drawForm } from "../suggest/drawForm.fixture.tsx";
import { MembersField } from "./MembersField.tsx";

/** Saves as the page of an event does. */
function Page({ children }: { children: ReactNode }) {
  const { handleSubmit } = useForm();
  return (
    <form
      onSubmit={handleSubmit}
      onKeyDown={(event) => {
        // The event bubbles up from the input, which has seen the key first: the lookup has begun
        // by the time the form is submitted.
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

/**
 * Draws the field in a page with the given values and adds helpers that read the form and the
 * document afresh at each call, so that they can be polled.
 */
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
  // The spare element keeps null out of the type; it is not in the page, so a test without a real
  // input fails by its expectations.
  const input = container.querySelector("input") ?? document.createElement("input");
  // The default is evaluated at each call, which gives the present values and not those at the
  // opening.
  const getNames = (of = getValues()) => of?.attendees.map(({ name }) => name);
  return {
    ...drawn,
    input,
    getNames,
    // Meant for after a submit: before one the argument is undefined, the default steps in, and
    // the form's present names are returned.
    getSubmitted: () => getNames(onSubmit.mock.lastCall?.[0]),
    create: () => userEvent.click(container.querySelector("button") ?? container),
    getOffers: () =>
      Array.from(document.querySelectorAll(".qa-Suggest-Item"), ({ textContent }) => textContent),
    /** Nothing is answered until the returned function is called. */
    holdAnswers: () => {
      // A promise runs its function at once, so this placeholder is replaced before it is
      // returned.
      let release = () => {};
      const heldBy = new Promise<void>((resolve) => {
        release = resolve;
      });
      // Twenty entries for each of the two requests, all held by one promise: a single release
      // lets them all go.
      for (let question = 0; question < 20; question += 1) {
        server.disturb("find-users-and-resources", { heldBy });
        server.disturb("suggest-contacts", { heldBy });
      }
      return release;
    },
  };
}

// The endings lead to the lookup by different ways: a click on the button or Tab makes the input
// lose focus, a comma or Enter commits at the key. A second Enter finds the name being looked up
// already, and Tab after Enter takes over the running search.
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
    const { input, holdAnswers, create, getSubmitted, onSubmit } = await openMembers();
    const release = holdAnswers();
    await userEvent.click(input);
    await userEvent.keyboard(keys);
    // The keys that save have submitted the form by themselves; the others still need the button.
    if (!keys.includes("Control")) {
      await create();
    }
    // The answers are held, so a submit by now would have gone without the typed person.
    expect(onSubmit).not.toHaveBeenCalled();
    release();
    await expect.poll(() => onSubmit).toHaveBeenCalledOnce();
    expect(getSubmitted()).toEqual(["Theo Lang"]);
  },
);

test("Enter means the typed name while the list is that of its first letters", async () => {
  const { input, getOffers, holdAnswers, getNames } = await openMembers();
  await userEvent.click(input);
  await userEvent.keyboard("ma");
  await expect.poll(getOffers).toHaveLength(5);
  // If Enter took the first offer instead of the text, somebody else than Mats would be invited.
  expect(getOffers()[0]).not.toContain("Mats");
  const release = holdAnswers();
  await userEvent.keyboard("ts.berg{Enter}");
  release();
  await expect.poll(getNames).toEqual(["Mats Berg"]);
  await expect.poll(() => input.value).toBe("");
});

test("those who are found leave the input, and what was typed meanwhile stays", async () => {
  const { input, holdAnswers, getNames, getSent } = await openMembers();
  await userEvent.click(input);
  const release = holdAnswers();
  // The comma, the semicolon and the space after "nobody" each start one lookup, three in all. The
  // spaces after the first two find nothing new, and "car" has no separator behind it yet.
  await userEvent.keyboard("theo.lang, mats.berg; nobody car");
  expect(getNames()).toEqual([]);
  release();
  await expect.poll(getNames).toEqual(["Theo Lang", "Mats Berg"]);
  await expect.poll(() => input.value).toBe("nobody car");
  expect(getSent("find-users-and-resources")).toHaveLength(3);
});

test("whoever was taken out of the text again is not invited by a late answer", async () => {
  const { input, holdAnswers, getNames, getSent } = await openMembers();
  await userEvent.click(input);
  const release = holdAnswers();
  await userEvent.keyboard("theo.lang ");
  // The request must be out before the text is cleared, or there would be no late answer to
  // ignore.
  await expect.poll(() => getSent("find-users-and-resources")).toHaveLength(1);
  await userEvent.clear(input);
  await userEvent.keyboard("mats.berg{Enter}");
  release();
  await expect.poll(getNames).toEqual(["Mats Berg"]);
});

test("a pasted list invites everybody once, and keeps the names that nobody bears", async () => {
  const { container, input, getNames } = await openMembers({
    attendees: [{ email: "jonas@lind.example", name: "Jonas Lind" }],
  });
  await userEvent.click(input);
  // Gives the insertion below something selected to replace.
  await userEvent.keyboard("x");
  input.setSelectionRange(0, 1);
  // A scripted paste event inserts nothing; it merely starts the input's short timer. The text
  // follows in the same task, so it is there when the timer fires.
  input.dispatchEvent(new ClipboardEvent("paste", { bubbles: true }));
  document.execCommand(
    "insertText",
    false,
    "jonas@lind.example; theo.lang, crl.winter theo.lang@staff.example.com",
  );
  // Jonas takes part already, and Theo is named twice, by login and by address, yet comes in once.
  await expect.poll(getNames).toEqual(["Jonas Lind", "Theo Lang"]);
  await expect.poll(() => input.value).toBe("crl.winter");
  // The paste left the unknown name without a word; Enter asks again, and this time the user is
  // told.
  await userEvent.keyboard("{Enter}");
  await expect.poll(() => container.textContent).toContain("Enter a suitable email address");
  await userEvent.clear(input);
  await userEvent.keyboard("jonas@lind.example{Enter}");
  await expect.poll(() => container.textContent).toContain("has already been added");
});

test("a name that could not be looked up is not lost, and reaches no later form", async () => {
  const { container, input, server, store, form, holdAnswers, getNames, getSent } =
    await openMembers();
  server.disturb("find-users-and-resources", { error: { name: "unavailable" } });
  await userEvent.click(input);
  // Tab empties the input at once, so the name can be there again only because the failed lookup
  // returned it.
  await userEvent.keyboard("theo.lang{Tab}");
  await expect.poll(() => getSent("find-users-and-resources")).toHaveLength(1);
  await expect.poll(() => input.value).toBe("theo.lang");
  expect(container.textContent).toContain("Please try again");

  const release = holdAnswers();
  await userEvent.click(input);
  await userEvent.keyboard("{Enter}");
  await expect.poll(() => getSent("find-users-and-resources")).toHaveLength(2);
  // The form goes while the second answer is still held.
  store.dispatch(destroy(form));
  release();
  // That nothing happens can't be polled for, so the late answer is given time to do harm.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(getNames()).toEqual([]);
});

test("a double click on a chip's cross takes out one person, not the next one, too", async () => {
  // The names are alike on purpose: the addresses tell who was taken out.
  const attendees = ["Ann", "Ann", "Ann"].map((name, place) => ({
    email: `${place}@staff.example.com`,
    name,
  }));
  const { container, getValues } = await openMembers({ attendees });
  await userEvent.hover(container.querySelector(".qa-Picker-Item") ?? container);
  // After the first click the next chip moves under the pointer, where the second click would hit
  // it.
  await userEvent.dblClick(container.querySelector("[class*=close]") ?? container);
  expect(getValues()?.attendees.map(({ email }) => email)).toEqual([
    "1@staff.example.com",
    "2@staff.example.com",
  ]);
});
