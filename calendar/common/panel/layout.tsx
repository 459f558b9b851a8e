/*
 * Lays out a panel beside the calendar: the wrap holds a header and the content, and a form inside
 * it splits into a main part and a footer. The pieces keep no state of their own; whoever draws a
 * panel nests them and hands the callbacks down. Titles of fields and sections go to NamedGroup as
 * its name besides being shown.
 */
import type { FormEventHandler, ReactNode } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { Closer } from "../controls/Closer.tsx";
import { NamedGroup } from "../controls/NamedGroup.tsx";
import "../styleVariables.ts";
import styles from "./layout.module.css";

interface BlockProps {
  className?: string | undefined;
  children?: ReactNode;
}

/** A whole panel beside the calendar: a header, and the content below it. */
export const SidebarsWrap = ({ className, children }: BlockProps) => (
  <div className={classNames(styles.wrap, className)}>{children}</div>
);

interface HeaderProps extends BlockProps {
  /** Gives the header a cross. */
  onCloserClick?: (() => void) | undefined;
}

/**
 * The cross comes after the children, and only when there is a handler. The handler is called
 * without arguments, so it never sees the click event.
 */
export const SidebarsHeader = ({ className, onCloserClick, children }: HeaderProps) => (
  <div className={classNames(styles.header, className)}>
    {children}
    {onCloserClick && (
      <Closer
        className={classNames(styles.closer, "qa-SidebarsHeader-Closer")}
        onClick={() => onCloserClick()}
      />
    )}
  </div>
);

export const SidebarsContent = ({ children }: { children?: ReactNode }) => (
  <div className={styles.content}>{children}</div>
);

interface FormProps {
  /**
   * Gets the submit event as it comes. Nothing here prevents the default, so the handler has to,
   * or the browser sends the form itself and leaves the page.
   */
  handleSubmit: FormEventHandler<HTMLFormElement>;
  mainContent: ReactNode;
  footerContent: ReactNode;
}

/** Only the content scrolls. What is wrong in it is for the fields to say, not for the browser. */
export const SidebarsForm = ({ handleSubmit, mainContent, footerContent }: FormProps) => (
  <form className={styles.form} noValidate onSubmit={handleSubmit}>
    <div className={styles.formMain}>{mainContent}</div>
    <div className={styles.formFooter}>{footerContent}</div>
  </form>
);

interface FieldProps extends BlockProps {
  title?: string | undefined;
  /** Explains the field, below it. */
  tip?: ReactNode;
}

/**
 * An empty title or tip is left out together with its wrapper.
 */
export const SidebarsFormField = ({ title, tip, className, children }: FieldProps) => (
  <NamedGroup name={title} className={classNames(styles.field, className)}>
    {title && <div className={styles.fieldTitle}>{title}</div>}
    {children}
    {tip && <div className={styles.fieldTip}>{tip}</div>}
  </NamedGroup>
);

export const SidebarsFormSection = ({
  title,
  children,
}: Pick<FieldProps, "title" | "children">) => (
  <NamedGroup name={title} className={styles.section}>
    {title && <h3 className={styles.sectionTitle}>{title}</h3>}
    {children}
  </NamedGroup>
);

export const SidebarsFormCheckbox = ({ className, children }: BlockProps) => (
  <div className={classNames(styles.checkbox, className)}>{children}</div>
);
