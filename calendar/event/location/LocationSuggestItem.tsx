import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import styles from "./LocationSuggestItem.module.css";

interface LocationSuggestItemProps {
  value: string;
  /** Such as the address. */
  description?: string | undefined;
}

/** A place in a list of suggestions. */
export const LocationSuggestItem = ({ value, description }: LocationSuggestItemProps) => (
  <>
    <div className={styles.row}>{value}</div>
    <div className={styles.description}>
      <SvgIcon glyph={SvgIcon.GLYPHS.zqMaps} width={8} height={12} /> {description}
    </div>
  </>
);
