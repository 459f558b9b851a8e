/*
 * Drives the whole calendar in a browser against a server that the tests can hold back, make fail
 * or change. Most cases begin with `open`, which waits for the left column; the others call
 * `openCalendar` and wait for something of their own. Results are read from the page's address,
 * from what is drawn, and from the requests and messages that were sent. Where a result comes
 * later it is polled for, and a plain `expect` follows a step that has already settled it.
 */
import { expect, it } from "vitest";
import {
  type CalendarOptions,
  type LoadedCalendar,
  openCalendar,
} from "../../host/calendar/openCalendar.ts";

/** The column stands when the calendar does. */
async function open(path: string, options?: CalendarOptions): Promise<LoadedCalendar> {
  const page = await openCalendar(path, options);
  await page.view.locator(".qa-Aside").waitFor({ timeout: 10_000 });
  return page;
}

/** Without what the host and the sagas add to every address. */
function getAddress({ view }: LoadedCalendar): string {
  const { pathname, searchParams } = new URL(view.url());
  searchParams.delete("lang");
  searchParams.delete("uid");
  // Without this choice an address with no parameters left would end in "?". So "/week?lang=ru"
  // gives "/week".
  return searchParams.size > 0 ? `${pathname}?${searchParams}` : pathname;
}

/**
 * Gives the parameters of each save in the order of the log. Comparing the whole list therefore
 * also shows that nothing else had been saved by then.
 */
const getSavedSettings = ({ site }: LoadedCalendar) =>
  site.server.log.flatMap(({ name, params }) =>
    name === "do-update-user-settings" ? [params] : [],
  );

async function choose({ view }: LoadedCalendar, list: string, item: string): Promise<void> {
  await view.locator(`${list} button, ${list} a`).first().click();
  // The item is looked for in the whole page and not inside `list`. The text must fit one item
  // only, as a click on several matches fails.
  await view.locator(".menu__item", { hasText: item }).click();
}

it("begins with the view that was last used, on the day that a link names", async () => {
  const page = await open("/?show_date=2026-07-01", {
    prepare: ({ site }) => {
      site.server.calendar.settings.viewMode = "SCHEDULE";
    },
  });
  await expect.poll(() => getAddress(page)).toBe("/schedule?show_date=2026-07-01");
  page.site.server.calendar.settings.viewMode = "GRID";
  page.site.server.calendar.settings.defaultView = "month";
  // The path differs from the present one, so the page loads anew and reads the settings changed
  // just above. With `GRID` it is `defaultView` that names the view, and the hash has to survive
  // the change of address.
  await page.view.goto("https://calendar.test/#here");
  await expect.poll(() => new URL(page.view.url()).pathname).toBe("/month");
  expect(new URL(page.view.url()).hash).toBe("#here");
});

it("takes the shown person and day along into another view, and keeps the choice", async () => {
  const page = await open("/schedule/amira.nasser@else.example?show_date=2026-06-18&x=1");
  // Without the domain it would be her namesake here.
  const month = "/month/amira.nasser%40else.example";
  await choose(page, ".qa-AsideView", "Month");
  // The person and the day go along, while the parameter `x` is left behind.
  await expect.poll(() => getAddress(page)).toBe(`${month}?show_date=2026-06-18`);
  await expect
    .poll(() => getSavedSettings(page))
    .toEqual([{ defaultView: "month" }, { viewMode: "GRID" }]);
  // A day picked in the small calendar must change the date only: the person stays in the path.
  await page.view.locator(".react-datepicker__day--024").first().click();
  await expect.poll(() => getAddress(page)).toBe(`${month}?show_date=2026-06-24`);
  expect(await page.view.locator(".qa-AsideLayers_Layers").count()).toBe(0);
});

it("begins an event for an hour from the rooms, whatever grid was shown before them", async () => {
  const { view } = await open("/invite?corp=1", {
    // There, new events last all day.
    prepare: ({ site }) => {
      site.server.calendar.settings.defaultView = "month";
    },
  });
  await view.click(".qa-AsideCreateEvent");
  expect(await view.locator(".qa-DatesField-AllDay input").isChecked()).toBe(false);
});

