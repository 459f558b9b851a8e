import { type ReactNode, useState } from "react";
import { classNames } from "../../shared/classNames.ts";
import { nextNumber } from "../../viewer/nextNumber.ts";

interface DetailsListProps {
  title: string;
  className?: string;
  children: ReactNode[];
}

/** A line of the details that lists things. An empty one is hidden. */
export function DetailsList({ title, className, children }: DetailsListProps) {
  const [titleId] = useState(() => `message-details-title-${nextNumber()}`);
  return (
    <div
      className={classNames("message-details__line", className, !children.length && "is-hidden")}
    >
      <div className="message-details__title" id={titleId}>
        {title}
      </div>
      {/* biome-ignore lint/a11y/noRedundantRoles: a list without markers loses its role in some web views */}
      <ul className="message-details__content" role="list" aria-labelledby={titleId}>
        {children}
      </ul>
    </div>
  );
}
