/*
 * Puts a room's city, office, floor and group into one localized line; a missing group becomes
 * empty text.
 */
import type { RoomDetails } from "../../../core/people/UserOrRoom.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";

export const formatRoomLocation = ({ cityName, officeName, floor, groupName }: RoomDetails) =>
  Localizer.get("roomCard", "location", {
    city: cityName,
    office: officeName,
    floor,
    group: groupName ?? "",
  });
