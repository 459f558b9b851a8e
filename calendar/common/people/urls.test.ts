/*
 * Checks the links made from map bookmarks and mail addresses, against short made-up bases.
 */
import { beforeAll, expect, test } from "vitest";
import { mergeConfig } from "../../core/runtime/appConfig.ts";
import { getConferenceRoomMapUrl, getOrganizationMapUrl, getScheduleUrl } from "./urls.ts";

// The links read their bases from the shared config when called, so it is filled before the first
// test.
beforeAll(() => mergeConfig({ urls: { maps: "//maps", conferenceRoomMap: "//rooms" } }));

test.each([
  ["quarnelbm1://org?oid=1234", "//maps/org/1234"],
  ["quarnelbm1://?ll=1%2C2&z=17", "//maps?ll=1%2C2&z=17"],
  ["https://elsewhere.example/?text=a+b", "//maps?text=a+b"],
  ["", null],
])("the bookmark %j leads to %j", (uri, url) => expect(getOrganizationMapUrl(uri)).toBe(url));

test("a room's address is enough to find it", () => {
  // The part before the @ names the room.
  const email = "room1@example.com";
  expect(getConferenceRoomMapUrl({ email })).toBe("//rooms/room1");
  expect(getConferenceRoomMapUrl({ email, mapUrl: "//own" })).toBe("//own");
  expect(getScheduleUrl("a?b@example.com")).toBe("/schedule/a%3Fb@example.com");
});
