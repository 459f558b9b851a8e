import { useSelector } from "react-redux";
import { HOUR } from "../../core/dates/dates.ts";
import type { Room } from "../../core/events/EventData.ts";
import { getOffices } from "../../core/offices/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { RoomCardInfo } from "./cards/RoomCardInfo.tsx";
import { getConferenceRoomMapUrl } from "./urls.ts";
import { Zqbble, type ZqbbleProps } from "./Zqbble.tsx";

export interface ResourceZqbbleProps extends ZqbbleProps {
  resource: Room;
  /** Milliseconds; the office's when it is missing. */
  tzOffset?: number | null | undefined;
  /** The chip stands in the form that can show its room on a map. */
  isFullForm?: boolean | undefined;
}

/** A meeting room. What is given beside the room wins over what the room says. */
export function ResourceZqbble({ resource, isFullForm, ...props }: ResourceZqbbleProps) {
  const office = useSelector(getOffices).get(resource.officeId ?? Number.NaN);
  const { tzOffset = office?.tzOffset, ...chip } = props;
  return (
    <RoomCardInfo
      email={resource.email}
      isFullForm={isFullForm}
      trigger={
        <Zqbble
          hasAvatar={false}
          hasTitle={false}
          name={resource.name}
          availability={resource.availability}
          url={getConferenceRoomMapUrl(resource)}
          target="_blank"
          extraInfo={describeOffset(tzOffset ?? 0)}
          superExtraInfo={describePlace(resource)}
          {...chip}
        />
      }
    />
  );
}

const describeOffset = (offset: number) =>
  offset === 0
    ? undefined
    : Localizer.get("event", "resourceTzOffset", {
        sign: offset > 0 ? "+" : "-",
        offset: Math.abs(offset) / HOUR,
      });

const describePlace = ({ floor, seats = 0 }: Room) =>
  [
    (floor ?? null) !== null && `${floor} ${Localizer.get("event", "floor")}`,
    seats > 0 && Localizer.get("event", "seats", { count: seats }),
  ]
    .filter(Boolean)
    .join(", ");
