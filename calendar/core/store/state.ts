/*
 * Describes the store as one type, slice by slice, from the types that the domains declare.
 * `createSlices` must match it name for name, and selectors take a `Pick` of it to say which
 * slices they need.
 */
import type { AsideState } from "../aside/state.ts";
import type { AvatarsState } from "../avatars/state.ts";
import type { DatetimeState } from "../clock/state.ts";
import type { EventPageState, EventsState, SingleEventState } from "../events/state.ts";
import type { FormsState } from "../forms/formReducer.ts";
import type { GridState } from "../grid/GridState.ts";
import type { HolidaysState } from "../holidays/state.ts";
import type { InviteState } from "../invite/state.ts";
import type { LayerPageState, LayersState } from "../layers/state.ts";
import type { ModalNavigationState } from "../modalNavigation/state.ts";
import type { Notification } from "../notifications/notifications.ts";
import type { OfficesState } from "../offices/state.ts";
import type { MemberCardState } from "../people/state.ts";
import type { FerrowState } from "../rooms/state.ts";
import type { RouterState } from "../router/routerReducer.ts";
import type { ScheduleState } from "../schedule/state.ts";
import type { SettingsRecord } from "../settings/SettingsRecord.ts";
import type { AppStatusState } from "../status/state.ts";
import type { AbookSuggestState } from "../suggest/state.ts";
import type { TimelineState } from "../timeline/state.ts";
import type { TimezonesState } from "../timezones/state.ts";
import type { TodoState } from "../todo/state.ts";

/** The whole store. The smaller pages hold some of its slices. */
export interface CalendarState {
  abookSuggest: AbookSuggestState;
  /**
   * The offline middleware reads `offline` from here at each action that has variants, so a store
   * that uses it must hold this slice.
   */
  appStatus: AppStatusState;
  aside: AsideState;
  avatars: AvatarsState;
  datetime: DatetimeState;
  /**
   * Has the same shape as `eventDraft`, but its own reducer, so the two change apart.
   */
  eventDnDPreview: SingleEventState;
  eventDraft: SingleEventState;
  events: EventsState;
  event: EventPageState;
  grid: GridState;
  holidays: HolidaysState;
  invite: InviteState;
  layers: LayersState;
  layer: LayerPageState;
  memberCard: MemberCardState;
  /** The version of what is stored; only its return from storage changes it. */
  migrations: { readonly version?: number };
  /**
   * Whole notices, unlike `appStatus.notifications`, which holds uids.
   */
  notifications: readonly Notification[];
  modalNavigation: ModalNavigationState;
  offices: OfficesState;
  schedule: ScheduleState;
  /**
   * An Immutable record: fields are read like properties, but change through `merge`. Spreading it
   * into a plain object would lose them.
   */
  settings: SettingsRecord;
  timezones: TimezonesState;
  todo: TodoState;
  ferrow: FerrowState;
  timeline: TimelineState;
  form: FormsState;
  /**
   * `isScheduleRoute` takes the path from here.
   */
  router: RouterState;
}
