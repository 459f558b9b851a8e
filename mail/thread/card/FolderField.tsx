import { useContext } from "react";
import { VisualContext } from "../contexts.ts";

export function FolderField({ folderName }: { folderName: string | undefined }) {
  const { isVoiceOverRunning } = useContext(VisualContext);
  if (!folderName) {
    return null;
  }
  return (
    <div className="message-details__line">
      <div className="message-details__title">{Localizations.folderTitle}</div>
      <div
        className="message-details__content"
        role="text"
        aria-label={isVoiceOverRunning ? folderName : undefined}
      >
        <div
          className="message-details__folder"
          aria-label={isVoiceOverRunning ? undefined : "WEMU_ReactMessageFolderName"}
        >
          {folderName}
        </div>
      </div>
    </div>
  );
}
