/*
 * Turns a quote's author data into a row of name, address and time, leaving out what is missing.
 * Name and address become buttons that open a new message to the author where the settings allow
 * it; otherwise they are plain text. A click is logged first and then passed to openCompose. Touch
 * puts the address on a second row.
 */
import { type MouseEvent, type ReactNode, useContext } from "react";
import { classNames } from "../../../../shared/classNames.ts";
import { ClicksContext, ExternalsContext } from "../../../contexts.tsx";
import { QUOTES_METRIC_ROOT } from "../../../events.ts";
import type { QuoteAuthorMeta } from "../types.ts";
import { BodyButton } from "../widget/BodyButton.tsx";
import styles from "./QuoteMeta.module.css";

interface QuoteMetaProps extends QuoteAuthorMeta {
  isTouchBehaviour: boolean;
  isEmailClickable: boolean;
  isNameClickable: boolean;
}

/** The line that says who wrote a quote, and when. */
export function QuoteMeta({ name, email, ts, datetime, ...settings }: QuoteMetaProps) {
  const { formatDate, log } = useContext(ExternalsContext);
  const { openCompose } = useContext(ClicksContext);
  const report = (action: string) => log({ event: [QUOTES_METRIC_ROOT, action] });

  // A date that nobody could read is shown as it was written: it stands nowhere else any more.
  const written = [datetime?.date, datetime?.time].filter(Boolean).join(" ");
  // The test is against undefined, so a timestamp of 0 is still formatted. Without ts, a date "5
  // Jan 2020" and a time "10:00" give "5 Jan 2020 10:00", and a missing half leaves no stray
  // space.
  const time = ts === undefined ? written : formatDate(ts);

  const nameElement = name && (
    <Part
      kind="authorName"
      onClick={
        settings.isNameClickable && email
          ? ({ currentTarget }) => {
              report("click on Name");
              // The address is needed even for a click on the name, since it is the recipient. The
              // clicked element goes along as node, which the address click below leaves out.
              openCompose({ to: email, node: currentTarget });
            }
          : undefined
      }
    >
      {name}
    </Part>
  );
  const emailElement = email && (
    <Part
      kind="email"
      onClick={
        settings.isEmailClickable
          ? () => {
              report("click on Email");
              openCompose({ to: email });
            }
          : undefined
      }
    >
      {email}
    </Part>
  );
  const timeElement = time && <Part kind="time">{time}</Part>;

  return settings.isTouchBehaviour ? (
    <div className={`${styles.wrapper} ${styles.isTouchBehaviour}`}>
      <div className={styles.firstRow}>
        {nameElement}
        {timeElement}
      </div>
      {emailElement}
    </div>
  ) : (
    <div className={styles.wrapper}>
      {nameElement}
      {emailElement}
      {timeElement}
    </div>
  );
}

/**
 * The presence of onClick alone picks a button or a span. Direction is worked out per part, so a
 * right-to-left name does not turn the address beside it.
 */
function Part({
  kind,
  onClick,
  children,
}: {
  kind: "authorName" | "email" | "time";
  onClick?: ((event: MouseEvent) => void) | undefined;
  children: ReactNode;
}) {
  const className = classNames(
    styles[kind],
    `qa-MessageViewer-QuoteMeta-${kind}`,
    onClick && styles.clickable,
  );
  return onClick ? (
    <BodyButton className={className} dir="auto" onClick={onClick}>
      {children}
    </BodyButton>
  ) : (
    <span className={className} dir="auto">
      {children}
    </span>
  );
}
