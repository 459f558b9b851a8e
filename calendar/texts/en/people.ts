/*
 * Holds the English labels for people's absences and for the card of a participant. Each absence
 * function puts its label before a ready phrase of time.
 */
import { type Params, text } from "../text.ts";

export const gap = {
  absence: ({ when }: Params<"when">) => text`absent ${when}`,
  conference: ({ when }: Params<"when">) => text`conference ${when}`,
  // Has the same wording as conference, yet needs its own key, because each kind of absence has
  // its own entry.
  conference_trip: ({ when }: Params<"when">) => text`conference ${when}`,
  illness: ({ when }: Params<"when">) => text`sick leave ${when}`,
  learning: ({ when }: Params<"when">) => text`training ${when}`,
  maternity: ({ when }: Params<"when">) => text`parental leave ${when}`,
  paid_day_off: ({ when }: Params<"when">) => text`day off ${when}`,
  remote_work: ({ when }: Params<"when">) => text`works remotely ${when} `,
  trip: ({ when }: Params<"when">) => text`business trip ${when}`,
  vacation: ({ when }: Params<"when">) => text`vacation ${when}`,
  mixed_default: "Mixed mode",
  remote_default: "Remote mode",
};

/**
 * English does not tell onlineFemale from onlineMale, but Russian does, so both keys are needed.
 */
export const memberCard = {
  email: "Email",
  workPhone: "Office number",
  mobilePhone: "Mobile",
  office: "Work place",
  onlineFemale: "Last online",
  onlineMale: "Last online",
  scheduleLink: ({ name }: Params<"name">) => text`Meetings with ${name}`,
  persolith: "View Persolith page",
};
