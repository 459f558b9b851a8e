import type { ReactNode } from "react";
import { FieldName } from "../../kit/blocks/Textfield/FieldName.ts";

interface NamedGroupProps {
  name: string | undefined;
  className?: string | undefined;
  children?: ReactNode;
}

/** What belongs to a label: screen readers hear it with the group, and with each input in it. */
export const NamedGroup = ({ name, className, children }: NamedGroupProps) => (
  <FieldName.Provider value={name}>
    <div className={className} {...(name && { role: "group", "aria-label": name })}>
      {children}
    </div>
  </FieldName.Provider>
);
