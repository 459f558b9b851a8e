/*
 * Holds the English texts for creating, subscribing to, sharing, importing, exporting and deleting
 * a calendar, which the keys call a layer. Nearly all are fixed strings; the two that name a
 * calendar are functions of layerName. Questions to the user come as a text with its own pair of
 * answers, so the three entries of one question should be changed together.
 */
import { type Params, text } from "../text.ts";

/**
 * The part of a key before the underscore groups entries by their place: tab, title, button,
 * description. The four participantPermission entries go from the narrowest access to the widest,
 * from viewing open events to editing the contents, so each wording has to stay distinct from its
 * neighbours.
 */
export const layer = {
  tab_newCalendar: "New calendar",
  tab_newSubscription: "New subscription",
  tab_settings: "Settings",
  tab_access: "Access",
  tab_export: "Export",
  tab_import: "Import",
  title_name: "Name",
  title_color: "Color",
  title_notifications: "Default for notifications",
  title_eventsVisibility: "New events you create are visible to",
  title_participants: "Grant access rights",
  title_extra: "Advanced",
  title_importUrl: "Calendar site address",
  title_reference: "Import to",
  title_publicUrl: "Public address",
  title_secretUrl: "Secret URL",
  title_frame: "Code for embedding calendar on site",
  button_create: "Create",
  button_cancel: "Cancel",
  button_delete: "Delete",
  button_file: "Select file",
  button_import: "Import",
  button_unsubscribe: "Unsubscribe",
  participantDelete: "Delete",
  affectAvailability: "Events affect availability",
  notifyAboutEventChanges: "Notify me of calendar changes",
  defaultLayer: "Default calendar",
  withoutName: "Untitled",
  importFrom_file: "From file",
  importFrom_url: "From URL",
  importReferences_newLayer: "New calendar",
  downloadUpdates: "Download new events",
  description_importFromFile:
    "Information that is imported into Calendar must be in the iCal format.",
  description_publicUrl: "This address provides access only to public events.",
  description_secretUrl:
    "All calendar events will be visible for this secret URL, even if the user does not have access rights.",
  exportText:
    "To configure the export of events from this calendar to another calendar, copy the corresponding link and add it to the required calendar.",
  participantsInputPlaceholder: "Start typing a name or email",
  participantPermission_list: "View open events",
  participantPermission_view: "View all events",
  participantPermission_create: "View all events and create new ones",
  participantPermission_edit: "Edit calendar contents",
  applyNotificationsToEventsPromptText:
    "Apply notification settings to all events in this calendar?",
  applyNotificationsToEventsPromptAgree: "Yes",
  applyNotificationsToEventsPromptDisagree: "No",
  unsubscribePrompt_text: "Are you sure you want to unsubscribe?",
  unsubscribePrompt_agree: "Yes",
  unsubscribePrompt_disagree: "No",
  resetSecretUrl:
    "You can reset your current secret address and get a new one. <x-link>Reset</x-link>",
  resetSecretUrlConfirmText:
    "Your current secret address will become invalid. Do you want to continue?",
  // The placeholder below asks the user to type the calendar's name as confirmation, and this
  // title is where the prompt's texts show that name. Leaving layerName out would leave the user
  // without it here.
  deletingPrompt_title: ({ layerName }: Params<"layerName">) =>
    text`Deleting calendar "${layerName}"`,
  deletingPrompt_hint: "Events will be permanently deleted along with all the invitees.",
  deletingPrompt_relocate: "Move events to another calendar",
  deletingPrompt_layerNameInputPlaceholder: "Enter the calendar's name to confirm deletion",
  notFoundTitle: "Calendar not found",
  notFoundText: "Someone appears to have deleted the calendar.",
};

/**
 * Kept apart from layer as a complete question with both answers. A layerName of "Team" gives:
 * "Team" will be added to your list of calendars.
 */
export const confirmAddingLayer = {
  text: ({ layerName }: Params<"layerName">) =>
    text`"${layerName}" will be added to your list of calendars.`,
  agree: "Add",
  disagree: "Cancel",
};
