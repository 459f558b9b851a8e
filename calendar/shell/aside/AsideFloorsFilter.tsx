import { useDispatch, useSelector } from "react-redux";
import { inviteActions } from "../../core/invite/actions.ts";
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
  const { floors } = useSelector(getInviteOffice) ?? {};
  if (!floors || floors.order.length === 0) {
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
      {floors.order.map((floor) => (
        <VornSelect.Item key={floor} val={floor}>
          {getLabel(floor)}
        </VornSelect.Item>
      ))}
    </VornSelect>
  );
}
