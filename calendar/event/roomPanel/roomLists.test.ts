/*
 * Runs `getShownRooms` through a table: a case overrides parts of a base state and a base event,
 * then names the titles, notice and button it expects. The lists are cut down to their titles
 * before comparing, so a case says which list was picked, not what it holds.
 */
import { expect, it } from "vitest";
import { HOUR } from "../../core/dates/dates.ts";
import { getShownRooms } from "./roomLists.ts";

const list = (title: string) => [{ title, resources: [] }];
const ferrow = {
  isLoading: false,
  showAllResources: false,
  showOnlyMembers: false,
  allResources: list("all"),
  recommendedResources: list("recommended"),
  onlySelectedResources: list("chosen"),
  hasNoRecommendation: false,
};
/**
 * An hour long with one row for a room, so neither the length nor a missing row plays a part
 * unless a case overrides it.
 */
const event = {
  start: 0,
  end: HOUR,
  isAllDay: false,
  resources: [{ officeId: 1, resource: null }],
};
const unknown = { recommendedResources: [] };
/**
 * Differs from `unknown` by the flag alone: an empty list brings no notice by itself.
 */
const none = { ...unknown, hasNoRecommendation: true };

it.each([
  ["recommended rooms", {}, {}, true, ["recommended"], null, "showAllResources"],
  ["all rooms", { showAllResources: true }, {}, true, ["all"], null, "showOnlyRecommendations"],
  ["the chosen rooms to those who can't choose", {}, {}, false, ["chosen"], null, null],
  ["people alone", { showOnlyMembers: true }, {}, true, [], null, null],
  ["that no room is free", none, {}, true, [], "resourcesNotFound", "showAllResources"],
  ["that it takes no time", none, { end: 0 }, true, [], "tooShortEvent", "showAllResources"],
  ["that it takes days", none, { end: 25 * HOUR }, true, [], "tooLongEvent", "showAllResources"],
  ["the way to all rooms after a failure", unknown, {}, true, [], null, "showAllResources"],
  ["nothing while it loads", { ...none, isLoading: true }, {}, true, [], null, null],
  ["no rooms where none are wanted", none, { resources: [] }, true, [], null, null],
])("shows %s", (_, slice, values, canEdit, titles, notice, button) => {
  const shown = getShownRooms({ ...ferrow, ...slice }, { ...event, ...values }, canEdit);
  expect({ ...shown, lists: shown.lists.map(({ title }) => title) }).toEqual({
    lists: titles,
    notice,
    button,
  });
});
