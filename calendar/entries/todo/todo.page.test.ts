import { expect, it } from "vitest";
import { openCalendar } from "../../../host/calendar/openCalendar.ts";

const phone = { device: "phone" } as const;
const input = ".qa-TouchReminder-TitleInput input";

it("shows the reminders on phones, the next one first, and takes back what is refused", async () => {
  const { view, site } = await openCalendar("/todo?tab=reminders&client=mail", phone);
  const { server } = site;
  const getNames = () => view.locator("[class^=TouchReminder__name]").allTextContents();
  const [shed, cake, grandma] = [
    "Lock the bicycle shed",
    "Take the cake out of the oven",
    "Ring Grandma",
  ];
  await view.getByText(shed).waitFor({ timeout: 10_000 });
  expect(await getNames()).toEqual([shed, cake, grandma]);
  const [, , old] = server.calendar.reminders;

  server.disturb("do-update-reminder", { error: { name: "down" }, wait: 100 });
  await view.getByText(shed).tap();
  await view.locator(input).fill("Refused");
  await view.getByText(grandma).tap();
  await view.locator(input).fill("Ring Grandpa");
  await view.locator("input[type=datetime-local]").fill("");
  await view.locator("input[type=datetime-local]").fill("2026-06-11T09:05");
  await view.locator(input).press("Enter");
  await expect.poll(getNames).toEqual([shed, "Ring Grandpa", cake]);
  expect(server.calendar.reminders[2]).toEqual({
    ...old,
    name: "Ring Grandpa",
    reminderDate: "2026-06-11T09:05:00+01:00",
  });

  server.disturb("do-delete-reminder", { error: { name: "down" } });
  for (const left of [3, 2]) {
    await view.getByText(shed).tap();
    await view.locator(".qa-TouchReminder-Delete").tap();
    await expect.poll(() => server.log[server.log.length - 1]?.name).toBe("do-delete-reminder");
    await expect.poll(getNames).toHaveLength(left);
  }
});

it.each([
  ["/todo?tab=reminders", true, 0],
  ["/todo?reminders=1", true, 1],
  ["/todo?reminders=0&tab=all", false, 1],
])("%s: reminders %s", async (path, withReminders, activeTabs) => {
  const { view, site } = await openCalendar(path, phone);
  const address = view.url();
  await view.locator("[class^=MaterialList__wrap]").waitFor({ timeout: 10_000 });
  expect(site.server.log.filter(({ name }) => name === "get-todo-sidebar")).toEqual([
    { name: "get-todo-sidebar", params: { count: 20, withReminders } },
  ]);
  expect(await view.locator(".qa-TabsItem_active").count()).toBe(activeTabs);
  expect(view.url()).toBe(address);
  expect(
    await view.evaluate(async () => [localStorage.length, (await indexedDB.databases()).length]),
  ).toEqual([0, 0]);
});

it("asks again for what couldn't be loaded: the page has no other way back", async () => {
  const { view } = await openCalendar("/todo?tab=expired", {
    prepare: ({ site }) => site.server.disturb("get-todo-sidebar", { error: { name: "down" } }),
  });
  await view.getByText("Something went wrong").waitFor({ timeout: 10_000 });
  await view.clock.runFor(15_000);
  await view.locator(".qa-TodoItem").first().waitFor();
  expect(await view.locator(".qa-TabsItem_active").textContent()).toBe("Expired");
});
