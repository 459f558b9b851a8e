/*
 * Checks the form reducer through the states it returns and the selectors that read them. Most
 * tests replay a list of actions over one form, "event", which has been initialized beforehand,
 * and compare the values at the end. Identity matters beside equality: an action that changes
 * nothing has to hand back the same state object.
 */
import { describe, expect, it } from "vitest";
import { rehydrated } from "../persistence/rehydrated.ts";
import { change, destroy, initialize, push, reset, splice, submitSucceeded } from "./actions.ts";
import { type FormsState, formReducer } from "./formReducer.ts";
import { getFormValues, hasSubmitSucceeded, isPristine } from "./selectors.ts";

type Action = Parameters<typeof formReducer>[1];

const initial = {
  name: "",
  rooms: [{ officeId: 1, room: null }],
  rule: { weekly: { days: "mon" } },
};
/**
 * The form is initialized before the first listed action, because changes to a form that isn't
 * there are dropped.
 */
const run = (...actions: Action[]): FormsState =>
  actions.reduce<FormsState>(formReducer, formReducer(undefined, initialize("event", initial)));
const getValues = (form: FormsState) => getFormValues({ form }, "event");

it("changes a value by its path and leaves what lies beside it", () => {
  const form = run(
    change("event", "rooms[0].room", { email: "red" }),
    change("event", "rule.weekly.days", "tue"),
    push("event", "rooms", { officeId: 2, room: null }),
    splice("event", "rooms", 0, 1, { officeId: 3 }, { officeId: 4 }),
  );
  // The push makes two rooms. The splice then removes the first, which had just got "red", and
  // puts offices 3 and 4 in its place, so office 2 ends last.
  expect(getValues(form)).toEqual({
    name: "",
    rooms: [{ officeId: 3 }, { officeId: 4 }, { officeId: 2, room: null }],
    rule: { weekly: { days: "tue" } },
  });
  expect(run(change("event", "name", "Lunch")).event?.values).toHaveProperty("rule", initial.rule);
  // Nothing is at "new" yet, so "list" makes an object and the number 1 makes a list, whose place
  // 0 stays empty.
  expect(getValues(run(change("event", "new.list[1]", "x")))).toHaveProperty("new", {
    list: [undefined, "x"],
  });
});

it("keeps the state when a value is only equal", () => {
  const form = run();
  // Plain objects are compared by what they hold, so the reducer returns the very state it got;
  // toBe would fail on an equal copy.
  expect(formReducer(form, change("event", "rule", { weekly: { days: "mon" } }))).toBe(form);
});

it("takes another file, though files hold nothing that could be compared", () => {
  // A File is neither an array nor a plain object, so only identity tells whether it is the same
  // value.
  const [one, other] = [new File(["a"], "a.ics"), new File(["b"], "b.ics")];
  const form = run(change("event", "file", one), change("event", "file", other));
  expect(getValues(form)).toHaveProperty("file", other);
});

it("does not bring back a form that is gone", () => {
  // Each of these goes through update, which returns the forms untouched when the name is missing.
  // Only initializing or restoring can add a form.
  const late = [change("event", "name", "x"), push("event", "rooms", 1), reset("event")];
  expect(run(destroy("event"), ...late)).toEqual({});
});

describe("new initial values", () => {
  const next = { name: "Meeting", rooms: [], place: "Attic" };

  it("reach what the user has not changed", () => {
    const form = run(
      change("event", "name", "Typed"),
      initialize("event", next, { keepDirty: true }),
    );
    // "Typed" differs from the first initial "" and is kept. The rooms were untouched and become
    // the new empty list, and the untouched rule vanishes because the new values don't have it.
    expect(form.event).toEqual({ initial: next, values: { ...next, name: "Typed" } });
    expect(isPristine({ form }, "event")).toBe(false);
  });

  it("make a change that they hold, too, count as none", () => {
    const form = run(
      change("event", "name", "Meeting"),
      initialize("event", next, { keepDirty: true }),
    );
    // "Meeting" was typed over "" and is kept as a change, but it equals the new initial name, so
    // nothing differs any more.
    expect(isPristine({ form }, "event")).toBe(true);
  });

  it("replace everything when nothing is to be kept", () => {
    const form = run(change("event", "name", "Typed"), initialize("event", next));
    expect(getValues(form)).toEqual(next);
  });
});

it("forgets that a form was saved once it changes", () => {
  // The saved values lie beside the current ones. A change to a different value builds the form
  // without them, hence "y" after "x".
  const saved = run(change("event", "name", "x"), submitSucceeded("event", { name: "x" }));
  expect(hasSubmitSucceeded({ form: saved }, "event")).toBe(true);
  const changed = formReducer(saved, change("event", "name", "y"));
  expect(hasSubmitSucceeded({ form: changed }, "event")).toBe(false);
});

it("restores drafts, but never over an open form", () => {
  const values = { name: "stored" };
  // The draft carries saved values to show that they are left behind: only initial and values are
  // restored.
  const draft = { initial: { name: "" }, values, saved: values };
  const form = run(
    change("event", "name", "newer"),
    rehydrated({ form: { event: draft, other: draft } }),
  );
  expect(getValues(form)).toHaveProperty("name", "newer");
  expect(form.other).toEqual({ initial: draft.initial, values: draft.values });
  expect(Object.keys(form)).toEqual(["event", "other"]);
});
