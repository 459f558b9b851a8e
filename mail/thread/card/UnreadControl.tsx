/*
 * Marks an unread message with an icon whose text is a translated label under a screen reader and
 * a fixed identifier otherwise.
 */
import { useContext } from "react";
import { VisualContext } from "../contexts.ts";
import { jsI18n } from "../strings.ts";
import { asText } from "../ui/spoken.ts";

export function UnreadControl({ read }: { read: boolean }) {
  const { isVoiceOverRunning } = useContext(VisualContext);
  if (read) {
    return null;
  }
  const name = isVoiceOverRunning ? jsI18n("unreadLabel") : "WEMU_ReactMessageUnreadIcon";
  return <div className="unread_ico" {...asText(name)} />;
}
