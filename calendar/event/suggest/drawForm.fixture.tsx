// First of all: the modules below read the page.
import "./playedPage.fixture.ts";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { combineReducers } from "redux";
import { onTestFinished, vi } from "vitest";
import { PlayedServer } from "../../../host/calendar/answer.ts";
import { makeFormValues } from "../../../host/calendar/makeFormValues.ts";
import { SAMPLE_NOW, sampleZone } from "../../../host/calendar/sampleConfig.ts";
import { mount } from "../../../mail/kit/mount.ts";
import { setDateConfig } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import {
  type EventFormValueSelector,
  getFormValuesSelector,
  makeEventFormSelectors,
} from "../../core/eventForm/selectors.ts";
import { Form } from "../../core/forms/Form.tsx";
import { page } from "../../core/runtime/page.ts";
import { createSlices } from "../../core/store/slices.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { eventFormSaga } from "../../server/eventForm/eventFormSaga.ts";
import { eventsSaga } from "../../server/events/eventsSaga.ts";
import { officesSaga } from "../../server/offices/officesSaga.ts";
import { createCalendarStore } from "../../server/store/createCalendarStore.ts";
import { abookSuggestSaga } from "../../server/suggest/abookSuggestSaga.ts";
import { locationSuggestSaga } from "../../server/suggest/locationSuggestSaga.ts";
import { resourcesSuggestSaga } from "../../server/suggest/resourcesSuggestSaga.ts";
import { suggestMeetingTimesSaga } from "../../server/suggest/suggestMeetingTimesSaga.ts";
import { timelineSaga } from "../../server/timeline/timelineSaga.ts";

/**
 * What `render` gets to build its fields: the name under which the form is kept and the selector
 * made for that same name.
 */
interface Drawn {
  form: string;
  selector: EventFormValueSelector;
}

/** For tests: fields of an event's form over the calendar's store, with a played server behind it. */
export async function drawForm(
  render: (drawn: Drawn) => ReactNode,
  values: Partial<EventFormValues> = {},
) {
  // The server's clock stands at SAMPLE_NOW, the moment that the date config below gets too, so
  // both sides agree on today.
  const server = new PlayedServer(() => SAMPLE_NOW);
  const stubbed = vi.spyOn(window, "fetch").mockImplementation(async (address, init) => {
    // Relative addresses are resolved against the page; the server is then asked by path and query
    // alone, without the host.
    const { pathname, search } = new URL(String(address), window.location.href);
    const reply = await server.answer({
      method: init?.method ?? "GET",
      path: pathname + search,
      headers: Object.fromEntries(new Headers(init?.headers)),
      body: typeof init?.body === "string" ? JSON.parse(init.body) : init?.body,
    });
    // No reply, or one without a status, becomes the rejection that a real fetch gives when the
    // network fails. A reply with an error status, such as 500, still resolves, as it does in a
    // browser.
    if (reply?.status === undefined) {
      throw new TypeError("Failed to fetch");
    }
    return Response.json(reply.body, { status: reply.status });
  });
  // Registered before the first await, so the real fetch comes back even if the setup below fails.
  onTestFinished(() => stubbed.mockRestore());
  await Localizer.load("en");
  setDateConfig({ serverTime: SAMPLE_NOW, timezoneOffset: sampleZone.timezoneOffset });
  // A copy of the layers, so that changes on the page's side don't reach the server's own.
  Object.assign(page.preloadedState ?? {}, {
    "get-user-layers": { layers: structuredClone(server.calendar.layers), lastUpdateTs: 1 },
  });
  const store = createCalendarStore<CalendarState>({
    reducer: combineReducers(createSlices()),
    sagas: [
      eventFormSaga,
      eventsSaga,
      abookSuggestSaga,
      locationSuggestSaga,
      resourcesSuggestSaga,
      suggestMeetingTimesSaga,
      officesSaga,
      timelineSaga,
    ],
  });
  // One name ties together the form, the selector given to `render` and getValues; with different
  // names they would read another form's values.
  const form = "eventform:page:create";
  const selector = makeEventFormSelectors(form).getEventFormValue;
  // The unused parameter gives the recorded calls the type of the form's values.
  const onSubmit = vi.fn((_: EventFormValues) => {});
  const { container } = mount(
    <Provider store={store}>
      <Form form={form} initialValues={makeFormValues(values)} onSubmit={onSubmit}>
        {render({ form, selector })}
      </Form>
    </Provider>,
  );
  return {
    store,
    server,
    container,
    form,
    onSubmit,
    // Reads the store at each call, so a test sees the values as they are after its latest step.
    getValues: () => getFormValuesSelector(form)(store.getState()),
    /** Of one model, in the order of the requests. */
    getSent: (name: string) =>
      server.log.filter((request) => request.name === name).map(({ params }) => params),
  };
}
