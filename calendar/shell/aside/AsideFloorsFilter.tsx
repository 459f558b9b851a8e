import { useDispatch, useSelector } from "react-redux";
import { inviteActions } from "../../core/invite/actions.ts";
import { compareFloors } from "../../core/invite/groupRoomsByFloor.ts";
import { getInviteOffice, getInviteOnSiteFilter } from "../../core/invite/selectors.ts";
import { NO_FLOOR } from "../../core/invite/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornSelect } from "../../kit/wrappers/index.ts";

const getLabel = (floor: string) =>
  floor === NO_FLOOR ? "" : Localizer.get("common", "nthFloor", { floor });

/** The floors of the shown office; there are none before its rooms are loaded. */
export function AsideFloorsFilter() {
  const dispatch = useDispatch();
  const { floors: chosen } = useSelector(getInviteOnSiteFilter);
  const { order = [] } = useSelector(getInviteOffice)?.floors ?? {};
  // A chosen one can be taken back also when no room there has what is asked for.
  const floors = [...new Set([...order, ...chosen])].sort(compareFloors);
  if (floors.length === 0) {
    return null;
  }
  return (
    <VornSelect
      type="check"
      width="max"
      placeholder={Localizer.get("roomFilter", "floors")}
      val={chosen}
      onChange={(values) =>
        dispatch(inviteActions.updateOnSiteFilter({ floors: values.map(String) }))
      }
    >
      {floors.map((floor) => (
        <VornSelect.Item key={floor} val={floor}>
          {getLabel(floor)}
        </VornSelect.Item>
      ))}
    </VornSelect>
  );
}
