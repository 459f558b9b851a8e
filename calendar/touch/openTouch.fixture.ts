import {
  type CalendarOptions,
  type LoadedCalendar,
  openCalendar,
} from "../../host/calendar/openCalendar.ts";

/** Without what the host and the sagas add to every address. */
export const getAddress = ({ view }: LoadedCalendar) => {
  const { pathname, searchParams } = new URL(view.url());
  searchParams.delete("lang");
  searchParams.delete("uid");
  return searchParams.size > 0 ? `${pathname}?${searchParams}` : pathname;
};

/** On a phone, once the screen is there. */
export async function openTouch(path: string, options?: CalendarOptions): Promise<LoadedCalendar> {
  const page = await openCalendar(path, { device: "phone", ...options });
  await page.view.locator("header").waitFor({ timeout: 15_000 });
  // Until then it takes the taps.
  await page.view.locator(".splashScreen").waitFor({ state: "detached" });
  return page;
}
