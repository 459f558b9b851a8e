// First of all: the modules below read the page.
import "./playedPage.ts";
import { type Action, combineReducers } from "redux";
import { onTestFinished, vi } from "vitest";
import { setDateConfig } from "../../calendar/core/dates/dates.ts";
import { appHistory } from "../../calendar/core/router/appHistory.ts";
import { page } from "../../calendar/core/runtime/page.ts";
import { createSlices } from "../../calendar/core/store/slices.ts";
import type { CalendarState } from "../../calendar/core/store/state.ts";
import { Localizer } from "../../calendar/core/texts/Localizer.ts";
import type { Saga } from "../../calendar/server/saga/effects.ts";
import { createCalendarStore } from "../../calendar/server/store/createCalendarStore.ts";
import { PlayedServer } from "./answer.ts";
import { toHost } from "./playedPage.ts";
import { SAMPLE_NOW, sampleZone } from "./sampleConfig.ts";

/**
 * For `*.test.ts`: the calendar's store without its page, over a played server, at `SAMPLE_NOW`.
 * Give it the sagas that the test is about.
 */
export async function openStore(path: string, sagas: readonly (() => Saga)[]) {
  const server = new PlayedServer(() => SAMPLE_NOW);
  vi.stubGlobal("fetch", (address: string, init: RequestInit) => answer(server, address, init));
  onTestFinished(() => void vi.unstubAllGlobals());
  await Localizer.load("en");
  setDateConfig({ serverTime: SAMPLE_NOW, timezoneOffset: sampleZone.timezoneOffset });
  Object.assign(page.preloadedState ?? {}, {
    "get-user-layers": { layers: structuredClone(server.calendar.layers), lastUpdateTs: 1 },
  });
  appHistory.push(path);
  toHost.length = 0;

  const listen = vi.spyOn(appHistory, "listen");
  const reduce = combineReducers(createSlices());
  const actions: Action<string>[] = [];
  const store = createCalendarStore<CalendarState>({
    reducer: (state, action) => {
      actions.push(action);
      return reduce(state, action);
    },
    sagas,
  });
  // The next test's addresses are none of this store's business.
  const stops = listen.mock.results.map(({ value }) => value);
  listen.mockRestore();
  onTestFinished(() => {
    for (const stop of stops) {
      stop();
    }
  });
  return {
    ...store,
    server,
    /** What the store was told, the newest last. */
    actions,
    getTypes: () => actions.map(({ type }) => type),
    /** All occurrences and copies that the store holds of an event. */
    findEvents: (name: string) =>
      [...store.getState().events.byUuid.values()].filter((event) => event.name === name),
    toHost,
    /** Of one model, in the order of the requests. */
    getSent: (name: string) =>
      server.log.filter((request) => request.name === name).map(({ params }) => params),
  };
}

async function answer(
  server: PlayedServer,
  address: string,
  { method = "GET", headers, body }: RequestInit,
): Promise<Response> {
  const { pathname, search } = new URL(address, "https://calendar.test");
  const reply = await server.answer({
    method,
    path: pathname + search,
    headers: Object.fromEntries(new Headers(headers)),
    body: typeof body === "string" ? JSON.parse(body) : body,
  });
  if (reply?.status === undefined) {
    throw new TypeError("Failed to fetch");
  }
  return Response.json(reply.body, { status: reply.status });
}
