/*
 * Drives the development host in a real browser and checks that its pages work together: mail
 * threads, the compose sheet, the services curtain and the calendar. One host and one browser
 * serve all tests, while each test gets a fresh page on the host's start address. The tests click
 * what a reader sees, partly in the outer page and partly in the frame within it, so they depend
 * on the sample mails and their wording.
 */
import { readFile, stat } from "node:fs/promises";
import { join } from "node:path";
import { type Browser, chromium, type Page } from "playwright";
import { afterAll, beforeAll, beforeEach, expect, inject, it, onTestFinished } from "vitest";
import { findChromium } from "../build/findChromium.ts";
import { root } from "../build/root.ts";
import { createHosts, getAddress } from "./server.ts";

// A folder of its own: the host builds the pages at every load.
const { mail: host } = createHosts(`${inject("pagesFolder")}-host`);
let browser: Browser;
let view: Page;

beforeAll(async () => {
  // Port 0 lets the system pick a free one; getAddress can tell it only once the host listens,
  // hence the wait.
  await new Promise<void>((resolve) => host.listen(0, "localhost", resolve));
  browser = await chromium.launch({ executablePath: findChromium() });
});
// The browser goes first, so that its pages no longer hold connections when the host closes.
afterAll(async () => {
  await browser.close();
  host.close();
});
beforeEach(async () => {
  // A page made directly by the browser has a context of its own, so cookies and storage do not
  // pass from one test to the next.
  view = await browser.newPage({ viewport: { width: 1440, height: 900 } });
  await view.goto(getAddress(host));
});

/**
 * Matches a part of the button's name, so a piece of the subject is enough; `choose` needs the
 * whole name.
 */
const open = (subject: string) => view.getByRole("button", { name: subject }).click();
/**
 * Looks the frame up anew at each use, so it still works after the frame has loaded another page.
 */
const thread = () => view.frameLocator("iframe");
const choose = (name: string) => view.getByRole("button", { name, exact: true }).click();

it("has the files of pages that are open since it was last started", async () => {
  // A second host with a folder of its own, asked for a file before any page was opened on it.
  const { mail } = createHosts(`${inject("pagesFolder")}-again`);
  await new Promise<void>((resolve) => mail.listen(0, "localhost", resolve));
  onTestFinished(() => void mail.close());
  const response = await fetch(`${getAddress(mail)}mail/suggest/assets.json`);
  expect(response.status).toBe(200);
});

it("shows the pages that are shipped, which any web server may read", async () => {
  const folder = inject("pagesFolder");
  // The mask drops the bits for the file type and leaves the permissions: the owner may write, all
  // others may read and enter.
  expect((await stat(folder)).mode & 0o777).toBe(0o755);
  const shipped = await readFile(join(folder, "mail/thread/thread.js"), "utf8");
  // A build for development names the file of each component.
  expect(shipped).not.toContain(join(root, "mail/thread"));
  const shown = await fetch(`${getAddress(host)}mail/thread/thread.js`);
  // Compares to a boolean, so that a failure does not print two whole scripts.
  expect((await shown.text()) === shipped).toBe(true);
});

it("brings an older message and deletes it, all with the mouse", async () => {
  await open("12 and 13 June");
  await thread().getByText("Малый пульт").click();
  await thread().getByText("В прошлом году кабель").waitFor();
  // Counted from 0, so this is the second message's menu; the wait before it makes sure that the
  // older message is there.
  await thread().getByLabel("WEMU_ReactMessageHeaderControlsMore").nth(1).click();
  await choose("Delete");
  await thread().getByText("В прошлом году кабель").waitFor({ state: "detached" });
  await view.getByText("operation.selected").waitFor();
});

it("takes a smart reply to a mail that was read, and sends it", async () => {
  await open("Cinema tonight?");
  const answer = thread().getByText("Yes, please get them!");
  await answer.waitFor();
  // Waits until the mail is marked as read, since the reply is to be taken after that change.
  await thread().locator(".unread_ico").first().waitFor({ state: "detached" });
  await answer.click();
  await thread().getByLabel("WEMU_ReactQuickReplySend").click();
  // The sent answer joins the thread some time after the click, so the count is polled until it
  // reaches 2.
  await expect.poll(() => thread().locator("[data-mid]").count()).toBe(2);
});

