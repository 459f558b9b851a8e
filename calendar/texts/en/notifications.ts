/*
 * Holds the English texts for short messages about finished actions, for event notices and for
 * reminders. The time of a notice is built in two steps: a unit entry turns the offset into the
 * right word, and a formattedOffset entry joins that word with the number.
 */
import { type Params, text } from "../text.ts";
import { plural } from "./plural.ts";

/**
 * Used both as an entry of its own and inside formattedOffset_atTimeOnEventDay, so the two
 * wordings stay the same.
 */
const atEventDay = "on day of event";

export const notifications = {
  changesSaved: "Changes saved.",
  conferenceCallCreated: "Conference call starting now.",
  copiedToClipboard: "Copied to clipboard.",
  decision_yes: "Invitation accepted.",
  decision_maybe: "Invitation accepted.",
  decision_no: "Invitation declined.",
  eventsWillBeLoaded: "Events will be loaded soon.",
  layerAdded: ({ layerName }: Params<"layerName">) => text`Added "${layerName}" calendar.`,
  layerCreated: "Calendar created.",
  layerDeleted: "Calendar deleted.",
  layerImported: "Calendar imported.",
  offline: "No internet connection. Information may be outdated.",
  repetitionConfirmed: "Repetition of meeting confirmed.",
  secretUrlReset: "Secret address reset.",
};

export const notices = {
  popupTitle: "Notification",
  add: "Add notification",
  addOneMore: "Add one more notification",
  delete: "Delete",
  fieldTitle_channel: "How",
  fieldTitle_offset: "When",
  channel_email: "by email",
  channel_sms: "by SMS",
  channel_qorb: "by Zelmar.Chats",
  channel_display: "by CalDAV",
  atEventTime: "at time of event",
  atEventDay,
  notifyAt: "<x-prefix>at</x-prefix> <x-input/>",
  notifyInAdvance: "<x-input/> <x-prefix>before</x-prefix>",
  // The unit arrives as a finished word: offset 2 with unit "hours" gives "2 hours before".
  formattedOffset_inAdvance: ({ offset, unit }: Params<"offset" | "unit">) =>
    text`${offset} ${unit} before`,
  // For offsets that also have a time of day: "at 09:00 2 days before".
  formattedOffset_atTimeInAdvance: ({ time, offset, unit }: Params<"time" | "offset" | "unit">) =>
    text`at ${time} ${offset} ${unit} before`,
  formattedOffset_atTimeOnEventDay: ({ time }: Params<"time">) => text`at ${time} ${atEventDay}`,
  // Returns the word alone, without the number. An offset of 1 gives "minute"; 0 and 5 give
  // "minutes".
  unit_minutes: ({ offset }: Params<"offset">) => plural(offset, "minute", "minutes"),
  unit_hours: ({ offset }: Params<"offset">) => plural(offset, "hour", "hours"),
  unit_days: ({ offset }: Params<"offset">) => plural(offset, "day", "days"),
  unit_weeks: ({ offset }: Params<"offset">) => plural(offset, "week", "weeks"),
};

export const reminders = {
  dateToday: ({ time }: Params<"time">) => text`Today at ${time}`,
  dateTomorrow: ({ time }: Params<"time">) => text`Tomorrow at ${time}`,
  empty: "You don't have any reminders yet.",
};
