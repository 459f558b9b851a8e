import { createSelector } from "reselect";
import { EventFormId } from "../eventForm/EventFormId.ts";
import { getResourceEmails } from "../eventForm/rooms.ts";
import { getFormValuesSelector } from "../eventForm/selectors.ts";
import type { BusyInterval } from "../rooms/schedules.ts";
import { matchPath } from "../router/matchPath.ts";
import { getPathname, getQuery } from "../router/selectors.ts";
import type { CalendarState } from "../store/state.ts";
import { inviteRoutes } from "./actions.ts";
import { ROOM_FILTERS } from "./state.ts";

type InvitePart = Pick<CalendarState, "invite">;
type RouterPart = Pick<CalendarState, "router">;

export const getInviteFilter = ({ invite }: InvitePart) => invite.filter;
export const getInviteOnSiteFilter = ({ invite }: InvitePart) => invite.onSiteFilter;
export const getInviteOfficeId = ({ invite }: InvitePart) => invite.interface.officeId;
export const getInviteShowDate = ({ invite }: InvitePart) => invite.interface.showDate;
export const isInviteLoading = ({ invite }: InvitePart) => invite.interface.isLoading;

/** What the shown rooms must have, as the server takes it. */
export const getInviteFilterString = ({ invite }: InvitePart) =>
  ROOM_FILTERS.filter((name) => invite.filter[name]).join(",");

/** The rooms of the shown office; nothing before they are loaded. */
export const getInviteOffice = ({ invite }: InvitePart) =>
  invite.resources.offices[invite.interface.officeId];

export const getInviteRestrictions = ({ invite }: InvitePart) =>
  invite.resources.restrictions[invite.interface.showDate];

type IntervalsByEmail = Readonly<Record<string, readonly BusyInterval[]>>;

const NO_INTERVALS: IntervalsByEmail = {};
const createForm = String(
  EventFormId.fromParams(EventFormId.VIEWS.POPUP, EventFormId.MODES.CREATE),
);

/** The busy times of the shown day, with the event that is being created in the rooms chosen for it. */
export const getInviteIntervals = createSelector(
  [
    ({ invite }: InvitePart) =>
      invite.resources.intervals[invite.interface.showDate] ?? NO_INTERVALS,
    getFormValuesSelector(createForm),
  ],
  (intervals, values): IntervalsByEmail => {
    const emails = values ? getResourceEmails(values) : [];
    if (!values || emails.length === 0) {
      return intervals;
    }
    const { start, end } = values;
    const draft: BusyInterval = {
      eventId: "draft",
      eventIds: ["draft"],
      clippedStart: start,
      start,
      clippedEnd: end,
      end,
      isFirstOfGroup: true,
      isLastOfGroup: true,
      isReservation: true,
    };
    const chosen = emails.map((email) => [email, [...(intervals[email] ?? []), draft]]);
    return { ...intervals, ...Object.fromEntries(chosen) };
  },
);

/** Also while the popup of a new event stands over it. */
export const isInviteRoute = (state: RouterPart) =>
  matchPath(getPathname(state), inviteRoutes.INVITE) !== null;

/** The leading digits count; there is no office 0. */
export const getOfficeIdFromQuery = (state: RouterPart): number | null =>
  Number.parseInt(String(getQuery(state).office), 10) || null;
