// First of all: the modules below read the page.
import "../../../host/calendar/playedPage.ts";
import { expect, it } from "vitest";
import { setDuringTest } from "../../../host/calendar/openForm.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import {
  getCaldavAddress,
  getFrameCode,
  getHtmlAddress,
  getPublicAddress,
  getSecretAddress,
} from "./layerLinks.ts";

// Programs cut names, also in the middle of an emoji.
const layer = { id: 7, name: "A&B #1\uD83C", token: "secret" };
/**
 * The view becomes part of the embed path, and the "@" shows whether the e-mail is encoded.
 */
const reader = { defaultView: "month", tz: "Europe/Berlin", email: "nora@lind.example" } as const;

it("writes the addresses as the server reads them", () => {
  // Given without a scheme, so the CalDAV address expected below has to gain "https:".
  setDuringTest(AppConfig, { urls: { caldav: "//caldav.example.com" } });
  const embed = "https://calendar.test/embed/month?";
  // In the name, "&" becomes %26, the space %20 and "#" %23, or they would break up the query. The
  // lone half of an emoji becomes %EF%BF%BD, the replacement character, where plain
  // `encodeURIComponent` would throw. The slash of the time zone stays.
  const publicAddress = `${embed}&layer_ids=7&tz_id=Europe/Berlin&layer_names=A%26B%20%231%EF%BF%BD`;
  expect(getSecretAddress(layer, reader)).toBe(`${embed}private_token=secret&tz_id=Europe/Berlin`);
  expect(getPublicAddress(layer, reader)).toBe(publicAddress);
  expect(getFrameCode(layer, reader)).toBe(
    `<iframe src="${publicAddress}" width="800" height="450" frameborder="0" style="border: 1px solid #eee"></iframe>`,
  );
  expect(getHtmlAddress(layer, reader)).toBe(
    "https://calendar.test/export/html.xml?private_token=secret&tz_id=Europe/Berlin&limit=30",
  );
  expect(getCaldavAddress(layer, reader)).toBe(
    "https://caldav.example.com/calendars/nora%40lind.example/events-7/",
  );
});
