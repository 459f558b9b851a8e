import type { Interval } from "../time/intervals.ts";
import type { MemberEntry, OfficeRoomList, RestrictionInterval } from "./schedules.ts";

export interface FerrowState {
  bookingOffer: Interval | null;
  /** Or those that the server recommends. */
  showAllResources: boolean;
  allResources: readonly OfficeRoomList[];
  recommendedResources: readonly OfficeRoomList[];
  onlySelectedResources: readonly OfficeRoomList[];
  /** The server was asked to recommend rooms, and knows of none. */
  hasNoRecommendation: boolean;
  freeIntervals: readonly Interval[];
  /** By the rooms' addresses. */
  restrictions: Readonly<Record<string, readonly RestrictionInterval[]>>;
  membersResources: readonly MemberEntry[];
  isLoading: boolean;
  showDate: number;
  /** The room that the map shows. */
  resourceEmail: string;
  showOnlyMembers: boolean;
  showOnlyResources: boolean;
}
