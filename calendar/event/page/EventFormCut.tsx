/*
 * Draws a link that folds and unfolds its children; folded ones are not mounted, so whatever they
 * keep in their own state is gone when they are opened again.
 */
import { type ReactNode, useState } from "react";
import { Link } from "../../kit/wrappers/index.ts";
import { EventFormField } from "../rows/EventFormField.tsx";

interface EventFormCutProps {
  labelToShow: string;
  labelToHide: string;
  children: ReactNode;
}

/** A part of the form that is folded at first. */
export function EventFormCut({ labelToShow, labelToHide, children }: EventFormCutProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <EventFormField>
      <Link theme="pseudo" onClick={() => setIsOpen(!isOpen)}>
        {isOpen ? labelToHide : labelToShow}
      </Link>
      {isOpen && children}
    </EventFormField>
  );
}
