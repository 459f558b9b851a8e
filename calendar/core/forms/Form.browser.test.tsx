/*
 * Mounts small forms in a real browser page and checks what they draw, when they submit and where
 * the focus goes. A test draws into a fresh store and root, then acts from outside through store
 * actions, `submit` and `holdSubmit`, or as the user through focus and keys, and reads the outcome
 * from the page, the store and the mocks. Submissions are kept pending by promises whose resolvers
 * are put into local variables, so a test settles them at the moment it wants to look at. Such a
 * variable does nothing until the form has called `onSubmit`, which fixes the order of the steps.
 */
import { act } from "preact/test-utils";
import type { ReactNode } from "react";
import { createRoot, type Root } from "react-dom/client";
import { Provider } from "react-redux";
import { combineReducers, createStore } from "redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { Popup2 } from "../../kit/blocks/Popup2/Popup2.tsx";
import { change, destroy } from "./actions.ts";
import { Field } from "./Field.tsx";
import { FieldArray } from "./FieldArray.tsx";
import { Form, getSubmission, submit, useForm } from "./Form.tsx";
import { formReducer } from "./formReducer.ts";
import { getFormValues, hasSubmitSucceeded } from "./selectors.ts";
import { holdSubmit } from "./submission.ts";

const makeStore = () => createStore(combineReducers({ form: formReducer }));
let store: ReturnType<typeof makeStore>;
let container: HTMLElement;
let root: Root;
/**
 * Names of the text fields in the order they were drawn, repeats included; a test may add entries
 * of its own.
 */
let draws: string[];

beforeEach(() => {
  store = makeStore();
  container = document.body.appendChild(document.createElement("div"));
  root = createRoot(container);
  draws = [];
});

// Real timers come back first, as one test fakes them. Unmounting takes the submission out of the
// module-wide map in `Form.tsx`, so that the next test can use the same form name.
afterEach(() => {
  vi.useRealTimers();
  act(() => root.unmount());
  container.remove();
});

/**
 * A form draws nothing until its layout effect has put the initial values into the store. `act`
 * flushes that second pass too, so the fields are there when this returns.
 */
const draw = (content: ReactNode) =>
  act(() => root.render(<Provider store={store}>{content}</Provider>));

function TextField({
  name,
  validate,
}: {
  name: string;
  validate?: (value: string) => string | undefined;
}) {
  return (
    <Field<string> name={name} {...(validate && { validate })}>
      {({ input, error, touched, active }) => {
        // Stands in the render function, so it counts draws and not changes.
        draws.push(name);
        return (
          <label>
            <input
              name={name}
              value={input.value}
              onInput={(event) => input.onChange(event.currentTarget.value)}
              onFocus={input.onFocus}
              onBlur={input.onBlur}
            />
            {touched && !active && error}
          </label>
        );
      }}
    </Field>
  );
}

/**
 * Disabled while nothing has changed or a field has an error. `submit` doesn't go through this
 * button, so tests can also send a form that is still pristine.
 */
function Button() {
  const { handleSubmit, submitting, pristine, valid } = useForm();
  return (
    <button type="button" disabled={pristine || !valid} onClick={() => handleSubmit()}>
      {submitting ? "Saving" : "Save"}
    </button>
  );
}

/**
 * Gives a detached button when the page has none, which spares callers a null check.
 */
const getButton = () => container.querySelector("button") ?? document.createElement("button");
const dispatch = (action: Parameters<typeof formReducer>[1]) =>
  act(() => void store.dispatch(action));

it("draws a field only for its own value", () => {
  draw(
    <Form form="layer" initialValues={{ name: "Work", url: "" }} onSubmit={() => {}}>
      <TextField name="name" />
      <TextField name="url" />
      <Button />
    </Form>,
  );
  expect(draws).toEqual(["name", "url"]);
  dispatch(change("layer", "url", "https://"));
  // Only "url" is added: the selector of "name" gives the same value as before, so that field
  // isn't drawn again.
  expect(draws).toEqual(["name", "url", "url"]);
  expect(getButton().disabled).toBe(false);
});

it("waits for initial values that come late, and takes new ones after it was destroyed", () => {
  const drawWith = (name?: string) =>
    draw(
      <Form
        form="layer"
        initialValues={name === undefined ? undefined : { name }}
        onSubmit={() => {}}
      >
        <TextField name="name" />
      </Form>,
    );
  drawWith();
  expect(container.innerHTML).toBe("");
  drawWith("Work");
  expect(container.querySelector("input")?.value).toBe("Work");
  // The initial values are withdrawn before the form is destroyed. Otherwise its effect would find
  // the store empty and fill it with "Work" again at once.
  drawWith();
  dispatch(destroy("layer"));
  expect(container.innerHTML).toBe("");
  drawWith("Home");
  expect(container.querySelector("input")?.value).toBe("Home");
  draw(null);
  // Unmounting destroys the form's values by default, and no empty entry is left under its name.
  expect(store.getState().form).toEqual({});
});

