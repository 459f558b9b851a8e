import type { ComponentProps } from "react";
import styles from "./BodyButton.module.css";

/** A button that looks like nothing of its own, in the midst of a mail. */
export function BodyButton({ className, onClick, ...props }: ComponentProps<"button">) {
  return (
    <button
      {...props}
      type="button"
      className={`${styles.button} ${className ?? ""}`}
      onClick={(event) => {
        // A link of the mail may lie around it.
        event.preventDefault();
        onClick?.(event);
      }}
    />
  );
}
