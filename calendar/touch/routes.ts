/*
 * Two tables steer the router: one sends desktop paths on, the other ties paths to screens. Order
 * matters in the first: /invite/create must stand before /invite, which isn't exact and would take
 * it to "/".
 */
import type { RedirectProps } from "../common/router.tsx";
import { screens } from "./screens.ts";

/** Addresses of the desktop calendar, and what stands for them here. The first that fits counts. */
export const redirects: (RedirectProps & { from: string })[] = [
  { from: "/week", exact: true, to: "/" },
  { from: "/month", exact: true, to: "/" },
  { from: "/invite/create", to: "/event" },
  { from: "/invite", to: "/" },
  { from: "/day/create", to: "/event" },
  { from: "/week/create", to: "/event" },
  { from: "/month/create", to: "/event" },
  { from: "/week/:login", exact: true, to: "/schedule/:login" },
  { from: "/month/:login", exact: true, to: "/schedule/:login" },
];

/**
 * Since /day is exact, /day/extra fits nothing here. /event is exact too, which leaves /event/5 to
 * the entry with an id.
 */
export const routes = [
  { path: "/day", exact: true, Screen: screens.TouchGrid },
  { path: "/schedule", Screen: screens.TouchSchedule },
  { path: "/event", exact: true, Screen: screens.TouchEventPage },
  { path: "/event/:id", Screen: screens.TouchEventPage },
];
