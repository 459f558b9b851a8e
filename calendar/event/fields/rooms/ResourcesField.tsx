import { useSelector } from "react-redux";
import { ResourceZqbble } from "../../../common/people/ResourceZqbble.tsx";
import { ZqbbleList } from "../../../common/people/ZqbbleList.tsx";
import { getOffices } from "../../../core/offices/selectors.ts";
import { isAutofitEnabled } from "../../../core/status/selectors.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { getSearchingResourceText } from "../../helpers/getSearchingResourceText.ts";
import { EventFormField } from "../../rows/EventFormField.tsx";
import type { ResourcesFieldProps } from "../fieldProps.ts";

export function ResourcesField({ selector, readOnly }: ResourcesFieldProps) {
  const slots = useSelector((state: CalendarState) => selector(state, "resources")) ?? [];
  const isSearched = useSelector(
    (state: CalendarState) => isAutofitEnabled(state) && selector(state, "isAutofitOn"),
  );
  const offices = useSelector(getOffices);
  const rooms = slots.flatMap(({ resource }) => resource ?? []);
  const names = slots.flatMap(({ officeId, resource }) =>
    resource || officeId === null ? [] : (offices.get(officeId)?.name ?? []),
  );
  return (
    <EventFormField
      className="qa-ResourcesField"
      label={Localizer.get("event", "fieldTitle_resources")}
      readOnly={readOnly}
      renderValue={() => (
        <>
          <ZqbbleList
            list={rooms}
            renderZqbble={(room) => <ResourceZqbble resource={room} tzOffset={room.tzOffset} />}
          />
          {isSearched && getSearchingResourceText(names)}
        </>
      )}
    />
  );
}
