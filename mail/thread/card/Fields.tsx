import { useState } from "react";
import { classNames } from "../../shared/classNames.ts";
import { nextNumber } from "../../viewer/nextNumber.ts";
import type { ThreadRecipient } from "../types.ts";
import { uniqueKeys } from "./uniqueKeys.ts";
import { Zqbble } from "./Zqbble.tsx";

interface FieldsProps {
  mid: string;
  /** The line's title. */
  name: string;
  type: "to" | "cc" | "hidden";
  fields: ThreadRecipient[];
  isZqbbleSelectionDisabled: boolean;
  cb(): void;
}

const CHIP_TYPES = { to: "To", cc: "Cc", hidden: "Hidden" } as const;

/** One line of the details: the recipients of one kind. */
export function Fields({ name, type, fields, ...chip }: FieldsProps) {
  const titleId = useTitleId();
  const keys = uniqueKeys(fields.map((to) => `${to.email}${to.name ?? ""}`.replace(/\s+/, "")));
  return (
    <div className={classNames("message-details__line", !fields.length && "is-hidden")}>
      <div className="message-details__title" id={titleId}>
        {name}
      </div>
      <ul className="message-details__content" role="list" aria-labelledby={titleId}>
        {fields.map((recipient, index) => (
          <Zqbble key={keys[index]} as="li" {...recipient} {...chip} type={CHIP_TYPES[type]} />
        ))}
      </ul>
    </div>
  );
}

/** Names the title that labels a list; it stays while the line lives. */
export function useTitleId(): string {
  return useState(() => `message-details-title-${nextNumber()}`)[0];
}
