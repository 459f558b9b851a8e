/*
 * Drives the panel that edits one calendar in a loaded page, then checks the requests that reached
 * the sample server, the calendars it holds and what the panel still shows. `open` prepares each
 * test: it loads the week with the panel in its address and adds locators, actions and readers of
 * the server's log to the page. Held requests set the moment at which an answer comes, so that
 * steps can be put between a question and its answer. The log grows during a test, so expected
 * counts include what earlier steps have sent.
 */
import { expect, it } from "vitest";
import { type LoadedCalendar, openCalendar } from "../../../host/calendar/openCalendar.ts";
import { COLLEAGUE, CONCERTS, FAMILY, OWN, RUNNING } from "../../../host/calendar/sample/layers.ts";
import type { ModelName } from "../../server/models/models.ts";

const THEO = "theo.lang@staff.example.com";
const SOFIA = "sofia.antunes@staff.example.com";

const toPath = (id: number) => `/week?sidebar=editLayer&sidebarLayerId=${id}`;

/**
 * Resolves only when the Save button is there, so a test can use the panel at once. Whatever
 * `prepare` does is left to `openCalendar`, which receives it unchanged.
 */
async function open(id = FAMILY, prepare?: (page: LoadedCalendar) => void) {
  const page = await openCalendar(toPath(id), { prepare });
  const { view, site } = page;
  const save = view.locator(".qa-EditLayer-Save");
  await save.waitFor({ timeout: 10_000 });
  return {
    ...page,
    view,
    server: site.server,
    save,
    input: view.locator(".qa-LayerParticipants input").first(),
    showAccess: () => view.locator(".qa-EditLayer-TabAccess").click(),
    pickColor: (index: number) => view.locator(".qa-ColorPicker-Color").nth(index).click(),
    /** By the left column. */
    async openOther(name: string) {
      const row = view.locator(".qa-AsideLayers_Layers-Layer", { hasText: name });
      await row.hover();
      await row.locator(".qa-AsideLayers_Layers-LayerSettings").click();
      // The name in the field shows that the panel has changed calendars. Without this wait the
      // next step could still act on the former one. It needs the calendar's full saved name,
      // while the row above is found by a part of it.
      await expect.poll(() => view.locator(".qa-LayerName input").inputValue()).toBe(name);
    },
    hold: (model: ModelName, failure = {}) => site.server.hold(model, failure),
    // Counts from the opening of the page, including requests that are held or fail.
    countAsked: (model: ModelName) => site.server.log.filter(({ name }) => name === model).length,
    // Gives the parameters of each attempt to save, in the order sent, whether or not the server
    // agreed.
    getSaved: () =>
      site.server.log.flatMap(({ name, params }) =>
        name === "do-update-layer" ? [Object(params)] : [],
      ),
    // Reads what the server holds, not what the panel shows. It is undefined for an unknown id,
    // and a new array otherwise, so sorting it changes nothing on the server.
    getAccess: (id: number) =>
      site.server.calendar.layers
        .find((layer) => layer.id === id)
        ?.participants.map(({ email, permission }) => `${email} ${permission}`),
  };
}

it("gives nobody access to the calendar that was opened while he was looked up", async () => {
  const page = await open();
  const before = page.getAccess(RUNNING);
  // The first round leaves the calendar during a look-up without saving, the second after a click
  // on Save. In both, the answer comes when another calendar is shown.
  for (const isSaved of [false, true]) {
    const release = page.hold("find-users-and-resources");
    if (isSaved) {
      await page.openOther("Family");
      await page.pickColor(3);
    }
    await page.showAccess();
    // Answers are remembered.
    await page.input.fill(isSaved ? SOFIA : THEO);
    await page.input.press("Enter");
    // The calendar may be left only once the question is under way. The log keeps the first
    // round's request, hence 1 and then 2.
    await expect.poll(() => page.countAsked("find-users-and-resources")).toBe(isSaved ? 2 : 1);
    if (isSaved) {
      await page.save.click();
    }
    await page.openOther("Running plan");
    // What was to be saved is, also when its panel has gone.
    await expect
      .poll(() => page.getAccess(FAMILY))
      .toEqual(["jonas@lind.example edit", ...(isSaved ? [`${SOFIA} list`] : [])]);
    // The answer arrives with "Running plan" in the panel. The pause gives it time to be added
    // there by mistake, which the checks after the loop would notice.
    release();
    await page.view.waitForTimeout(200);
  }
  // A late answer must not count as a change to this calendar, so there is nothing to save until a
  // colour is picked.
  expect(await page.save.isDisabled()).toBe(true);
  await page.pickColor(4);
  await page.save.click();
  await expect
    .poll(() => page.getSaved().map(({ id, name }) => [id, name]))
    .toEqual([
      [FAMILY, "Family"],
      [RUNNING, "Running plan"],
    ]);
  // Participants are sent only if they differ from those the form began with, so their absence
  // shows that nobody slipped into this form.
  expect(page.getSaved()[1]).not.toHaveProperty("participants");
  expect(page.getAccess(RUNNING)).toEqual(before);
});

