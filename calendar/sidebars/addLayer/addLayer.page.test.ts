/*
 * Drives the calendar page against a sample server and checks both what the user sees and which
 * requests were sent. Each test opens an address that already shows the wanted panel or dialog,
 * acts through the qa- classes, and then reads the server's log or its calendars. Waiting is done
 * by polling or by waiting for text, since answers arrive after the click.
 */
import { expect, it } from "vitest";
import { openCalendar } from "../../../host/calendar/openCalendar.ts";
import { OWN } from "../../../host/calendar/sample/layers.ts";

/**
 * Builds a file in memory with one event. The name serves as file name and as summary: "Second"
 * gives Second.ics and an event "Second" that can be looked for in the grid.
 */
const ics = (name: string) => ({
  name: `${name}.ics`,
  mimeType: "text/calendar",
  buffer: Buffer.from(
    `BEGIN:VEVENT\r\nSUMMARY:${name}\r\nDTSTART:20260611T180000\r\nDTEND:20260611T190000\r\nEND:VEVENT`,
  ),
});

/**
 * Opens the page and adds two ways to look at the server: findLayer reads its calendars as they
 * are at the call, getSent returns the parameters of every logged request with that name, in the
 * order of the log.
 */
async function open(path: string) {
  const { view, site } = await openCalendar(path);
  return {
    view,
    site,
    findLayer: (name: string) => site.server.calendar.layers.find((layer) => layer.name === name),
    getSent: (name: string) =>
      site.server.log.flatMap((request) => (request.name === name ? [request.params] : [])),
  };
}

it("keeps what was typed, chosen and sent while the tabs change", async () => {
  const { view, site, getSent, findLayer } = await open("/week?sidebar=addLayer");
  const create = view.locator(".qa-AddLayerNew-Create");
  const [toNew, toImport] = ["New", "Import"].map((tab) => view.locator(`.qa-AddLayer-Tab${tab}`));
  await view.locator(".qa-LayerName input").fill("Choir");
  await toImport?.click();
  await view.locator(".qa-LayerIcs input").setInputFiles(ics("Rehearsal"));
  // The answer is held back until release, so the tabs can change while the request is still under
  // way.
  const release = site.server.hold("do-create-layer");
  await toNew?.click();
  await create.click();
  await toImport?.click();
  await expect.poll(() => view.locator(".qa-LayerIcs").textContent()).toContain("Rehearsal.ics");
  await toNew?.click();
  // The fields were removed and rendered again in between; a button that is still disabled shows
  // that the form kept its pending submit.
  expect(await create.isDisabled()).toBe(true);
  release();
  // The button disappears with the panel, which closes only after the server has agreed.
  await expect.poll(() => create.count()).toBe(0);
  // One request in spite of the tab changes, and not the default calendar, because the box starts
  // unchecked when there already is one.
  expect([getSent("do-create-layer").length, findLayer("Choir")?.isDefault]).toEqual([1, false]);
});

it("imports the file that was chosen last into the calendar that is shown", async () => {
  const { view, getSent } = await open("/week?sidebar=addLayer&sidebarTab=import");
  const button = view.locator(".qa-AddLayerImport-Import");
  await button.waitFor();
  // No file has been chosen yet, so the form is not valid.
  expect(await button.isDisabled()).toBe(true);
  // The second choice has to replace the first, in the form as well as in the request.
  for (const name of ["First", "Second"]) {
    await view.locator(".qa-LayerIcs input").setInputFiles(ics(name));
  }
  await button.click();
  await view.locator(".qa-GridEvent", { hasText: "Second" }).first().waitFor();
  const [form] = getSent("do-import-ics") as FormData[];
  // For an existing calendar only its reference is sent, without name or colour.
  expect(JSON.parse(String(form?.get("layer")))).toEqual({ reference: OWN });
});

it("subscribes by the key Enter to an address without its spaces", async () => {
  const { view, findLayer } = await open("/week?sidebar=addFeed");
  const input = view.locator(".qa-LayerUrl input");
  // Enter is pressed on an empty field and then on a word that is no address; the field must
  // survive both, as the next steps still type into it.
  await input.press("Enter");
  await input.fill("boathouse");
  await input.press("Enter");
  await view.getByText("Not a suitable address").waitFor();
  await input.fill(" https://choir.example/dates.ics ");
  await input.press("Enter");
  await expect.poll(() => input.count()).toBe(0);
  // No name was typed, so the calendar is found under the substitute name, and its address has
  // lost the outer spaces.
  expect(findLayer("Untitled")).toMatchObject({
    type: "feed",
    feedUrl: "https://choir.example/dates.ics",
  });
});

it.each([
  ["a colleague's calendar", "private_token=sample-token-201", "do-share-layer"],
  ["a feed", "ics=https%3A%2F%2Fchoir.example%2Fdates.ics", "do-create-ics-feed"],
])("adds %s by a link only when it is agreed to", async (_, query, model) => {
  // The encoded name decodes to <b>Theo</b>. The texts expected below contain the tags as plain
  // characters, so the name must not be rendered as markup.
  const link = `/week?layer_ids=201&layer_name=%3Cb%3ETheo%3C%2Fb%3E&${query}`;
  const { view, getSent } = await open(`${link}&modal=confirmSharing`);
  await view.getByText('"<b>Theo</b>" will be added').waitFor();
  // Opening the link alone must send nothing; the request may follow only after the click on
  // agree.
  expect(getSent(model)).toEqual([]);
  await view.locator(".qa-Confirm-Agree").click();
  await view.getByText('Added "<b>Theo</b>" calendar.').waitFor();
  expect(getSent(model)).toHaveLength(1);
  // Closing removes the dialog from the address and leaves the other parameters in place.
  const { searchParams } = new URL(view.url());
  expect([searchParams.has("modal"), searchParams.get("layer_ids")]).toEqual([false, "201"]);
});
