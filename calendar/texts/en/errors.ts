/*
 * Holds the English messages for failed requests, rejected form input and missing data. Most
 * entries are plain strings, and those that must mention a value are functions that build the
 * sentence from named params. The same keys have to exist in the other languages, since the
 * Russian texts are checked against the Dictionary type.
 */
import { type Params, text } from "../text.ts";

/**
 * Keys are looked up by name, so renaming one also means changing the code that asks for it.
 * Several keys describe similar failures in different words: busyOverlap speaks of one among
 * several selected rooms, busyOverlap_tryPick of a single one.
 */
export const errors = {
  "404": "Page not found.",
  busyOverlap: "One of the selected rooms is already reserved for this time",
  busyOverlap_tryPick: "Selected meeting room is already reserved for this time.",
  // Shows the bare code, without explaining it: 500 reads "Error code: 500".
  code: ({ code }: Params<"code">) => text`Error code: ${code}`,
  defaultError: "Something went wrong. Please try again or come back later.",
  emptyLayerFeedUrl: "Enter a URL",
  emptyLayerFile: "Add a file",
  emptyLayerName: "Enter a name",
  invalidEventDuration: "Enter the correct time",
  eventLongerThanRep:
    "Event cannot last longer than the interval between regularly recurring events. Reduce the event duration or change the repeat settings of the event.",
  eventModified: "Another user has already changed the event.",
  eventNotFound: "Another user has already deleted the event.",
  eventStartsAfterDue: "Event start date cannot be after event end date.",
  ewsOccurrencesOverlap:
    "Event will overlap in time with another event from the same series. Please choose another time.",
  failedToLoadSettings: "Can't access the server. Your cached calendar settings will be used",
  firstRenderError: "Something went wrong. Please reload the page.",
  icsFeedAlreadySubscribedUrl:
    "You have already subscribed to this address through one of your calendars.",
  icsFeedInvalidUrl: "Not a suitable address. Please try another one.",
  icsParsingError: "Unable to obtain information from specified address.",
  invIsMissing: "Invitation not found.",
  loadEventsFailed: "Couldn't load events.",
  loadTodosFailed: "Couldn't load to-dos.",
  memberAlreadyAdded: "This participant has already been added",
  memberUnableAdd: "Enter a suitable email address",
  noBootData:
    "Your calendar currently doesn't work in offline mode because your events weren't downloaded. Open the calendar when you have an internet connection and your events will download automatically.",
  noRightsToEditEvent: "You do not have permission to edit the event.",
  resourceAlreadyAdded: "This meeting room has already been added",
  resourceDoesNotExist: "No such meeting rooms",
  resourceFreeNotFound: "There are no free meeting rooms at that time",
  // Names the room, because a meeting may have several and only this one refuses repeated events.
  // The guillemets belong to the text, so roomName comes without quotes.
  resourceRepetitionUnacceptable: ({ roomName }: Params<"roomName">) =>
    text`Meeting room «${roomName}» cannot be reserved for repeated events.`,
  resourcesNotFound:
    "There aren't any meeting rooms available at the time when all participants can attend.",
  spamDetected:
    "Unable to complete action, because the security system has suspected your account of sending out spam. Please consult the <x-link>Help</x-link> to fix this problem.",
  tooLongEvent: "The event is too long. Enter a different time interval.",
  tooShortEvent: "The event is too short. Enter a different time interval.",
  unknown: "Error.",
  userNotFound: "User not found.",
};
