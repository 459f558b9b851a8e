import { Localizer } from "../../core/texts/Localizer.ts";
import styles from "./NotFound.module.css";

/** For addresses that lead nowhere. */
export const NotFound = () => <div className={styles.wrap}>{Localizer.get("errors", "404")}</div>;
