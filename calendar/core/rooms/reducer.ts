import { now } from "../dates/dates.ts";
import { createReducer } from "../store/createReducer.ts";
import type { FerrowState } from "./state.ts";

const ferrowInitialState = (): FerrowState => ({
  bookingOffer: null,
  showAllResources: false,
  allResources: [],
  recommendedResources: [],
  onlySelectedResources: [],
  freeIntervals: [],
  restrictions: {},
  membersResources: [],
  isLoading: false,
  showDate: now(),
  resourceEmail: "",
  showOnlyMembers: false,
  showOnlyResources: false,
});

/** Made with the store: the present moment is known only once the dates are set. */
export const ferrowReducer = () => createReducer<FerrowState, never>(ferrowInitialState(), {});
