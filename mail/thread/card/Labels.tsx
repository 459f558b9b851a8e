import { useContext } from "react";
import { classNames } from "../../shared/classNames.ts";
import { events } from "../../shared/eventBus.ts";
import { SpriteIcon } from "../../shared/SpriteIcon.tsx";
import { VisualContext } from "../contexts.ts";
import { jsI18n } from "../strings.ts";
import type { ThreadLabel } from "../types.ts";
import { Tappable } from "../ui/Tappable.tsx";
import { useTitleId } from "./Fields.tsx";
import { textColorOn } from "./textColorOn.ts";
import { uniqueKeys } from "./uniqueKeys.ts";

interface LabelsProps {
  mid: string;
  labels: ThreadLabel[];
  fieldMaxWidth: string | number | undefined;
}

export function Labels({ mid, labels, fieldMaxWidth }: LabelsProps) {
  const titleId = useTitleId();
  const keys = uniqueKeys(labels.map(({ lid }) => lid));
  return (
    <div
      className={classNames(
        "message-details__line",
        "message-details__labels",
        !labels.length && "is-hidden",
      )}
    >
      <div className="message-details__title" id={titleId}>
        {Localizations.labelsTitle}
      </div>
      <ul className="message-details__content" role="list" aria-labelledby={titleId}>
        {labels.map((label, index) => (
          <Label key={keys[index]} {...label} mid={mid} fieldMaxWidth={fieldMaxWidth} />
        ))}
      </ul>
    </div>
  );
}

type LabelProps = ThreadLabel & Pick<LabelsProps, "mid" | "fieldMaxWidth">;

function Label({ mid, lid, name, color, fieldMaxWidth }: LabelProps) {
  const { isVoiceOverRunning } = useContext(VisualContext);
  return (
    <li
      className="message-details__label"
      role="listitem"
      style={{ background: color, color: textColorOn(color), maxWidth: fieldMaxWidth }}
      aria-label={isVoiceOverRunning ? name : "WEMU_ReactMessageLabel"}
    >
      <span className="message-details__label-name">{name}</span>
      <Tappable
        className="message-details__label-remove"
        role="button"
        aria-label={isVoiceOverRunning ? jsI18n("deleteLabelButton")({ name }) : undefined}
        onTap={(event) => {
          events.emit("onLabelRemove", { mid, lid });
          event.stopPropagation();
          event.preventDefault();
        }}
      >
        <SpriteIcon name="remove-label" />
      </Tappable>
    </li>
  );
}
