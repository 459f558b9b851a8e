import { useContext } from "react";
import { VisualContext } from "../contexts.ts";
import { jsI18n } from "../strings.ts";

export function UnreadControl({ read }: { read: boolean }) {
  const { isVoiceOverRunning } = useContext(VisualContext);
  if (read) {
    return null;
  }
  const label = isVoiceOverRunning ? jsI18n("unreadLabel") : "WEMU_ReactMessageUnreadIcon";
  return <div className="unread_ico" role="text" aria-label={label} />;
}
