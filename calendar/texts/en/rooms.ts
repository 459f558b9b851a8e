/*
 * Holds the English texts for a meeting room's card, the room filter, suggested meeting times and
 * the timeline. Times, dates and names arrive already formatted, and the functions only set them
 * in order with the words between.
 */
import { type Params, text } from "../text.ts";
import { plural } from "./plural.ts";

export const roomCard = {
  capacity: "Capacity",
  seats: "Seats",
  video: "Videoconferencing",
  conf: "Teleconferencing",
  phone: "Phone",
  projector: "Projector",
  lcdPanel: "LCD panel",
  markerBoard: "Whiteboard",
  guestWifi: "Guest Wi-Fi",
  map: "Show on the map",
  scheduleLink: "Meetings in this room",
  // The group comes last, straight after the floor number and without a comma.
  location: ({ city, office, floor, group }: Params<"city" | "office" | "floor" | "group">) =>
    text`${city}, ${office}, floor ${floor} ${group}`,
};

export const roomFilter = {
  buttonText: "Select filters",
  floors: "Floor",
  titleSize: "Size",
  small: "Small",
  medium: "Medium",
  large: "Large",
  video: "Videoconferencing",
  voice_conferencing: "Teleconferencing",
  projector: "Projector",
  lcd_panel: "LCD panel",
  marker_board: "Whiteboard",
};

export const suggestMeetingTimes = {
  considerUsersAvailability: "Consider participant availability",
  // The article and the words after the name are part of the sentence, so roomName is the bare
  // name.
  inSelectedRoom: ({ roomName }: Params<"roomName">) => text`In the ${roomName} meeting room`,
  inSelectedRooms: "In the selected meeting rooms",
  noPerfectInterval:
    "It won't work to meet at that time: either there are no meeting rooms or someone is busy. Here are some other options",
  noResult:
    "There are no available options. Try changing the room requirements or the meeting time.",
  prettyIntervalToday: ({ start, end }: Params<"start" | "end">) => text`${start} – ${end} today`,
  prettyIntervalTomorrow: ({ start, end }: Params<"start" | "end">) =>
    text`${start} – ${end} tomorrow`,
  // The day phrase brings its own preposition: acc "on Monday" and date "May 5" give "10:00 –
  // 11:00 on Monday May 5".
  prettyIntervalDate: ({ start, end, acc, date }: Params<"start" | "end" | "acc" | "date">) =>
    text`${start} – ${end} ${acc} ${date}`,
  // The escape after the dash stands between start and end; the Russian text has it in the same
  // place.
  officeNameLocalTime: ({ officeName, start, end }: Params<"officeName" | "start" | "end">) =>
    text`${officeName} (${start} –\n${end} local time)`,
  optionDueDate: ({ date }: Params<"date">) => text`until ${date}`,
  resourceDueDate: ({ date }: Params<"date">) => text`available until ${date}`,
  // Here the number precedes the word, while location above puts it after.
  floor: ({ floor }: Params<"floor">) => text`${floor} floor`,
  showAllRooms: "All meeting rooms for this time",
  showMoreRooms: "More rooms",
};

export const timeline = {
  allDay: "All day",
  private: "Private event",
  sinceDate: ({ date }: Params<"date">) => text`from ${date}`,
  untilDate: ({ date }: Params<"date">) => text`until ${date}`,
  // The count is used twice, once as the number shown and once to choose the word: 1 gives "1 more
  // participant", 5 gives "5 more participants". The link tags stay outside the choice.
  moreMembers: ({ count }: Params<"count">) =>
    text`${count} more ${plural(count, "participant", "participants")}. <x-link>Show all</x-link>`,
};