it("writes on in the sheet for an answer, line by line", async () => {
  await open("Cinema tonight?");
  await thread().getByRole("textbox").click();
  await view.keyboard.type("Yes, two tickets");
  await view.keyboard.press("Enter");
  await view.keyboard.press("Enter");
  await view.keyboard.type("See you at eight");
  await thread().getByLabel("WEMU_ReactQuickReplyComposeButton").click();
  const text = view.getByRole("dialog").getByRole("textbox");
  // Both presses of Enter must survive the move to the sheet, the empty line included.
  await expect.poll(() => text.inputValue()).toBe("Yes, two tickets\n\nSee you at eight");
  // Typed without a click: it lands at the end only if the sheet has taken the focus and put the
  // caret behind the text.
  await view.keyboard.type("!");
  expect(await text.inputValue()).toBe("Yes, two tickets\n\nSee you at eight!");
});

it("translates a message and shows the original again", async () => {
  await open("Confirmación");
  await thread().getByText("Translate", { exact: true }).click();
  await thread().getByText("The keys are at the village bakery").waitFor();
  await thread().getByText("Show original").click();
  // The original must come back from the translation without the mail being opened again.
  await thread().getByText("Las llaves están").waitFor();
});

it("stays on the page when a link or a form would leave it", async () => {
  await open("Everything that rolls is cheaper");
  await thread().getByText("To the bicycles").click();
  // The outer page reports the address in place of going there.
  await view.getByText("The browser opens https://two-wheels.example/sale").waitFor();
  await open("How was your visit?");
  await thread().getByRole("button", { name: "Search" }).click();
  await view.getByText("The browser opens https://www.dentist-am-markt.example/appo").waitFor();
  // The mail is still shown after the form was sent, so the frame has not left it.
  await thread().getByText("look up your next appointment").waitFor();
});

it("fills every template value from its settings", async () => {
  await view.getByLabel("dark-theme").check();
  await thread().locator("body.is-dark-theme").waitFor();
  await view.getByLabel("tablet").check();
  // Polled because the frame takes its new width only after the box is checked.
  await expect.poll(() => view.locator("iframe").evaluate((frame) => frame.clientWidth)).toBe(820);
});

it("answers the services curtain, which has a policy of its own", async () => {
  await open("pandrel");
  await view.getByLabel("iOS").check();
  // The count of 3 is the calendar's in `sampleNotifications`. After the click the exact name
  // "Calendar" must appear, which shows that the count is gone.
  await thread().getByRole("button", { name: "Calendar 3 new" }).click();
  await thread().getByRole("button", { name: "Calendar", exact: true }).waitFor();
});

it("answers a mail between its lines, also after the theme has changed", async () => {
  await open("12 and 13 June");
  await open("mail/compose");
  await thread().getByText("Show quoted text").click();
  await thread().getByText("Agreed, I'll order it.").click();
  // Home and Enter open a line above the quoted sentence, where the answer goes.
  await view.keyboard.press("Home");
  await view.keyboard.press("Enter");
  await view.keyboard.type("Which one?");
  await view.getByLabel("dark-theme").check();
  // Finding the typed words under the dark theme proves that the text outlived the change; the
  // click puts the caret back for the inserted text.
  await thread().locator("body.is-dark-theme").getByText("Which one?").click();
  await choose("Insert text");
  await choose("Thank you!");
  await thread().getByText("Thank you!").waitFor();
  await choose("New mail");
  // A new mail must start without the text of the one before.
  await thread().getByText("Thank you!").waitFor({ state: "detached" });
});

it("opens the calendar with its token, and hands it a new one when that has expired", async () => {
  await choose("calendar");
  await view.getByRole("button", { name: "Expire token" }).click();
  await choose("Refresh offline copy");
  // The number in the token tells the renewed one from the expired one.
  await view.getByText('["sample-token-2"]').waitFor();
  await view.getByText("CACHE_READY").first().waitFor();
});
