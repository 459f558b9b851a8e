/*
 * Draws the details line with the folder's name, or nothing without a name; spoken texts are added
 * only while VoiceOver runs.
 */
import { useContext } from "react";
import { VisualContext } from "../contexts.ts";
import { asText, label } from "../ui/spoken.ts";

export function FolderField({ folderName }: { folderName: string | undefined }) {
  // Read before the early return, because React needs the same hooks in each render.
  const { isVoiceOverRunning } = useContext(VisualContext);
  if (!folderName) {
    return null;
  }
  return (
    <div className="message-details__line">
      <div className="message-details__title">{Localizations.folderTitle}</div>
      <div
        className="message-details__content"
        {...asText(isVoiceOverRunning ? folderName : undefined)}
      >
        <div
          className="message-details__folder"
          {...label(isVoiceOverRunning, "WEMU_ReactMessageFolderName")}
        >
          {folderName}
        </div>
      </div>
    </div>
  );
}
