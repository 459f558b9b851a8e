/*
 * Draws a link and a popup with a group of checkboxes for each office that has a row, and draws
 * nothing where no row has an office. The choice lives in the form as resourcesFilter, a map from
 * office id to options joined by commas, such as { 1: "video,small" }. RoomRow hands the entry of
 * its office to the room input. An effect keeps the map in step with the rows, while the helpers
 * in filters.ts work out the new maps and leave the old ones as they are.
 */
import { useEffect, useRef, useState } from "react";
import { useSelector } from "react-redux";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { CheckboxField } from "../../../common/controls/CheckboxField.tsx";
import { ROOM_FILTERS } from "../../../core/invite/state.ts";
import { getOffices } from "../../../core/offices/selectors.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { Link, VornIcon, VornPopup } from "../../../kit/wrappers/index.ts";
import type { FieldProps } from "../fieldProps.ts";
import { useFieldValue } from "../useFieldValue.ts";
import { getOfficeIds, readOptions, toggleOption, updateFilters } from "./filters.ts";
import styles from "./RoomFilter.module.css";

const SIZES = ["small", "medium", "large"];
/**
 * All that isn't a size, so an option added to ROOM_FILTERS appears here unless SIZES names it
 * too.
 */
const EQUIPMENT = ROOM_FILTERS.filter((option) => !SIZES.includes(option));

/** What the rooms of each office must have. */
export function RoomFilter(field: Pick<FieldProps, "form" | "selector">) {
  const offices = useSelector(getOffices);
  const [slots = []] = useFieldValue(field, "resources");
  const [filters = {}, write] = useFieldValue(field, "resourcesFilter");
  const [isOpen, setOpen] = useState(false);
  const toggler = useRef<HTMLSpanElement>(null);
  // The rows as the effect last saw them, since only a comparison tells which office came or went.
  const previous = useRef(slots);

  useEffect(() => {
    const updated = updateFilters(previous.current, slots, filters);
    // Must be moved on before the write: the write runs the effect again, and that run should find
    // no difference.
    previous.current = slots;
    // The same object comes back when no office came or went, so nothing is written and the effect
    // comes to rest. Going from rows in [1] to [1, 2] with { 1: "video" } writes { 1: "video", 2:
    // "" }.
    if (updated !== filters) {
      write(updated);
    }
  }, [slots, filters, write]);

  const ids = getOfficeIds(slots);
  // Stands below the effect, which must still run when the last row has gone, to drop the filter
  // of its office.
  if (ids.length === 0) {
    return null;
  }
  const isActive = isOpen || ids.some((id) => readOptions(filters[id]).length > 0);

  const renderOption = (id: number, option: (typeof ROOM_FILTERS)[number]) => (
    <CheckboxField
      key={option}
      input={{
        value: readOptions(filters[id]).includes(option),
        // The map is copied, so the other offices keep their options. A click on "small" turns
        // "video,small" into "video", and the next one appends it again.
        onChange: () => write({ ...filters, [id]: toggleOption(filters[id], option) }),
      }}
      text={Localizer.get("roomFilter", option)}
    />
  );

  return (
    <>
      <span ref={toggler} className={classNames("qa-ResourcesField-Filter", styles.wrap)}>
        <Link
          theme="ghost"
          cls={classNames(styles.toggler, isActive && styles.active)}
          onClick={() => setOpen(!isOpen)}
        >
          <VornIcon cls={styles.icon}>
            <SvgIcon glyph={SvgIcon.GLYPHS.filter} width={16} height={16} />
          </VornIcon>
          {Localizer.get("roomFilter", "buttonText")}
        </Link>
      </span>
      <VornPopup
        autoclosable
        takesFocus
        visible={isOpen}
        anchor={toggler}
        directions={["bottom-left", "bottom-right", "top-left", "top-right"]}
        // A click on the toggler closes by itself: it must still find the popup open.
        onOutsideClick={() => void setTimeout(() => setOpen(false))}
      >
        <div className={styles.offices}>
          {ids.map((id) => (
            <div key={id} className={styles.office}>
              <div className={styles.name}>{offices.get(id)?.name}</div>
              {EQUIPMENT.map((option) => renderOption(id, option))}
              <div className={styles.title}>{Localizer.get("roomFilter", "titleSize")}</div>
              {ROOM_FILTERS.filter((option) => SIZES.includes(option)).map((option) =>
                renderOption(id, option),
              )}
            </div>
          ))}
        </div>
      </VornPopup>
    </>
  );
}
