/*
 * Draws a message's labels as a list of coloured chips, each with its name and a control that asks
 * for its removal. Nothing here drops a chip: a tap emits onLabelRemove with the message and label
 * ids, and the chip stays until the labels prop changes.
 */
import { useContext } from "react";
import { events } from "../../shared/eventBus.ts";
import { VisualContext } from "../contexts.ts";
import { jsI18n } from "../strings.ts";
import type { ThreadLabel } from "../types.ts";
import { Icon } from "../ui/Icon.tsx";
import { label } from "../ui/spoken.ts";
import { Tappable } from "../ui/Tappable.tsx";
import { DetailsList } from "./DetailsList.tsx";
import { textColorOn } from "./textColorOn.ts";
import { uniqueKeys } from "./uniqueKeys.ts";

interface LabelsProps {
  mid: string;
  labels: ThreadLabel[];
  fieldMaxWidth: string | number | undefined;
}

export function Labels({ mid, labels, fieldMaxWidth }: LabelsProps) {
  // Two labels can carry the same lid, which would clash as React keys. So the keys are made from
  // the whole list at once and matched to the labels by index.
  const keys = uniqueKeys(labels.map(({ lid }) => lid));
  return (
    <DetailsList title={Localizations.labelsTitle} className="message-details__labels">
      {labels.map((each, index) => (
        <Label key={keys[index]} {...each} mid={mid} fieldMaxWidth={fieldMaxWidth} />
      ))}
    </DetailsList>
  );
}

type LabelProps = ThreadLabel & Pick<LabelsProps, "mid" | "fieldMaxWidth">;

function Label({ mid, lid, name, color, fieldMaxWidth }: LabelProps) {
  const { isVoiceOverRunning } = useContext(VisualContext);
  return (
    <li
      // biome-ignore lint/a11y/noRedundantRoles: without markers the role is lost in some web views
      role="listitem"
      className="message-details__label"
      style={{ background: color, color: textColorOn(color), maxWidth: fieldMaxWidth }}
      {...label(isVoiceOverRunning, "WEMU_ReactMessageLabel", name)}
    >
      <span className="message-details__label-name">{name}</span>
      <Tappable
        className="message-details__label-remove"
        role="button"
        {...label(isVoiceOverRunning, undefined, jsI18n("deleteLabelButton")({ name }))}
        onTap={(event) => {
          // The event names the label by lid, so two chips with one lid send the same request.
          events.emit("onLabelRemove", { mid, lid });
          // The chip lies inside the card, so the tap must not reach handlers further up.
          event.stopPropagation();
          event.preventDefault();
        }}
      >
        <Icon name="remove-label" />
      </Tappable>
    </li>
  );
}
