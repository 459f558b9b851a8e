import { expect, it } from "vitest";
import { missingPreviews } from "./missingPreviews.ts";

it.each([
  { at: "the start", offset: 0, found: "01234" },
  // The first and the eighth tile begin exactly on the edges.
  { at: "300 px", offset: 300, found: "23456" },
  { at: "the end", offset: 1000, found: "789" },
])("finds what is near the visible part at $at", ({ offset, found }) => {
  const attachments = Array.from("0123456789", (hid) => ({ hid }));
  const missing = missingPreviews(attachments, { offset, width: 360 });
  expect(missing.map(({ hid }) => hid).join("")).toBe(found);
});

it("finds all that is seen at the end of a long row", () => {
  const attachments = Array.from({ length: 60 }, (_, hid) => ({ hid: String(hid) }));
  // Where the row of a phone ends: three tiles and the gaps around them.
  const missing = missingPreviews(attachments, { offset: 7318, width: 390 });
  expect(missing.map(({ hid }) => hid)).toEqual(["57", "58", "59"]);
});

it("leaves out what is there or on its way", () => {
  const attachments = [{ hid: "a", hasThumbnail: true }, { hid: "b", loading: true }, { hid: "c" }];
  expect(missingPreviews(attachments, { offset: 0, width: 360 })).toEqual([{ hid: "c" }]);
});
