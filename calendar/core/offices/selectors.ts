import { createSelector } from "reselect";
import type { CalendarState } from "../store/state.ts";
import type { OfficeRecord } from "./OfficeRecord.ts";

export interface City {
  cityName: string;
  offices: OfficeRecord[];
}

export const getOffices = ({ offices }: Pick<CalendarState, "offices">) => offices;

/** Offices that are closed to users have a dot before their names. */
export const getVisibleOffices = createSelector([getOffices], (offices) =>
  offices.filterNot(({ name }) => name.startsWith("•")),
);

/** Cities stand where their first offices stood. */
function groupByCity(offices: Iterable<OfficeRecord>): City[] {
  const cities = new Map<string, City>();
  for (const office of offices) {
    const { cityName } = office;
    const city = cities.get(cityName) ?? { cityName, offices: [] };
    city.offices.push(office);
    cities.set(cityName, city);
  }
  return [...cities.values()];
}

export const getOfficesByCity = createSelector([getOffices], (offices) =>
  groupByCity(offices.values()),
);
export const getVisibleOfficesByCity = createSelector([getVisibleOffices], (offices) =>
  groupByCity(offices.values()),
);
