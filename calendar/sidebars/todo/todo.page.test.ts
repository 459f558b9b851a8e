/*
 * Drives the to-do sidebar, the day's popup and the phone version in a real browser page against a
 * test server. Each test opens its own page, acts through mouse, keyboard or taps, and then
 * compares what is drawn with what the server holds or was asked. Many of them delay or refuse
 * answers on purpose, since the order of events is what they are about. What happens later is
 * polled for; fixed waits stand where something must not happen.
 */
import { expect, it } from "vitest";
import { inApplication } from "../../../host/calendar/fillCalendar.ts";
import {
  type CalendarOptions,
  type LoadedCalendar,
  openCalendar,
} from "../../../host/calendar/openCalendar.ts";

const ITEM = ".qa-TodoItem, .qa-TouchTodoItem";

/**
 * Returns only when a first to-do is drawn, so it fails for a calendar that has none.
 */
async function open(path = "/week?sidebar=todo", options?: CalendarOptions) {
  const page = await openCalendar(path, options);
  await page.view.locator(ITEM).first().waitFor({ timeout: 10_000 });
  return page;
}

/**
 * Finds only items shown as rows: one that is being edited has no title element and is missing
 * from the result.
 */
const getTitles = ({ view }: LoadedCalendar, list = 0) =>
  view.locator(".qa-TodoList").nth(list).locator(".qa-TodoItem-Title").allTextContents();
/**
 * Counts on the server and not on the page: 1 means saved once, and 2 would show that one draft
 * was sent twice.
 */
const getSaved = ({ site }: LoadedCalendar, title: string) =>
  site.server.calendar.todos.filter((item) => item.title === title).length;

it("takes one to-do after the other, and keeps what the server refuses", async () => {
  const page = await openCalendar("/week");
  const { keyboard } = page.view;
  await page.view.locator(".qa-Header-Todo").click({ timeout: 10_000 });
  const inputs = page.view.locator(".qa-TodoItem-TitleInput input");
  const getTyped = () =>
    inputs.evaluateAll((all) => all.map((one) => one instanceof HTMLInputElement && one.value));
  await page.view.locator(".qa-TodoList-CreateItem").first().click();
  await expect.poll(getTyped).toEqual([""]);
  // The first to-do is refused after a while and the second is accepted late, so both answers
  // arrive while the next title is being typed.
  page.site.server.disturb("do-create-todo-item", { error: { name: "down" }, wait: 300 });
  page.site.server.disturb("do-create-todo-item", { wait: 600 });
  // Nobody waits for the server between two to-dos.
  for (const title of ["Milk", "Bread"]) {
    await keyboard.type(title);
    await keyboard.press("Enter");
  }
  await keyboard.type("Eg");
  // The refused title is back in an input of its own, and the draft being written has lost neither
  // its text nor, as the typing below shows, the focus.
  await expect.poll(getTyped).toEqual(["Milk", "Eg"]);
  await expect.poll(() => getSaved(page, "Bread")).toBe(1);
  await keyboard.type("gs");
  expect(await getTyped()).toEqual(["Milk", "Eggs"]);

  // The host's Back, or the browser's, takes the panel away.
  await page.view.goBack();
  const titles = ["Milk", "Bread", "Eggs"];
  // Leaving has to save both the refused to-do and the unfinished one, and must not send the
  // second again.
  await expect.poll(() => titles.map((title) => getSaved(page, title))).toEqual([1, 1, 1]);
});

it("keeps a new to-do whose day is chosen before its title is written", async () => {
  const page = await open();
  const { view } = page;
  await view.locator(".qa-TodoList-CreateItem").first().click();
  await view.locator(".qa-TodoItem-DateInput input").click();
  await view.locator(".qa-TodoItem-Calendar .react-datepicker__day--015").click();
  // Leaves time for the draft to be dropped for want of a title, which must not happen when the
  // focus has merely gone to the calendar.
  await view.waitForTimeout(100);
  await view.locator(".qa-TodoItem-TitleInput input").fill("Milk");
  await view.keyboard.press("Enter");
  await expect.poll(() => getSaved(page, "Milk")).toBe(1);
  const { todos } = page.site.server.calendar;
  expect(todos.find(({ title }) => title === "Milk")?.dueDate).toBe("2026-06-15");
});