it("leaves for another language with the way back to what was typed", async () => {
  const page = await open("/week?show_date=2026-06-18");
  await choose(page, ".qa-AsideLang", "Ru");
  const find = () => page.site.requests.find((path) => path.startsWith("/login/language"));
  // Until the request has come `find` gives undefined, which fails the check, and the poll tries
  // again.
  await expect.poll(find).toContain("intl=ru&");
  const { searchParams } = new URL(find() ?? "", "https://calendar.test");
  // The way back has to be a full address: `new URL` without a base throws on a relative one, and
  // on the empty string that stands for a missing parameter.
  const back = new URL(searchParams.get("retpath") ?? "");
  expect([
    back.pathname,
    ...["show_date", "persistForm", "lang"].map((name) => back.searchParams.get(name)),
  ]).toEqual(["/week", "2026-06-18", "1", "ru"]);
});

it("leaves a finger the whole links around the choices, which take more room than they show", async () => {
  const { view } = await open("/week", { device: "tablet", environment: { isTouch: false } });
  /** Fails where something else would get the tap. */
  const tryTap = (name: string, y: number) =>
    view
      .locator("footer")
      .getByRole("link", { name })
      .tap({ position: { x: 9, y }, trial: true, timeout: 3000 });
  // With `trial` the point is tested but nothing is tapped, so the page doesn't leave before the
  // second link is tried. The points lie 19 pixels below the top of the first link and 2 pixels
  // below that of the second.
  await tryTap("Mobile version", 19);
  await tryTap("Zelmar", 2);
});

it("shows a calendar only once the server has switched it on", async () => {
  const page = await open("/week");
  const box = page.view.getByRole("checkbox", { name: "Running plan" });
  // The answer is held before the click, or it could come before anyone looks. Waiting for the
  // request comes next, because an unchecked box proves something only once the server has been
  // asked.
  const release = page.site.server.hold("do-toggle-layer");
  await box.click();
  await expect.poll(() => page.asked("do-toggle-layer")).toHaveLength(1);
  expect(await box.isChecked()).toBe(false);
  release();
  await expect.poll(() => box.isChecked()).toBe(true);

  // Now the box is checked and the click asks to switch the calendar off. The server fails, so the
  // box has to stay checked. `asked` still holds the first request, which is why two are awaited.
  page.site.server.disturb("do-toggle-layer", { status: 500 });
  await box.click();
  await expect.poll(() => page.asked("do-toggle-layer")).toHaveLength(2);
  expect(await box.isChecked()).toBe(true);
});

it("opens panels by the address: Back, Escape and a click beside them close them", async () => {
  const page = await open("/week?show_date=2026-06-17");
  const { view } = page;
  // The panel's name is polled for because the address may change after the click has returned;
  // null means that no panel is named.
  const expectSidebar = (name: string | null) =>
    expect.poll(() => new URL(view.url()).searchParams.get("sidebar")).toBe(name);
  await view.click(".qa-Header-Todo");
  await expectSidebar("todo");
  await view.click(".qa-Header-Settings");
  await expectSidebar("settings");
  // The second panel has its own entry in the history, so Back leads to the first panel and not
  // out of the page.
  await view.goBack();
  await expectSidebar("todo");
  await view.keyboard.press("Escape");
  await expectSidebar(null);
  expect(getAddress(page)).toBe("/week?show_date=2026-06-17");

  await view.click(".qa-Header-Todo");
  await expectSidebar("todo");
  // A list above the panel closes first.
  await view.locator(".qa-AsideView button").click();
  // This Escape is for the open list. The panel must outlive it, and the click beside the panel
  // then closes it.
  await view.keyboard.press("Escape");
  await expectSidebar("todo");
  await view.mouse.click(400, 400);
  await expectSidebar(null);

  // From the left column, which covers nothing of the panel.
  const row = view.locator(".qa-AsideLayers_Layers-Layer", { hasText: "Family" });
  await row.hover();
  await row.locator(".qa-AsideLayers_Layers-LayerSettings").click();
  await expectSidebar("editLayer");
  await view.locator("[title='Minimize side panel']").click();
  await expectSidebar(null);
  // Folding the column is the only thing saved in the whole case: opening and closing panels
  // leaves the settings alone.
  await expect.poll(() => getSavedSettings(page)).toEqual([{ isAsideExpanded: false }]);
});

