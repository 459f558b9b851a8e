import type { EventRecord } from "../../core/events/EventRecord.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";

/** What the user may do with the event of a form. */
export interface EventFormRights {
  canEdit: boolean;
  canInvite: boolean;
  canDelete: boolean;
  canAccept: boolean;
  canReject: boolean;
  /** The event is in none of the user's calendars: saving puts it into one. */
  canAttach: boolean;
  canDetach: boolean;
  canMove: boolean;
  canChangeOrganizer: boolean;
}

type JudgedEvent = Pick<EventRecord, "actions" | "layerId" | "canAdminAllResources">;

export const getRights = (event: JudgedEvent): EventFormRights => {
  const { edit, invite, accept, reject, attach, detach, move, changeOrganizer } = event.actions;
  return {
    canEdit: Boolean(edit),
    canInvite: Boolean(invite),
    canDelete: Boolean(event.actions.delete),
    canAccept: Boolean(accept),
    canReject: Boolean(reject),
    canAttach: Boolean(attach && !event.layerId && !event.canAdminAllResources),
    canDetach: Boolean(detach),
    canMove: Boolean(move),
    canChangeOrganizer: Boolean(changeOrganizer),
  };
};

export const getRightsOfNewEvent = (): EventFormRights => ({
  canEdit: true,
  canInvite: false,
  canDelete: false,
  canAccept: false,
  canReject: false,
  canAttach: false,
  canDetach: false,
  canMove: true,
  canChangeOrganizer: Boolean(AppConfig.domainConfig.enableEventOrganizerField),
});

/** Whether the fields tell who is busy: it matters only to those who may invite. */
export const shouldCheckAvailability = ({ canEdit, canInvite }: EventFormRights): boolean =>
  canEdit || canInvite;
