import { memo } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { Spinner } from "../../kit/wrappers/index.ts";
import styles from "./SpaceshipLoader.module.css";

/** Covers the timeline while its day is on its way. */
export const SpaceshipLoader = memo(({ visible }: { visible: boolean }) => (
  <div className={classNames(styles.cover, visible && styles.visible)}>
    {visible && <Spinner size="m" />}
  </div>
));
