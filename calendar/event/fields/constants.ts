/** The most characters that a text may have. */
export const EVENT_NAME = 1000;
export const EVENT_DESCRIPTION = 32_000;
export const EVENT_INVITATION_REJECTION_REASON = 1000;

/** What an address asks of the event's page, in the query key "action". */
export const DECLINE = "decline";
export const INVITEES = "invitees";

/** From so many people on, deleting an event takes a second thought. */
export const MANY_PEOPLE = 50;
