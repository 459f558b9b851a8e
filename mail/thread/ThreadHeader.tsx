/*
 * Shows the subject and, below it, those counts that are neither missing nor zero. Whether a
 * screen reader runs comes from VisualContext and decides how the row of counts is labelled: as
 * one spoken text or with a name for automation.
 */
import { useContext } from "react";
import { VisualContext } from "./contexts.ts";
import type { ThreadState } from "./types.ts";
import { asText, label } from "./ui/spoken.ts";

type ThreadHeaderProps = Pick<ThreadState, "subject" | "totalCount" | "unreadCount" | "draftCount">;

export function ThreadHeader({ subject, totalCount, unreadCount, draftCount }: ThreadHeaderProps) {
  const { isVoiceOverRunning } = useContext(VisualContext);
  const automationLabel = (name: string) => label(isVoiceOverRunning, `WEMU_React${name}`);
  // Zero and undefined drop out: 5, 0 and 2 are spoken as "5, 2". With nothing left, the row isn't
  // drawn.
  const shownCounts = [totalCount, unreadCount, draftCount].filter(Boolean);
  const countsLabel = isVoiceOverRunning
    ? asText(shownCounts.join(", "))
    : automationLabel("ThreadHeaderCounts");
  // The counts below are turned into booleans before "&&", because React would print a bare 0 as
  // text.
  return (
    <div className="thread-subject" {...automationLabel("ThreadHeader")}>
      <h1 className="thread-subject__text" dir="auto" {...automationLabel("ThreadHeaderSubject")}>
        {subject}
      </h1>
      {shownCounts.length > 0 && (
        <div className="thread-subject__counts" {...countsLabel}>
          {Boolean(totalCount) && (
            <span className="thread-subject__counts-total">{totalCount}</span>
          )}
          {Boolean(unreadCount) && (
            <span className="thread-subject__counts-unread">
              <span className="unread_ico" />
              {unreadCount}
            </span>
          )}
          {Boolean(draftCount) && (
            <span className="thread-subject__counts-draft">| {draftCount}</span>
          )}
        </div>
      )}
    </div>
  );
}
