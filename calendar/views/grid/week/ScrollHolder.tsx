import styles from "./ScrollHolder.module.css";

/** As wide as a scroll bar, so that the days above the hours stand over their columns. */
export const ScrollHolder = () => <div className={styles.wrap} />;