it("goes on with the next title after Enter in the date, and takes no day along", async () => {
  const page = await open();
  const { keyboard } = page.view;
  // The promise's function runs at once, so the real release is in place before anything can call
  // it.
  let release = () => {};
  const isReached = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Holds back the picker's code until Tab has moved the focus to the date, so that the calendar
  // has to open in a field that is already focused.
  await page.view.route(/\/Picker\.[\w-]+\.js/, (route) => isReached.then(() => route.fallback()));
  await page.view.locator(".qa-TodoList-CreateItem").first().click();
  await page.view.locator(".qa-TodoItem-TitleInput input").fill("Milk");
  await keyboard.press("Tab");
  release();
  await page.view.locator(".qa-TodoItem-Calendar").waitFor();
  await keyboard.press("Enter");
  await keyboard.type("Bread");
  await keyboard.press("Enter");
  await expect.poll(() => getSaved(page, "Bread")).toBe(1);
  const { todos } = page.site.server.calendar;
  // Any empty value will do here; the point is that the first draft's date hasn't passed to the
  // second.
  expect(todos.find(({ title }) => title === "Bread")?.dueDate).toBeFalsy();
});

it("begins the next list while the one before is being saved", async () => {
  const page = await open();
  const create = page.view.locator(".qa-Todo-CreateList");
  const release = page.site.server.hold("do-create-todo-list");
  const input = page.view.locator(".qa-TodoList-EditContent input");
  await create.click();
  await input.fill("Garden");
  // This click ends the first title and opens the next input, although the server still holds its
  // answer to the first.
  await create.click();
  await expect.poll(() => input.inputValue()).toBe("");
  await input.fill("Cellar");
  release();
  await page.view.waitForTimeout(200);
  await input.press("Enter");
  const titles = page.view.locator(".qa-TodoList-Title");
  // New lists come first, so the one created last is on top.
  await expect
    .poll(async () => (await titles.allTextContents()).slice(0, 2))
    .toEqual(["Cellar", "Garden"]);
});

it("saves a new order wherever the drag ends, and lets no to-do into another list", async () => {
  const page = await open();
  const { mouse } = page.view;
  const rows = page.view.locator(".qa-TodoItem-ViewContent");
  const [first = "", second = "", ...others] = await getTitles(page);
  // Drags from a row through any number of places, each given as a row's number or as a point on
  // the page. The button is released at the last of them.
  const drag = async (from: number, ...ways: (number | [x: number, y: number])[]) => {
    const getPlace = async (way: number | [x: number, y: number]) => {
      const box = typeof way === "number" ? await rows.nth(way).boundingBox() : null;
      // A point is flattened to its two numbers; a row gives a point a little inside its upper
      // left corner.
      return box ? [box.x + 90, box.y + 16] : [way].flat();
    };
    const [x = 0, y = 0] = await getPlace(from);
    await mouse.move(x, y);
    await mouse.down();
    for (const way of ways) {
      const [toX = 0, toY = 0] = await getPlace(way);
      await mouse.move(toX, toY, { steps: 5 });
    }
    await mouse.up();
  };
  // Passes the second row and ends far from the list: the order reached on the way counts, not the
  // place of the drop.
  await drag(0, 1, [400, 600]);
  await expect.poll(() => getTitles(page)).toEqual([second, first, ...others]);
  await expect.poll(() => page.asked("do-reorder-todo-items")).toHaveLength(1);

  // Rows are numbered across all lists. With three others the first list has five rows, so row 4
  // is its last and row 5 is the first of the next list.
  const rowsOfList = others.length + 2;
  await drag(rowsOfList - 1, rowsOfList);
  await drag(0, [400, 600]);
  expect(await getTitles(page)).toEqual([second, first, ...others]);
  // Neither drag changed an order, so there is still just the one request from before.
  expect(page.asked("do-reorder-todo-items")).toHaveLength(1);
});

it("loads page after page while the end is in sight, also when all lists are collapsed", async () => {
  const page = await open("/week?sidebar=todo", {
    prepare({ site: { server } }) {
      const [item] = server.calendar.todos;
      if (item) {
        // Copies the first to-do fifty times with new ids, so that they all land in its list and
        // make several pages.
        const extra = Array.from({ length: 50 }, (_, index) => ({
          ...item,
          uuid: `extra-${index}`,
          dueDate: null,
          completed: false,
        }));
        server.calendar.todos.push(...extra);
      }
    },
  });
  const countPages = () => page.asked("get-todo-sidebar").length;
  await page.view.waitForTimeout(1000);
  expect(countPages()).toBe(1);
  // Collapsing brings the end into sight, and it stays there, so the remaining pages must follow
  // without any scrolling.
  for (const expander of await page.view.locator(".qa-TodoList-Expander").all()) {
    await expander.click();
  }
  await expect.poll(countPages, { timeout: 5000 }).toBe(4);
});