it("is no more than the form of a new event in a page of others, and tells its size", async () => {
  // The embedded form has no left column, so `open` would wait in vain; the form's own button
  // shows that it is ready.
  const page = await openCalendar("/embed/create-event?corp=1", {
    environment: { appType: "android" },
  });
  await page.view.locator(".qa-EventFormPopup-CreateButton").waitFor({ timeout: 10_000 });
  expect(await page.view.locator(".calendar-header").isVisible()).toBe(false);
  expect(await page.sent("DOMReady")).toHaveLength(1);
  // The form may tell its size several times while it is being drawn, so only the last message
  // counts.
  const getSize = async () => (await page.sent("CONTENT_SIZE_CHANGED_CREATE_EVENT")).at(-1);
  const { bottom } = await page.view
    .locator("form")
    .evaluate((form) => ({ bottom: form.getBoundingClientRect().bottom }));
  // The expected height is the form's lower edge, rounded to a whole pixel, and not the height of
  // the window.
  const size = { width: 1280, height: Math.round(bottom) };
  await expect.poll(getSize).toEqual(size);

  // The frame follows, and the form stays as it is.
  await page.view.setViewportSize(size);
  // The last size is the right one already, so polling would succeed at once. Only a pause gives
  // an unwanted later message the time to arrive.
  await page.view.waitForTimeout(300);
  expect(await getSize()).toEqual(size);
  expect(await page.view.locator(".Lamp").count()).toBe(0);
});

it("leaves the keyboard to the page around it when the server has answered", async () => {
  const { view, site } = await openCalendar("/embed/create-event");
  // The new content keeps the address of the page opened before, and the frame's relative address
  // is resolved against it. The input stands for the page around the form.
  await view.setContent('<input><iframe src="/embed/create-event" height="600"></iframe>');
  const create = view.frameLocator("iframe").getByRole("button", { name: "Create" });
  // The failing answer is held until the focus has moved to the outer input. Released earlier, it
  // would find the focus still in the frame and the case would show nothing.
  const release = site.server.hold("create-event", { error: { name: "down" } });
  await create.click({ timeout: 10_000 });
  await view.locator("input").fill("A word to the others");
  release();
  await view.frameLocator("iframe").getByText("Something went wrong").waitFor();
  // Focus could still be taken shortly after the message is drawn, so the check waits a little.
  await view.waitForTimeout(100);
  expect(await view.evaluate(() => document.activeElement?.tagName)).toBe("INPUT");
});

it("offers the zone of the user's place once, if the page knows it", async () => {
  const getModal = ({ view }: LoadedCalendar) => new URL(view.url()).searchParams.get("modal");
  const travel = (geoTimezoneId: string | undefined) =>
    open("/?sidebar=todo", {
      prepare: async ({ site }) => {
        site.values.dynamicConfig = {
          date: { timezoneId: "Europe/Berlin", timezoneOffset: -60, geoTimezoneId },
        };
      },
    });
  const abroad = await travel("Asia/Tokyo");
  await expect.poll(() => getModal(abroad)).toBe("confirmTimezone");
  expect(getAddress(abroad)).toBe("/week?modal=confirmTimezone&sidebar=todo");
  const unknown = await travel(undefined);
  // Without a known zone nothing is offered, and there is no event to wait for: the pause gives a
  // wrong offer time to appear.
  await unknown.view.waitForTimeout(300);
  expect(getModal(unknown)).toBe(null);
});

