import { cloneElement, type ReactElement, type ReactNode } from "react";
import { Link, Spinner } from "../../../kit/wrappers/index.ts";
import { HoverPopup, type HoverPopupProps } from "../../HoverPopup.tsx";
import styles from "./Card.module.css";

export type CardTrigger = ReactElement<{ onMouseEnter?: (() => void) | undefined }>;

export interface CardProps extends Pick<HoverPopupProps, "scope"> {
  trigger: CardTrigger;
  isLoading: boolean | undefined;
  /** Takes the place of what the trigger itself does then. */
  onEnter(): void;
  children: ReactNode;
}

/** What is known about a person or a room: asked for once the pointer comes by. */
export const Card = ({ trigger, isLoading, onEnter, scope, children }: CardProps) => (
  <HoverPopup
    theme="white"
    scope={scope}
    trigger={cloneElement(trigger, { onMouseEnter: onEnter })}
  >
    {isLoading ? (
      <div className={styles.loading}>
        <Spinner size="m" />
      </div>
    ) : (
      children && <div className={styles.wrap}>{children}</div>
    )}
  </HoverPopup>
);

interface CardLinkProps {
  className?: string | undefined;
  url: string;
  title?: string;
  children: ReactNode;
}

/** Leads out of the calendar. */
export const CardLink = ({ className, ...props }: CardLinkProps) => (
  <Link {...props} cls={className} theme="black" target="_blank" rel="noopener noreferrer" />
);

/** A line of the table; none without a value. */
export const CardRow = ({ title, children }: { title: string; children: ReactNode }) =>
  children ? (
    <div className={styles.row}>
      <dt className={styles.rowTitle}>{title}</dt>
      <dd className={styles.value}>{children}</dd>
    </div>
  ) : null;
