/*
 * Drives the whole suggestion page with the calls that the native application makes, then reads
 * the drawn rows and the messages that the page sends. Each test opens its own page, so numbering
 * begins at 0 again and no list or avatar carries over.
 */
import { expect, it } from "vitest";
import type { LoadedPage } from "../../host/LoadedPage.ts";
import { openPage } from "../../host/openPage.ts";

/**
 * Sent without ids and with underscores in the keys, nested ones included, so the numbering and
 * the renaming of keys are both at work.
 */
const searches = ["invoice", "tickets to Oslo", "passport"].map((text) => ({
  target: "history",
  show_text: text,
  highlights: { show_text: [] },
}));
const ann = {
  id: 7,
  target: "contact",
  display_name: "Ann Lee",
  email: "ann@a.test",
  highlights: { display_name: [{ s: 0, e: 3 }], email: [{ s: 0, e: 3 }] },
};
const subject = {
  id: "s1",
  target: "subject",
  show_text: "Annual report <draft>",
  mail_count_localized: "3&nbsp;messages",
  highlights: { show_text: [{ s: 0, e: 3 }] },
};

const rows = (page: LoadedPage) => page.view.locator(".searchSuggest-link").allInnerTexts();
/**
 * Comparing this count before and after a call shows whether the call made the page report another
 * rendering.
 */
const drawings = async (page: LoadedPage) => (await page.sent("suggest.render.complete")).length;
const wrapper = (page: LoadedPage) => page.view.locator(".searchSuggest-wrapper");

it("says that it is ready, then how long the empty list took", async () => {
  const page = await openPage("mail/suggest");
  const [ready, drawn, ...rest] = await page.messages();
  expect(ready).toEqual(["DOMReady", []]);
  // The start and finish differ from run to run, so they are taken from the message, and only the
  // third number is checked against them.
  const [start, finish, diff] = drawn?.[1].map(Number) ?? [];
  expect(drawn).toEqual([
    "suggest.render.complete",
    [start, finish, Number(finish) - Number(start)],
  ]);
  expect(diff).toBeGreaterThanOrEqual(0);
  expect(rest).toEqual([]);
  // No list has come yet, so the version is still the initial one and the wrapper stays hidden.
  expect(await wrapper(page).getAttribute("data-version")).toBe("-1");
  expect(await wrapper(page).isVisible()).toBe(false);
});

it("shows searches as one list, or contacts and subjects in groups", async () => {
  const page = await openPage("mail/suggest");
  await page.call("suggest.setData", searches);
  expect(await rows(page)).toEqual(["invoice", "tickets to Oslo", "passport"]);
  expect(await wrapper(page).isVisible()).toBe(true);

  // One contact or subject is enough to end the zero suggest: the searches disappear, and contacts
  // stand above subjects although the subject was sent first.
  await page.call("suggest.setData", [subject, ...searches, ann]);
  expect(await rows(page)).toEqual([
    "Ann Lee\nann@a.test",
    "Annual report <draft>\n3\u00a0messages",
  ]);
  const texts = (selector: string) => page.view.locator(selector).allInnerTexts();
  expect(await texts(".searchSuggest-groupTitle")).toEqual(["Contacts", "Subjects"]);
  // The range 0 to 3 marks "Ann" in the name, "ann" in the address and "Ann" in the subject.
  expect(await texts(".msearch-highlight")).toEqual(["Ann", "ann", "Ann"]);

  await page.call("suggest.setData", [subject]);
  expect(await texts(".searchSuggest-groupTitle")).toEqual(["Subjects"]);
});

it("shows three whole lines of a long subject in larger text, too", async () => {
  const page = await openPage("mail/suggest");
  await page.view.addStyleTag({
    content: ":root { --look-body: 400 24px / 33px var(--look-font); }",
  });
  // Without a count the row has a single text element, the one whose height is measured below.
  const long = {
    ...subject,
    mail_count_localized: undefined,
    show_text: "Annual report ".repeat(20),
  };
  await page.call("suggest.setData", [long]);
  const box = await page.view.locator(".searchSuggest-email_single").boundingBox();
  // The repeated text would fill more lines, but the box ends after three of 33 pixels each, at
  // 99.
  expect(box?.height).toBe(3 * 33);
});