it("saves with whoever still stands in the input, and with those who came while another tab was shown", async () => {
  const page = await open();
  await page.pickColor(3);
  await page.showAccess();
  const releaseFirst = page.hold("find-users-and-resources");
  await page.input.fill(SOFIA);
  // Sofia's address is left in the input without Enter: going to another tab has to be enough to
  // take it.
  await page.view.locator(".qa-EditLayer-TabSettings").click();
  await page.showAccess();
  // Also when nobody can say who he is.
  const release = page.hold("find-users-and-resources", { error: { name: "down" } });
  // The spaces around the address must go: the list expected below has it without them.
  await page.input.fill(` ${THEO} `);
  await page.save.click();
  releaseFirst();
  await page.view.waitForTimeout(100);
  // One look-up has been answered and the other has not, so saving still has to wait.
  expect(page.getSaved()).toEqual([]);
  release();
  await expect
    .poll(() => page.getAccess(FAMILY))
    .toEqual(["jonas@lind.example edit", `${SOFIA} list`, `${THEO} list`]);
  // Three are Jonas, Sofia, whose look-up ended while saving waited, and Theo, whose look-up
  // failed.
  expect(page.getSaved()[0]).toMatchObject({ participantsCount: 3 });
  await expect.poll(() => page.save.count()).toBe(0);
});

it("gives access to two people whose addresses are typed one after the other", async () => {
  const page = await open();
  await page.showAccess();
  const release = page.hold("find-users-and-resources");
  await page.input.pressSequentially(SOFIA);
  // Somebody who types fast hits the next letter before letting go of Enter. The input must
  // therefore be free when the key goes down, or the "t" would be lost or join the first address.
  // The rest of Theo's address follows without its first letter.
  await page.view.keyboard.down("Enter");
  await page.view.keyboard.press("t");
  await page.view.keyboard.up("Enter");
  await page.input.pressSequentially(THEO.slice(1));
  await page.input.press("Enter");
  await page.save.click();
  release();
  await expect
    .poll(() => page.getAccess(FAMILY)?.sort())
    .toEqual(["jonas@lind.example edit", `${SOFIA} list`, `${THEO} list`]);
});

it("takes an address for nobody else, whatever is suggested", async () => {
  const page = await open();
  await page.showAccess();
  const rows = page.view.locator(".qa-LayerParticipants-Row");
  const items = page.view.locator(".qa-Suggest-Item");
  // He is listed already: others are offered.
  await page.input.pressSequentially("jonas@lind.example");
  await page.view.waitForTimeout(300);
  await page.input.press("Enter");
  await page.input.fill("theo");
  await items.first().waitFor();
  // Never released: the suggestions for the address typed next do not come, so Enter is pressed
  // with those for "theo" as the latest answer.
  page.hold("suggest-contacts");
  const asked = page.countAsked("suggest-contacts");
  await page.input.fill("somebody@else.example");
  // Else the next question would be the one that gets no answer.
  await expect.poll(() => page.countAsked("suggest-contacts")).toBe(asked + 1);
  await page.input.press("Enter");
  // Jonas and the typed address. A third row would mean that Enter had also added Jonas again or
  // taken a suggestion.
  await expect.poll(() => rows.count()).toBe(2);
  expect(await rows.last().textContent()).toContain("somebody");
  expect(await page.input.inputValue()).toBe("");

  await page.input.fill("theo");
  await items.first().waitFor();
  await page.input.press("Enter");
  await expect.poll(() => rows.allTextContents()).toContainEqual(expect.stringContaining("Theo"));
  // Three rows after two look-ups: pressing Enter on the address already listed added no row.
  expect([await rows.count(), page.countAsked("find-users-and-resources")]).toEqual([3, 2]);

  // Nothing is saved without whoever is meant.
  expect(await page.save.isEnabled()).toBe(true);
  // A bare name is not an address. Leaving the input shows the error and blocks Save, which was
  // possible a moment before.
  await page.input.fill("Sofia");
  await page.input.blur();
  await page.view.getByText("Enter a suitable email address").waitFor();
  expect(await page.save.isDisabled()).toBe(true);
});