it("comes to life in the services' own bar, and leaves the user there as the server drew him", async () => {
  const user = '<div class="KWHeader-User KWHeader-User_userNameAtLeft"><b>Nora</b></div>';
  const drawn = `<div class="KWHeaderContainer"><div class="KWHeader">
    <div class="KWHeader-Left"></div><div class="KWHeader-Center"></div>
    <div class="KWHeader-Right">${user}</div></div></div>`;
  const page = await open("/invite", {
    dynamicConfig: { useKWHeader: true, kwHeaderI18n: { calendar: "Calendar", mail: "Mail" } },
    prepare: ({ view }) =>
      view.addInitScript((markup) => {
        // The script runs before the page has a body, so the markup has to wait for this event.
        // The line breaks are taken out because the container is hydrated, and blank text between
        // the elements would not match what React expects there.
        document.addEventListener("DOMContentLoaded", () =>
          document.body.insertAdjacentHTML("afterbegin", markup.replace(/\s*\n\s*/g, "")),
        );
      }, drawn),
  });
  const bar = page.view.locator(".KWHeaderContainer");
  await bar.locator(".qa-Header-Todo").waitFor();
  const users = bar.locator(".KWHeader-User");
  // Comparing the whole markup shows two things: there is exactly one user block, and neither its
  // classes nor its content have been redrawn.
  expect(await users.evaluateAll((all) => all.map(({ outerHTML }) => outerHTML))).toEqual([user]);
  expect(await page.view.locator(".calendar-header").count()).toBe(0);
  await bar.getByText("Calendar").click();
  await expect.poll(() => getAddress(page)).toBe("/week");
});

it("lets another event be begun when the form of the last one didn't come", async () => {
  const page = await open("/week?show_date=2026-06-10");
  const { view } = page;
  const code = /\/EventCreatePopup\..*js$/;
  await view.route(code, (route) => route.abort());
  const free = view.locator("[class*=WeekGridColumn__]").last();
  await free.click({ position: { x: 60, y: 900 } });
  await view.getByText("Something went wrong").waitFor();
  // A popup that failed to load must not leave its traces in the address.
  expect(getAddress(page)).toBe("/week?show_date=2026-06-10");
  // From here on the file can be had again. The same click has to ask for it anew; if the failed
  // load were remembered, the popup would not come.
  await view.unroute(code);
  await free.click({ position: { x: 60, y: 900 } });
  await view.locator(".qa-NewEventPopup").waitFor();
});

it("says whose days they are, also on the way back from one's own", async () => {
  const { view } = await open("/week/amira.nasser?show_date=2026-06-10");
  const name = view.locator("main").getByText("Amira Nasser");
  await name.waitFor();
  await view.locator("a[title=Calendar]").click();
  // The link leads to one's own week, where the name must be gone from the page and not merely
  // hidden. Back has to draw it again.
  await name.waitFor({ state: "detached" });
  await view.goBack();
  await name.waitFor();
});

it("shows who has sent a congratulation above its dialog, which a click in the card leaves open", async () => {
  const { view } = await openCalendar("/week?corp=1");
  await view.getByRole("button", { name: "2022" }).click();
  await view.locator(".User-Name").first().hover();
  const card = view.getByText("Office number");
  // The click lands in the card and must not be taken for one beside the dialog, which would close
  // it. Both are checked afterwards.
  await card.click();
  expect(await card.isVisible()).toBe(true);
  expect(await view.locator(".Modal_visible").count()).toBe(1);
});

it.each([
  ["desktop", "/event?corp=1", "Participants can invite others"],
  ["desktop", "/week?sidebar=editLayer&sidebarLayerId=101", "Default calendar"],
  ["desktop", "/embed", "Add to my calendar"],
  ["phone", "/event", "Participants can invite others"],
] as const)("names all that can be used (%s, %s), for those who hear it", async (...row) => {
  // `last` is a text whose appearance tells that the page is ready to be read.
  const [device, path, last] = row;
  const { view } = await openCalendar(path, { device });
  await view.getByText(last).waitFor({ timeout: 10_000 });
  // In the snapshot a control is a line such as `- button "Create"`. The pattern drops the dash
  // and keeps the role with all that follows it.
  const controls = (await view.locator("body").ariaSnapshot()).match(
    /(?<=- )(textbox|checkbox|radio|button|link|listbox)\b.*/g,
  );
  // Guards the next check, which an empty list would pass. With no match at all `controls` is
  // undefined, and this fails too.
  expect(controls?.length).toBeGreaterThan(5);
  // A control with a name has a quote right after its role, so `button "Create"` is filtered out
  // and a bare `textbox` stays and fails the case.
  expect(controls?.filter((control) => !/^\w+ "/.test(control))).toEqual([]);
});
