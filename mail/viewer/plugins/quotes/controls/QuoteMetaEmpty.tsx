import { useContext } from "react";
import { ExternalsContext } from "../../../contexts.tsx";
import { BodyButton } from "../widget/BodyButton.tsx";
import styles from "./QuoteMeta.module.css";

/** Stands where a quote without a known author has its line. */
export function QuoteMetaEmpty({ onClick }: { onClick(): void }) {
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <BodyButton className={`${styles.clickable} ${styles.authorStub}`} onClick={onClick}>
      {jsI18n("collapse")}
    </BodyButton>
  );
}