it("starts anew in the place of a form of the same name", () => {
  for (const name of ["Work", "Home"]) {
    // The new key makes the second form replace the first in one pass. The first takes its values
    // along as it goes, so the second has to ask the store in its effect; what it read while
    // drawing may still be "Work".
    draw(
      <Form key={name} form="layer" initialValues={{ name }} onSubmit={() => {}}>
        <TextField name="name" />
      </Form>,
    );
    expect(container.querySelector("input")?.value).toBe(name);
  }
});

it("shows an error after the field was left, and lets nobody submit", () => {
  const onSubmit = vi.fn();
  draw(
    <Form form="layer" initialValues={{ name: "Work" }} onSubmit={onSubmit}>
      <TextField name="name" validate={(name) => (name.trim() ? undefined : "Enter a name")} />
      <Button />
    </Form>,
  );
  const input = container.querySelector("input");
  act(() => input?.focus());
  dispatch(change("layer", "name", " "));
  // The error exists by now and disables the button, but its text waits until the field has been
  // left.
  expect(container.textContent).toBe("Save");
  expect(getButton().disabled).toBe(true);
  act(() => input?.blur());
  expect(container.textContent).toContain("Enter a name");
  act(() => submit("layer"));
  expect(onSubmit).not.toHaveBeenCalled();
});

it("submits once, after what it must wait for, with the values of then", async () => {
  let answer = () => {};
  let save = (_: string) => {};
  const onSubmit = vi.fn(
    () =>
      new Promise<string>((resolve) => {
        save = resolve;
      }),
  );
  // Notes what the store says at the time of the call: success must already be recorded there, so
  // that a handler that leaves the page isn't asked about unsaved changes.
  const onSubmitSuccess = vi.fn(() => hasSubmitSucceeded(store.getState(), "event"));
  draw(
    <Form form="event" initialValues={{ people: "" }} {...{ onSubmit, onSubmitSuccess }}>
      <Button />
    </Form>,
  );
  holdSubmit(
    "event",
    new Promise<void>((resolve) => {
      answer = resolve;
    }),
  );
  act(() => submit("event"));
  // The second call joins the submission that is already waiting; `onSubmit` still runs once.
  act(() => submit("event"));
  expect(container.textContent).toBe("Saving");
  // Changed after submitting but before the hold ends. The values are read when the submission
  // runs, so "anna" is sent and not the empty string.
  dispatch(change("event", "people", "anna"));
  expect(onSubmit).not.toHaveBeenCalled();
  answer();
  await vi.waitFor(() => expect(onSubmit).toHaveBeenCalledExactlyOnceWith({ people: "anna" }));
  save("payload");
  await vi.waitFor(() => expect(onSubmitSuccess).toHaveBeenCalledWith("payload"));
  expect(onSubmitSuccess).toHaveReturnedWith(true);
  await vi.waitFor(() => expect(container.textContent).toBe("Save"));
});

it("tells of a failure and keeps the values", async () => {
  const onSubmitFail = vi.fn();
  draw(
    <Form
      form="event"
      initialValues={{ name: "" }}
      onSubmit={() => Promise.reject({ name: "busy-overlap" })}
      onSubmitFail={onSubmitFail}
    >
      <Button />
    </Form>,
  );
  dispatch(change("event", "name", "Lunch"));
  act(() => submit("event"));
  // The second argument tells whether the form was left meanwhile; here it is still on the page.
  await vi.waitFor(() =>
    expect(onSubmitFail).toHaveBeenCalledWith({ name: "busy-overlap" }, false),
  );
  expect(getFormValues(store.getState(), "event")).toEqual({ name: "Lunch" });
  expect(hasSubmitSucceeded(store.getState(), "event")).toBe(false);
});

it("takes no input while its values are on their way; after a refusal the focus is back", async () => {
  let answer = () => {};
  let refuse = () => {};
  const onSubmit = () =>
    new Promise<void>((_, reject) => {
      refuse = reject;
    });
  draw(
    <Form form="event" initialValues={{ name: "", people: "", rule: "" }} onSubmit={onSubmit}>
      <TextField name="name" />
      <TextField name="people" />
      <Popup2 visible target="position">
        <TextField name="rule" />
      </Popup2>
    </Form>,
  );
  // Asked of the whole document, so that the popup's field is found wherever the popup puts it.
  const [name, people, rule] = document.querySelectorAll("input");
  holdSubmit(
    "event",
    new Promise<void>((resolve) => {
      answer = resolve;
    }),
  );
  name?.focus();
  submit("event");
  // It still waits for what was typed before.
  await userEvent.keyboard("Lunch");
  answer();
  // Once the hold ends the values are being sent, and the box takes the focus away. The "!" typed
  // next reaches no field, which is why the final name is "Lunch?".
  await vi.waitFor(() => expect(document.activeElement).toBe(document.body));
  await userEvent.keyboard("!");
  // Neither a field in the form nor one in the popup can hold the focus during sending.
  for (const field of [people, rule]) {
    field?.focus();
    expect(document.activeElement).toBe(document.body);
  }

  refuse();
  await vi.waitFor(() => expect(document.activeElement).toBe(name));
  await userEvent.keyboard("?");
  expect(getFormValues(store.getState(), "event")).toMatchObject({ name: "Lunch?", people: "" });
});