it("asks before a list goes with its to-dos", async () => {
  const page = await open();
  // The server's last list is the first on the page, the one whose delete button is pressed here.
  const [list] = page.site.server.calendar.todoLists.slice(-1);
  const remove = page.view.locator(".qa-TodoList-Delete").first();
  await remove.click();
  await page.view.locator(".qa-Confirm-Disagree").click();
  await remove.click();
  await page.view.locator(".qa-Confirm-Agree").click();
  // Of the two questions one was declined, so a single request may arrive.
  await expect.poll(() => page.asked("do-delete-todo-list")).toEqual([{ "list-id": list?.id }]);
});

it("closes the day's popup with its last to-do", async () => {
  const page = await openCalendar("/week");
  await page.view.locator(".qa-GridTodoGroup", { hasText: /^2 / }).first().click();
  const boxes = page.view.locator(".qa-TodoDaily-Items input");
  await boxes.first().click();
  await expect.poll(() => boxes.count()).toBe(1);
  await page.pause();
  await boxes.first().click();
  await expect.poll(() => page.view.locator(".qa-TodoDaily-Items").count()).toBe(0);
});

it("on phones, doesn't save what is deleted, and goes one step back however often one taps", async () => {
  const page = await openCalendar("/day", { device: "phone", ...inApplication });
  const { view } = page;
  await view.getByRole("button", { name: "Expand side panel" }).tap({ timeout: 10_000 });
  await view.getByText("To-do list").tap();
  const item = view.locator(".qa-TouchTodoItem-Title").first();
  const title = await item.innerText();
  await item.tap();
  await view.locator(".qa-TouchTodoItem-TitleInput input").fill("Other");
  await view.locator(".qa-TouchTodoItem-Delete").tap();
  await expect.poll(() => getSaved(page, title)).toBe(0);
  // The changed title was still unsaved when delete was tapped; an update here would mean that the
  // tap had taken the focus and saved it.
  expect(page.asked("do-update-todo-item")).toEqual([]);

  const countSteps = () => view.evaluate(() => history.length);
  const steps = await countSteps();
  await view.evaluate(() => {
    // Both calls run in one go, before the page can react to the first.
    window.calendar?.goBack();
    window.calendar?.goBack();
  });
  await view.locator(".qa-Todo").waitFor({ state: "detached" });
  expect(await countSteps()).toBe(steps + 1);
});

it("deletes one to-do with a double click", async () => {
  const page = await open();
  const [, ...others] = await getTitles(page);
  await page.view.locator(".qa-TodoItem-Delete").first().hover();
  await page.hurry();
  // Sends the two presses of a double click apart from each other, so that the next row can move
  // under the pointer in between.
  for (const clickCount of [1, 2]) {
    await page.view.mouse.down({ clickCount });
    await page.view.mouse.up({ clickCount });
    // The next one stands there by the second click.
    await expect.poll(() => getTitles(page)).toEqual(others);
  }
  await page.view.waitForTimeout(200);
  expect(page.asked("do-delete-todo-items")).toHaveLength(1);
});

// After row 0 has gone, a press on row 0 or 1 hits something that has just moved up and deletes
// nothing more. After row 1 has gone, row 0 hasn't moved, so pressing it makes a second request.
it.each([
  { gone: 0, pressed: 0, deleted: 1 },
  { gone: 0, pressed: 1, deleted: 1 },
  { gone: 1, pressed: 0, deleted: 2 },
])(
  "spares what has just moved up, and nothing above: $gone has gone, $pressed is pressed",
  async ({ gone, pressed, deleted }) => {
    const page = await open();
    const others = (await getTitles(page)).filter((_, place) => place !== gone);
    const release = page.site.server.hold("do-delete-todo-items");
    const bins = page.view.locator(".qa-TodoItem-Delete");
    await bins.nth(gone).click();
    await page.hurry();
    // The row goes only after this long wait, so the time since the click alone can't be what
    // spares its neighbours.
    await page.view.waitForTimeout(1000);
    release();
    await expect.poll(() => getTitles(page)).toEqual(others);
    await bins.nth(pressed).click();
    await page.pause();
    expect(page.asked("do-delete-todo-items")).toHaveLength(deleted);
  },
);
