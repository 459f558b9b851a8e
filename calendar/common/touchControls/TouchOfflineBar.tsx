import { useSelector } from "react-redux";
import { isOffline } from "../../core/status/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import styles from "./TouchOfflineBar.module.css";

/** Says that there is no network, as long as there is none. */
export const TouchOfflineBar = () =>
  useSelector(isOffline) ? (
    <div className={styles.wrap}>{Localizer.get("notifications", "offline")}</div>
  ) : null;