it("changes the reminders of present events only where that was asked for", async () => {
  const page = await open();
  const { server, view } = page;
  const yes = view.locator(".qa-Confirm-Agree");
  const add = view.locator(".qa-NotificationsField-Add");
  await add.click();
  await page.save.click();
  // Set before the user agrees, as that click sends the request. The refusal keeps the panel open,
  // with the added reminder still in it.
  server.disturb("do-update-layer", { error: { name: "down" } });
  await yes.click();
  await expect.poll(() => page.getSaved()).toHaveLength(1);
  // Taken back: only the colour is new.
  await view.locator(".qa-NotificationsFieldItem-Delete").last().click();
  await page.pickColor(3);
  server.disturb("do-update-layer", { error: { name: "down" } });
  // No question is answered here: the reminders are again those the form began with, so the
  // request goes out at once and leaves present events alone.
  await page.save.click();
  await expect.poll(() => page.getSaved()).toHaveLength(2);

  await page.openOther("Running plan");
  await add.click();
  await page.save.click();
  await view.locator(".qa-Confirm-Disagree").click();
  await expect
    .poll(() => page.getSaved().map(({ id, applyNotificationsToEvents: all }) => [id, all]))
    .toEqual([
      [FAMILY, true],
      [FAMILY, false],
      [RUNNING, false],
    ]);
});

it("stays open with what was typed until the server has agreed", async () => {
  const page = await open();
  const { view } = page;
  const name = view.locator(".qa-LayerName input");
  // Tries the closing button, Escape, a click outside the panel and the browser's way back. While
  // a request runs, none of them may take the panel out of the address.
  const leave = async () => {
    await view.locator(".qa-SidebarsHeader-Closer").click();
    await view.keyboard.press("Escape");
    await view.mouse.click(1000, 500);
    await view.evaluate(() => history.back());
    await expect.poll(() => view.url()).toContain("editLayer");
  };
  // So that the way back leads to the calendar.
  await view.locator(".qa-SidebarsHeader-Closer").click();
  await page.openOther("Family");
  await name.fill("Relatives");
  const refuse = page.hold("do-update-layer", { error: { name: "down" } });
  await page.save.click();
  // Leaving is tried only after the request is logged, since the panel may be closed freely before
  // that.
  await expect.poll(() => page.getSaved()).toHaveLength(1);
  await leave();
  refuse();
  await view.getByText("Something went wrong").waitFor();
  expect(await name.inputValue()).toBe("Relatives");

  const agree = page.hold("do-update-layer");
  await page.save.click();
  await expect.poll(() => page.getSaved()).toHaveLength(2);
  await leave();
  agree();
  await view.getByText("Changes saved.").waitFor();
  await expect.poll(() => name.count()).toBe(0);
});

it.each([
  ["the owner's", OWN, ["Settings", "Access", "Export"], ["iCal", "HTML", "CalDAV"]],
  ["one that may be edited", COLLEAGUE, ["Settings", "Export"], ["CalDAV"]],
  ["a subscription", CONCERTS, ["Settings", "Export"], ["iCal", "HTML", "CalDAV"]],
])("shows of %s calendar what is its reader's", async (_, id, tabs, addresses) => {
  // Every calendar gets a token, and those of others the right to edit. What differs between the
  // rows then comes from the kind of calendar, not from a missing token: the colleague's has one
  // too, yet offers CalDAV alone.
  const { view } = await open(id, ({ site }) => {
    for (const layer of site.server.calendar.layers) {
      layer.token = "secret";
      layer.perm = layer.isOwner ? null : "edit";
    }
  });
  expect(await view.locator(".qa-EditLayer [role=tab]").allTextContents()).toEqual(tabs);
  await view.locator(".qa-EditLayer-TabExport").click();
  const fields = view.locator("[class*=qa-EditLayerExport-Field]");
  await expect.poll(() => fields.allTextContents()).toEqual(addresses);
});

it("deletes a calendar with its events only for who types its name", async () => {
  const page = await open(RUNNING);
  const { view, server } = page;
  await view.locator(".qa-EditLayerDelete-Button").click();
  await view.locator(".qa-EditLayerDelete-RelocateCheckbox").click();
  const input = view.locator(".qa-EditLayerDelete-LayerNameInput input");
  await input.fill("Running");
  await input.press("Enter");
  // Part of the name is not enough, neither for the button nor for Enter.
  expect(await view.locator(".qa-EditLayerDelete-ModalButtonDelete").isDisabled()).toBe(true);
  // A space at the end is forgiven.
  await input.fill("Running plan ");
  await input.press("Enter");
  await expect.poll(() => page.save.count()).toBe(0);
  const sent = server.log.find(({ name }) => name === "do-delete-layer");
  // The request names no other calendar to take the events, and nothing was saved on the way.
  expect([sent?.params, page.getSaved()]).toEqual([{ id: RUNNING }, []]);
});
