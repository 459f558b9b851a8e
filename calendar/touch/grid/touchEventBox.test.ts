/*
 * Checks the box sizes and the place names by tables of cases. The English texts are loaded first,
 * since the floor is worded through Localizer.
 */
import { beforeAll, expect, test } from "vitest";
import { Localizer } from "../../core/texts/Localizer.ts";
import { getEventPlace, getTouchEventBox } from "./touchEventBox.ts";

beforeAll(() => Localizer.load("en"));

// 22 and 23, and 28 and 29, lie on either side of a change of size. At 11 pixels the content is
// held at one line's height.
test.each([
  [11, "s", 11, 1],
  [22, "s", 20, 1],
  [23, "m", 15, 1],
  [28, "m", 20, 1],
  [29, "l", 15, 1],
  [53, "l", 39, 2],
  [60, "l", 46, 3],
])("%i pixels hold the size %s", (height, size, contentHeight, lines) => {
  expect(getTouchEventBox(height)).toMatchObject({ size, contentHeight, lines });
});

const inOffice = (officeId: number, name: string, more = {}) => ({
  officeId,
  resource: { email: "", name, ...more },
});
const rooms = [
  inOffice(1, "Heron", { officeName: "Spree Yard", floor: 0 }),
  inOffice(2, "Crane", { officeName: "Pier" }),
];

// No room belongs to office 3, so the first one stands in, and its floor 0 is still named.
test.each([
  ["", rooms, 2, "Crane (Pier)"],
  ["", rooms, 3, "Heron (Spree Yard, 0 floor)"],
  ["Boathouse", rooms, 2, "Boathouse"],
  ["", [{ officeId: 1, resource: null }], 1, undefined],
  ["", [], 1, undefined],
])("names the place %o, or the room in the user's office", (location, resources, office, place) => {
  expect(getEventPlace({ location, resources }, office)).toBe(place);
});