it("reports taps with the item's own id", async () => {
  const page = await openPage("mail/suggest");
  await page.call("suggest.setData", searches);
  // The searches were numbered 0, 1 and 2, so the second row reports 1.
  await page.tap(".searchSuggest-item:nth-child(2) .searchSuggest-link");
  await page.call("suggest.setData", [ann]);
  // A drag of 30 pixels goes beyond the row's threshold of 10 and must not count as a tap; only
  // the tap after it reports 7.
  await page.drag(".searchSuggest-link", { x: 30, y: 0 });
  await page.tap(".searchSuggest-link");
  await expect.poll(() => page.sent("suggest.item.click")).toEqual([[1], [7]]);
});

it("draws a new list from its top, but not again for an avatar or the theme", async () => {
  const page = await openPage("mail/suggest");
  // The ids start at 1, since 0 would count as missing and be replaced.
  const many = Array.from({ length: 30 }, (_, id) => ({
    ...ann,
    id: id + 1,
    email: `${id}@a.test`,
  }));
  await page.call("suggest.setData", many);
  const list = page.view.locator(".searchSuggest");
  await list.evaluate((element) => element.scrollTo(0, 300));
  const before = await drawings(page);

  const avatar = page.view.locator(".searchSuggest-avatar").first();
  const ground = () => avatar.evaluate((element) => getComputedStyle(element).backgroundColor);
  // The empty avatar's fafafa is 250, 250, 250; the dark one's 2e303c is 46, 48, 60.
  expect(await ground()).toBe("rgb(250, 250, 250)");
  await page.call("suggest.setDarkTheme", true);
  expect(await ground()).toBe("rgb(46, 48, 60)");
  await page.call("suggest.setAvatar", "0@a.test", {
    type: "monogram",
    monogram: "AL",
    color: "336699",
  });
  expect(await avatar.innerText()).toBe("AL");
  // Neither call moves the version on, so no rendering is reported and the list stays where it was
  // scrolled to.
  expect(await drawings(page)).toBe(before);
  expect(await list.evaluate((element) => element.scrollTop)).toBe(300);

  // The items are the same, but the list has a new version: it is reported once more and starts
  // from its top. The avatar stays, as its address is still among the contacts.
  await page.call("suggest.setData", many);
  expect(await drawings(page)).toBe(before + 1);
  expect(await list.evaluate((element) => element.scrollTop)).toBe(0);
  expect(await avatar.innerText()).toBe("AL");
});

// Each run starts in one theme and switches to the other, so both directions are covered.
it.each([true, false])("changes its ground with the theme, from dark: %s", async (isDark) => {
  const page = await openPage("mail/suggest", { values: { "dark-theme": isDark } });
  const ground = () => page.view.evaluate("getComputedStyle(document.body).backgroundColor");
  const [dark, light] = ["rgb(27, 30, 37)", "rgb(238, 240, 244)"];
  expect(await ground()).toBe(isDark ? dark : light);
  await page.call("suggest.setDarkTheme", !isDark);
  expect(await ground()).toBe(isDark ? light : dark);
});

it("reports scrolling at most twice a second", async () => {
  const page = await openPage("mail/suggest");
  // One record can fill the list because it has no id, and each copy gets a number of its own.
  await page.call("suggest.setData", Array(40).fill(searches[0]));
  // Twenty scrolls 40 milliseconds apart take at least 800, time for two or three reports at two a
  // second.
  await page.view.evaluate(async () => {
    const list = document.querySelector(".searchSuggest");
    for (let step = 1; step <= 20; step++) {
      list?.scrollTo(0, step * 10);
      await new Promise((done) => setTimeout(done, 40));
    }
  });
  // Longer than half a second, so that a report still held back can arrive before the count.
  await page.view.waitForTimeout(600);
  const { length } = await page.sent("suggest.scroll");
  expect([2, 3]).toContain(length);
});