it("is open again when the answer takes too long, but sends nothing twice", async () => {
  // Only these two are faked: frames, intervals and the clock run on as usual.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  let refuse = () => {};
  const onSubmit = vi.fn(
    () =>
      new Promise<void>((_, reject) => {
        refuse = reject;
      }),
  );
  draw(
    <Form form="event" initialValues={{ name: "" }} onSubmit={onSubmit}>
      <TextField name="name" />
      <Button />
    </Form>,
  );
  const name = container.querySelector("input");
  const wait = (seconds: number) => act(() => void vi.advanceTimersByTime(seconds * 1000));
  // The second round shows that a refusal after the time limit leaves the form fit for another
  // submission, with a time limit of its own.
  for (const attempt of [1, 2]) {
    name?.focus();
    act(() => submit("event"));
    wait(9);
    expect(document.activeElement).toBe(document.body);
    // After 9 seconds the form is still closed; the tenth opens it and gives the focus back,
    // though the answer is still due.
    wait(1);
    expect(document.activeElement).toBe(name);
    await userEvent.keyboard("!");
    act(() => submit("event"));
    // The submission goes on even though the fields are open, so submitting again adds no call:
    // one in the first round, two by the second.
    expect([container.textContent, onSubmit.mock.calls.length]).toEqual(["Saving", attempt]);
    // Whoever has left the field by then isn't led back.
    name?.blur();
    refuse();
    await vi.waitFor(() => expect(container.textContent).toBe("Save"));
    expect(document.activeElement).toBe(document.body);
  }
  expect(getFormValues(store.getState(), "event")).toEqual({ name: "!!" });
});

it.each([
  ["went with its screen", () => draw(null)],
  ["stayed on the page", () => act(() => getSubmission("event")?.end())],
])("has no answer any more for a form that was left, and %s", async (_, leave) => {
  type Answer = (isSaved: boolean) => void;
  const answers: Answer[] = [];
  // The timeout lets the promise callbacks that follow an answer run before `act` ends. Without it
  // the checks could come too early.
  const tell = (answer: Answer | undefined, isSaved: boolean) =>
    act(async () => {
      answer?.(isSaved);
      await new Promise((resolve) => setTimeout(resolve));
    });
  const onSubmitSuccess = vi.fn();
  const onSubmitFail = vi.fn();
  const drawForm = () =>
    draw(
      <Form
        form="event"
        initialValues={{ name: "" }}
        onSubmit={() =>
          new Promise((resolve, reject) => {
            answers.push((isSaved) => (isSaved ? resolve("saved") : reject("refused")));
          })
        }
        {...{ onSubmitSuccess, onSubmitFail }}
      >
        <Button />
      </Form>,
    );
  // First the abandoned submission is saved, then, in the next round, refused. In both rounds the
  // one that follows it is refused.
  for (const isSaved of [true, false]) {
    drawForm();
    act(() => submit("event"));
    leave();
    drawForm();
    dispatch(change("event", "name", "Next"));
    act(() => submit("event"));
    // Emptying the list makes the next round's answers the first two again.
    const [first, second] = answers.splice(0);
    await tell(first, isSaved);
    // The late answer belongs to the submission that was left, so the newer one must still be
    // running.
    expect(container.textContent).toBe("Saving");
    expect(hasSubmitSucceeded(store.getState(), "event")).toBe(false);
    expect(onSubmitSuccess).not.toHaveBeenCalled();
    await tell(second, false);
    expect(container.textContent).toBe("Save");
  }
  // A late success is dropped, so the first round gives one call. A late refusal is still told,
  // marked `true`, so the second round gives two.
  expect(onSubmitFail.mock.calls).toEqual([
    ["refused", false],
    ["refused", true],
    ["refused", false],
  ]);
});

it("lets rows keep their own state when one before them goes", () => {
  let remove = (_: number) => {};
  draw(
    <Form form="event" initialValues={{ notes: ["a", "b", "c"] }} onSubmit={() => {}}>
      <FieldArray name="notes">
        {(fields) => {
          draws.push("list");
          remove = fields.remove;
          return fields.rows.map(({ key, name }) => <TextField key={key} name={name} />);
        }}
      </FieldArray>
    </Form>,
  );
  const last = container.querySelectorAll("input")[2];
  dispatch(change("event", "notes[1]", "x"));
  // Changing a row leaves the list's length at 3, so the list isn't drawn again, only the field
  // "notes[1]".
  expect(draws).toEqual(["list", "notes[0]", "notes[1]", "notes[2]", "notes[1]"]);
  act(() => remove(0));
  const inputs = container.querySelectorAll("input");
  expect(Array.from(inputs, ({ value }) => value)).toEqual(["x", "c"]);
  // With keys 1, 2 and 3, removing index 0 leaves 2 and 3. The last row is now called "notes[1]"
  // but keeps key 3, and so its input element.
  expect(inputs[1]).toBe(last);
});
