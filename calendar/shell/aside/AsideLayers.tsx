/*
 * Draws one list of layers: a title that folds it, a row with a checkbox for each layer, and a
 * button to add one. It keeps no state of its own: the parent gives the layers and the folding,
 * and clicks go back to it through the handlers. Read-only status and corporate layers are read
 * from the store here.
 */
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { Add } from "../../common/controls/Add.tsx";
import type { LayerRecord } from "../../core/layers/LayerRecord.ts";
import { getCorporateLayers, isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornCheckbox } from "../../kit/wrappers/index.ts";
import styles from "./AsideLayers.module.css";

/**
 * The handlers get the whole record, so the parent can take from it both the id and the present
 * state. AsideLayers passes them on to its rows untouched, as the rest of its props.
 */
interface LayerHandlers {
  onLayerToggle: (layer: LayerRecord) => void;
  onLayerSettingsClick: (layer: LayerRecord) => void;
}

export interface AsideLayersProps extends LayerHandlers {
  /** Tells the lists apart in the page's class names. */
  name: "Layers" | "Subscriptions";
  /**
   * A key in the "aside" texts, as addText is, not the text itself.
   */
  title: "calendars" | "subscriptions";
  addText: "addCalendar" | "addSubscription";
  layers: readonly LayerRecord[];
  /**
   * Matters only while there are layers: an empty list has no rows to show and its title isn't a
   * button.
   */
  isExpanded: boolean;
  onTitleClick: () => void;
  onAddClick: () => void;
}

/** One of the column's lists, with switches for what the grids show. */
export function AsideLayers({
  name,
  title,
  addText,
  layers,
  isExpanded,
  onTitleClick,
  onAddClick,
  ...handlers
}: AsideLayersProps) {
  // Read once here and handed to the rows. It takes away the add and settings buttons, but the
  // checkboxes go on working.
  const readOnly = useSelector(isReadOnly);
  // The stem of the class names for this list: the name "Layers" gives qa-AsideLayers_Layers, and
  // its rows get qa-AsideLayers_Layers-Layer.
  const mark = `qa-AsideLayers_${name}`;
  return (
    <section className={classNames(styles.wrap, mark)}>
      {layers.length > 0 ? (
        <button
          type="button"
          className={classNames(styles.title, styles.isClickable, `${mark}-Title`)}
          title={Localizer.get("aside", isExpanded ? "listToggler_minimize" : "listToggler_expand")}
          aria-expanded={isExpanded}
          onClick={onTitleClick}
        >
          {Localizer.get("aside", title)}
          <SvgIcon
            className={classNames(styles.arrow, isExpanded && styles.pointsUp)}
            glyph={SvgIcon.GLYPHS.arrowLeft}
            width={10}
            height={10}
          />
        </button>
      ) : (
        <div className={classNames(styles.title, `${mark}-Title`)}>
          {Localizer.get("aside", title)}
        </div>
      )}
      {isExpanded && layers.length > 0 && (
        <ul className={styles.list}>
          {layers.map((layer) => (
            <Layer key={layer.id} mark={mark} layer={layer} readOnly={readOnly} {...handlers} />
          ))}
        </ul>
      )}
      {!readOnly && (
        <Add className={classNames(styles.add, `${mark}-Add`)} onClick={onAddClick}>
          {Localizer.get("aside", addText)}
        </Add>
      )}
    </section>
  );
}

interface LayerProps extends LayerHandlers {
  /**
   * The stem made in AsideLayers, to which the row adds its own endings.
   */
  mark: string;
  layer: LayerRecord;
  readOnly: boolean;
}

/**
 * The checkbox shows what the record says, so a click changes it only once the parent's handler
 * has led to a record with another isToggledOn.
 */
function Layer({ mark, layer, readOnly, onLayerToggle, onLayerSettingsClick }: LayerProps) {
  // Both ids are turned into strings, so 12 and "12" count as the same layer. The selector gives a
  // boolean, so a change elsewhere in the store doesn't draw the row anew unless this answer
  // changes.
  const isCorporate = useSelector((state: CalendarState) =>
    getCorporateLayers(state).some((id) => String(id) === String(layer.id)),
  );
  const { name, owner, color, isToggledOn } = layer;
  return (
    <li className={classNames(styles.layer, `${mark}-Layer`)} style={{ color }}>
      <VornCheckbox
        cls={styles.checkbox}
        lines="one"
        title={name ?? ""}
        checked={isToggledOn}
        onChange={() => onLayerToggle(layer)}
      >
        {name}
        {owner && <span className={styles.owner}>{owner.login}</span>}
      </VornCheckbox>
      {layer.isUnlocked() && (
        <SvgIcon
          className={classNames(styles.mark, `${mark}-LayerUnlock`)}
          glyph={SvgIcon.GLYPHS.unlock}
          width={12}
          height={12}
        />
      )}
      {isCorporate && (
        <SvgIcon
          className={classNames(styles.mark, `${mark}-LayerCorporate`)}
          glyph={SvgIcon.GLYPHS.zelmar}
          width={12}
          height={12}
        />
      )}
      {!readOnly && (
        <button
          type="button"
          className={classNames(styles.settings, `${mark}-LayerSettings`)}
          title={Localizer.get("aside", "layerSettings")}
          aria-label={`${Localizer.get("aside", "layerSettings")}: ${name}`}
          onClick={() => onLayerSettingsClick(layer)}
        >
          <SvgIcon glyph={SvgIcon.GLYPHS.settings} width={14} height={14} />
        </button>
      )}
    </li>
  );
}
