/*
 * Lets the user narrow the meeting rooms by office, floor, equipment and size. The office is kept
 * in the address, while the switches read the invite filter from the store and change it with
 * actions. The list of offices is requested when the component mounts.
 */
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useRouter } from "../../common/router.tsx";
import { inviteActions } from "../../core/invite/actions.ts";
import { getInviteFilter, getInviteOfficeId } from "../../core/invite/selectors.ts";
import type { RoomFilter } from "../../core/invite/state.ts";
import { officesActions } from "../../core/offices/actions.ts";
import { getOfficesByCity } from "../../core/offices/selectors.ts";
import { queryParams, toSearch } from "../../core/router/queryParams.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { OfficePicker } from "../../event/video/OfficePicker.tsx";
import { VornCheckbox } from "../../kit/wrappers/index.ts";
import { AsideFloorsFilter } from "./AsideFloorsFilter.tsx";
import styles from "./AsideResourcesFilter.module.css";

/**
 * Each name serves both as a key of RoomFilter and as a key of the "roomFilter" texts, so a new
 * one needs both.
 */
const equipment = [
  "voice_conferencing",
  "video",
  "lcd_panel",
  "marker_board",
  "projector",
] as const;
/**
 * Separate switches, not one choice: small and large can be on together.
 */
const sizes = ["small", "medium", "large"] as const;

/** What the meeting rooms beside the column must have, and where they are. */
export default function AsideResourcesFilter() {
  const dispatch = useDispatch();
  const { location, historyReplace } = useRouter();
  const officeId = useSelector(getInviteOfficeId);
  const cities = useSelector(getOfficesByCity);

  // The dispatch function stays the same, so this runs on mounting and not at each render.
  useEffect(() => {
    dispatch(officesActions.getOffices());
  }, [dispatch]);

  // A picked office replaces the history entry, so going back doesn't step through earlier
  // choices. The other query parameters are kept, and office comes last to win over the old one.
  return (
    <div className={styles.wrap}>
      <OfficePicker
        value={officeId}
        officesGroupedByCity={cities}
        onChange={(office) =>
          historyReplace({
            pathname: location.pathname,
            search: toSearch({ ...queryParams.getAll(), office }),
          })
        }
      />
      <AsideFloorsFilter />
      <div className={styles.filters}>
        {equipment.map((name) => (
          <FilterSwitch key={name} name={name} />
        ))}
        <h3 className={styles.title}>{Localizer.get("roomFilter", "titleSize")}</h3>
        {sizes.map((name) => (
          <FilterSwitch key={name} name={name} />
        ))}
      </div>
    </div>
  );
}

/**
 * Sends just its own key: ticking "video" gives updateFilter({ video: true }), and clearing it
 * gives false.
 */
function FilterSwitch({ name }: { name: keyof RoomFilter }) {
  const dispatch = useDispatch();
  const filter = useSelector(getInviteFilter);
  return (
    <VornCheckbox
      cls={styles.switch}
      name={name}
      checked={filter[name]}
      onChange={({ target }) => dispatch(inviteActions.updateFilter({ [name]: target.checked }))}
    >
      {Localizer.get("roomFilter", name)}
    </VornCheckbox>
  );
}
