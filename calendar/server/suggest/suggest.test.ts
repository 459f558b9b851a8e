/*
 * Runs the sagas of people and rooms against a sample server and checks both what they send and
 * what comes back. Each test opens a store with just the one saga it needs, and `server.disturb`
 * delays an answer where the order of events matters.
 */
import { expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { BERLIN } from "../../../host/calendar/sample/offices.ts";
import { SAMPLE_NOW } from "../../../host/calendar/sampleConfig.ts";
import { HOUR } from "../../core/dates/dates.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { mergeConfig } from "../../core/runtime/appConfig.ts";
import { appStatusActions } from "../../core/status/actions.ts";
import { abookSuggestActions, resourcesSuggestActions } from "../../core/suggest/actions.ts";
import { abookSuggestSaga } from "./abookSuggestSaga.ts";
import { resourcesSuggestSaga } from "./resourcesSuggestSaga.ts";

/**
 * One hour from the sample's present, in milliseconds. The requests carry it as text, from 09:30
 * to 10:30.
 */
const time = { start: SAMPLE_NOW, end: SAMPLE_NOW + HOUR, instanceStartTs: SAMPLE_NOW };
const form = "eventform:page:create";

it("finds people for what was typed last, and whether they have time", async () => {
  const { dispatch, server, getSent } = await openStore("/event", [abookSuggestSaga]);
  const find = (query: Parameters<typeof abookSuggestActions.loadSuggestions>[0]) =>
    new Promise((resolve, reject) =>
      dispatch(abookSuggestActions.loadSuggestions(query, resolve, reject)),
    );
  mergeConfig({ user: { type: "common" } });
  // The delay falls on the first request, so that it is still open when the second query replaces
  // it.
  server.disturb("suggest-contacts", { wait: 20 });
  const older = find({ q: "cl" });
  const newer = find({ q: "clara", ...time });
  // A replaced query is rejected without a reason, so its caller isn't left waiting.
  await expect(older).rejects.toBeUndefined();
  expect(await newer).toMatchObject([{ name: "Clara Neumann", availability: expect.any(String) }]);
  const texts = {
    start: "2026-06-10T09:30:00",
    end: "2026-06-10T10:30:00",
    instanceStartTs: "2026-06-10T09:30:00",
  };
  // Both requests went out, the older one without availability, as it named no time. `toEqual`
  // takes a key that is undefined for a missing one.
  expect(getSent("suggest-contacts")).toEqual([
    { q: "cl", user_type: "common" },
    { q: "clara", user_type: "common", availability: texts },
  ]);
});

it("loads the favourites once for all fields, and asks for their time where it matters", async () => {
  const { dispatch, getState, getSent, getTypes } = await openStore("/event", [abookSuggestSaga]);
  const getFavorites = abookSuggestActions.getFavoriteContacts({ form });
  dispatch(getFavorites());
  // This comes within the saga's delay of 200 ms and replaces the call above, so one request
  // serves both. Its `true` is what leads to the check of availability.
  dispatch(getFavorites(true));
  const { type } = eventFormActions.checkFavoriteContactsAvailability;
  await vi.waitFor(() => expect(getTypes()).toContain(type));
  expect(getSent("find-favorite-contacts")).toHaveLength(1);
  const [first, second] = getState().abookSuggest.favoriteContacts;
  // One of these is a favourite and one isn't: the stranger must not be added to the list, and the
  // first favourite must stay as it is.
  const availabilities = [
    { email: String(second?.email), availability: "busy" as const },
    { email: "stranger@example.com", availability: "busy" as const },
  ];
  dispatch(eventFormActions.checkFavoriteContactsAvailabilitySuccess({ availabilities }));
  expect(getState().abookSuggest.favoriteContacts.slice(0, 2)).toEqual([
    first,
    { ...second, availability: "busy" },
  ]);
});

it("completes suggested rooms by what the directory knows of each", async () => {
  const { dispatch, getSent } = await openStore("/event", [resourcesSuggestSaga]);
  const complete = (emails: string[]) =>
    new Promise((resolve, reject) => {
      const suggestions = emails.map((email) => ({ email, name: "As found", officeId: BERLIN }));
      dispatch(resourcesSuggestActions.loadSuggestionsDetails({ suggestions }, resolve, reject));
    });
  const wren = "wren@rooms.example.com";
  // The feature is still off here, so the room comes back with nothing added.
  expect(await complete([wren])).toEqual([{ email: wren, name: "As found", officeId: BERLIN }]);
  dispatch(appStatusActions.getStatusSuccess({ features: { reachResourceSuggest: true } }));
  expect(await complete([])).toEqual([]);
  // With the feature on, an empty list still costs no request.
  expect(getSent("find-users-and-resources")).toEqual([]);
  // A room that the directory doesn't know stays in the answer, in its place. The known one gains
  // its seats but keeps the name it came with.
  expect(await complete(["unknown@rooms.example.com", wren])).toMatchObject([
    { email: "unknown@rooms.example.com", name: "As found" },
    { email: wren, name: "As found", seats: 3 },
  ]);
});
