import { expect, it } from "vitest";
import { parseQuery } from "../../core/router/queryParams.ts";
import { getCloneUrl } from "./cloneQuery.ts";
import { countInRow } from "./countInRow.ts";

it.each([
  [4, 168, 4],
  [4, 167, 2],
  [5, 84, 1],
  [5, 83, 0],
  [5, 41, 0],
])("of %i buttons in %i pixels %i stand in the row", (count, width, inRow) => {
  expect(countInRow(count, width)).toBe(inRow);
});

it("begins a copy with all that the event has, and with nothing it hasn't", () => {
  const [path, query = ""] = getCloneUrl({
    start: 1773133200000,
    end: 1773133200000,
    isAllDay: true,
    attendees: [{ email: "ann@example.com" }, { email: "bob@example.com" }],
    resources: [
      { officeId: 1, resource: null },
      { officeId: 2, resource: { email: "crane@rooms" } },
    ],
    organizer: null,
    name: "Plans & more",
    othersCanView: false,
  }).split("?");
  expect(path).toBe("/event");
  expect(parseQuery(query)).toEqual({
    startTs: "1773133200000",
    endTs: "1773133200000",
    isAllDay: "1",
    attendees: ["ann@example.com", "bob@example.com"],
    resources: "crane@rooms",
    name: "Plans & more",
    othersCanView: "0",
  });
});
