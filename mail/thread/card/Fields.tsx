/*
 * Lists the recipients of one kind as chips under a title, handing the remaining props to each
 * chip unchanged.
 */
import type { ThreadRecipient } from "../types.ts";
import { DetailsList } from "./DetailsList.tsx";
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

/** The recipients of one kind. */
export function Fields({ name: title, type, fields, ...chip }: FieldsProps) {
  // Keys are matched to recipients by index, so the result must keep their order and number. One
  // recipient may be listed twice.
  const keys = uniqueKeys(
    fields.map(({ email, name = "" }) => `${email}${name}`.replace(/\s+/, "")),
  );
  return (
    <DetailsList title={title}>
      {fields.map((recipient, index) => (
        <Zqbble key={keys[index]} as="li" {...recipient} {...chip} type={CHIP_TYPES[type]} />
      ))}
    </DetailsList>
  );
}
