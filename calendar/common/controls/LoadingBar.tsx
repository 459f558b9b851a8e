import { classNames } from "../../../mail/shared/classNames.ts";
import styles from "./LoadingBar.module.css";

/** Moving stripes over the whole width, while something is on its way. */
export const LoadingBar = ({ size = "l" }: { size?: "l" | "s" }) => (
  <div className={classNames(styles.wrap, styles[size])}>{"\u00a0"}</div>
);
