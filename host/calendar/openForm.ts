// First of all: the modules below read the page.
import "./playedPage.ts";
import { onTestFinished } from "vitest";
import { EventFormId } from "../../calendar/core/eventForm/EventFormId.ts";
import type { EventFormValues } from "../../calendar/core/eventForm/EventFormValues.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
} from "../../calendar/core/eventForm/selectors.ts";
import { change, initialize } from "../../calendar/core/forms/actions.ts";
import type { Features } from "../../calendar/core/runtime/AppConfigValues.ts";
import { Environment } from "../../calendar/core/runtime/environment.ts";
import { appStatusActions } from "../../calendar/core/status/actions.ts";
import { eventFormSaga } from "../../calendar/server/eventForm/eventFormSaga.ts";
import type { ModelName } from "../../calendar/server/models/models.ts";
import { makeFormValues } from "./makeFormValues.ts";
import { openStore } from "./openStore.ts";
import type { SampleCalendar } from "./sample/SampleCalendar.ts";

/** Changes a record of the page until the test ends. */
export function setDuringTest<Values extends object>(
  record: Values,
  values: Partial<Values>,
): void {
  // A shallow copy: fields that are replaced come back when the test ends, but changes inside a
  // nested object would not. A key that the record did not have before stays on it.
  const before = { ...record };
  Object.assign(record, values);
  onTestFinished(() => void Object.assign(record, before));
}

interface Options {
  isCorp?: boolean;
  features?: Features;
}

type Given = Partial<EventFormValues>;

/** For `*.test.ts`: an open event form, with the sagas behind it and the server behind those. */
export async function openForm(
  values: Given | ((calendar: SampleCalendar) => Given) = {},
  { isCorp = false, features = {} }: Options = {},
) {
  // Set before the store is opened, so that whatever reads isCorp while it starts finds the value
  // of this test.
  setDuringTest(Environment, { isCorp });
  const opened = await openStore("/event", [eventFormSaga]);
  const { dispatch, getState, server } = opened;
  // The function form is for values taken from the sample, such as the id of a kept event; the
  // calendar exists only once the store is open.
  const given = typeof values === "function" ? values(server.calendar) : values;
  dispatch(appStatusActions.getStatusSuccess({ features }));
  const { VIEWS, MODES } = EventFormId;
  // An id in the given values opens the form for editing, otherwise it creates an event. The
  // resulting text is the key under which the form is initialized, changed and read.
  const form = EventFormId.fromParams(
    VIEWS.PAGE,
    given.id ? MODES.EDIT : MODES.CREATE,
    given.id ?? undefined,
  ).toString();
  dispatch(initialize(form, makeFormValues(given)));
  // Reads the state anew at each call, so a test sees the values of that moment. A form that has
  // been closed throws instead of giving undefined.
  const read = (select: typeof getFormValuesSelector): EventFormValues => {
    const values = select(form)(getState());
    if (!values) {
      throw new Error("The form is gone.");
    }
    return values;
  };
  /** Until nothing happens any more. */
  const settle = async () => {
    // Actions and requests are counted together, and the wait ends after a round of 50 ms in which
    // neither grew. With counts of 12, 15 and 15 it waits twice. As seen starts at -1, there is at
    // least one round; work that stays silent for longer than that is not waited for.
    const count = () => opened.actions.length + server.log.length;
    for (let seen = -1; seen !== count(); ) {
      seen = count();
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
  };
  return {
    ...opened,
    form,
    settle,
    getValues: () => read(getFormValuesSelector),
    getInitial: () => read(getFormInitialValuesSelector),
    set: (changes: Given) => {
      // Each field is an action of its own, in the order given, so sagas can react to one before
      // the next is set. Nothing is awaited here: call settle before looking at the effects.
      for (const [field, value] of Object.entries(changes)) {
        dispatch(change(form, field, value));
      }
    },
    /** What the model answers next is true now, but comes only when the function is called. */
    hold: (name: ModelName) => {
      // The hold begins at once, so call this before the step that sends the request. The returned
      // function lets the answer go and waits until its effects have settled.
      const release = server.hold(name);
      return async () => {
        release();
        await settle();
      };
    },
  };
}
