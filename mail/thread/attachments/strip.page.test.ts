/*
 * Drags the row of a long strip on the real page, then taps a tile. Requests for previews must
 * grow without repeats and without a tap being reported, and the place sent with a tap must agree
 * with the attachmentFrame command.
 */
import { expect, it } from "vitest";
import { openPage } from "../../../host/openPage.ts";

const message = {
  mid: "m",
  timestamp: 1,
  read: true,
  labels: [],
  fields: { from: [], to: [], cc: [], hidden: [] },
  body: "Hello",
  attachments: Array.from({ length: 30 }, (_, hid) => ({ hid: String(hid), name: `File ${hid}` })),
};

it("brings previews while a finger moves the row, and takes no tap for it", async () => {
  const page = await openPage("mail/thread");
  await page.call("thread.addMessages", [message], false);
  // Each request holds the mid and then the hids; the mid is dropped and the rest joined into one
  // list.
  const asked = async () => (await page.sent("attachment.preview")).flatMap(([, ...hids]) => hids);
  expect(await asked()).toEqual(["0", "1", "2", "3", "4"]);

  await page.drag(".message-attachment", { x: -300, y: 0 }, 100);
  await expect.poll(async () => (await asked()).length).toBeGreaterThan(5);
  expect(new Set(await asked()).size).toBe((await asked()).length);
  expect(await page.sent("attachment.tapped")).toEqual([]);

  // Lets the row come to rest, since the frame is measured after the tap and would differ if the
  // tile still moved.
  await page.view.waitForTimeout(500);
  await page.tap("#m5");
  const frame = await page.call("thread.attachmentFrame", "m", "5");
  const [, , hid, ...edges] = (await page.sent("attachment.tapped"))[0] ?? [];
  expect(hid).toBe("5");
  // The first four values after the hid are top, right, bottom and left, in the order of the
  // frame's string.
  expect(edges.slice(0, 4).join()).toBe(frame);
});
