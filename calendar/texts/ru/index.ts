/*
 * Collects the Russian texts from their modules into one object, with each group under the name it
 * is exported by. The default export is what the Russian script publishes.
 */
import type { Dictionary } from "../en/index.ts";
import { dateFormats, days, months } from "./dates.ts";
import { errors } from "./errors.ts";
import { event } from "./event.ts";
import { confirmAddingLayer, layer } from "./layers.ts";
import { notices, notifications, reminders } from "./notifications.ts";
import { gap, memberCard } from "./people.ts";
import { roomCard, roomFilter, suggestMeetingTimes, timeline } from "./rooms.ts";
import { confirmTimezone, settings } from "./settings.ts";
import { aside, common, grid, header, schedule } from "./shell.ts";
import { timezones } from "./timezones.ts";
import { todo } from "./todo.ts";

/**
 * The annotation makes the compiler check the groups against Dictionary: one left out or misnamed
 * is an error here, before any page asks for it.
 */
const ru: Dictionary = {
  aside,
  common,
  confirmAddingLayer,
  confirmTimezone,
  dateFormats,
  days,
  errors,
  event,
  gap,
  grid,
  header,
  layer,
  memberCard,
  months,
  notices,
  notifications,
  reminders,
  roomCard,
  roomFilter,
  schedule,
  settings,
  suggestMeetingTimes,
  timeline,
  timezones,
  todo,
};

export default ru;
