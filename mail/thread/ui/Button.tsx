/*
 * Draws a button with its loader and passes the remaining props on. The content is the same either
 * way; only the element around it depends on whether there is an `onClick`.
 */
import styles from "./Button.module.css";
import "./loader.css";
import { classNames } from "../../shared/classNames.ts";
import { Clickable, type ClickableProps } from "./Clickable.tsx";

export interface ButtonProps extends ClickableProps {
  primary?: boolean;
  outlined?: boolean;
  loading?: boolean;
}

export function Button({
  children,
  className,
  primary,
  outlined,
  loading,
  component: Element = "button",
  ...props
}: ButtonProps) {
  const classes = classNames(
    "button",
    className,
    primary && "primary",
    outlined && "button_outlined",
    loading && "button_loading",
    // The mails have buttons of their own: the look hangs on a name that they can't have.
    styles.button,
  );
  const content = (
    <div>
      {loading && <ButtonLoader />}
      <div className="button-content">{children}</div>
    </div>
  );
  // Only a button with `onClick` needs the tap handling of `Clickable`, which gets the element to
  // draw as `component`. Without one, that element is drawn directly.
  return props.onClick ? (
    <Clickable {...props} component={Element} className={classes}>
      {content}
    </Clickable>
  ) : (
    <Element {...props} className={classes}>
      {content}
    </Element>
  );
}

function ButtonLoader() {
  return (
    <div className="button-loader">
      <div className="button-spinner svg-loader" />
    </div>
  );
}
