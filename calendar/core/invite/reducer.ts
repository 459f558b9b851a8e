import { now } from "../dates/dates.ts";
import { createReducer } from "../store/createReducer.ts";
import type { InviteState } from "./state.ts";

/** Made with the store: the present moment is known only once the dates are set. */
export const inviteReducer = () =>
  createReducer<InviteState, never>(
    {
      filter: {
        voice_conferencing: false,
        video: false,
        lcd_panel: false,
        marker_board: false,
        projector: false,
        small: false,
        medium: false,
        large: false,
      },
      onSiteFilter: { floors: [] },
      interface: { officeId: 1, isLoading: false, showDate: now() },
      resources: { offices: {}, intervals: {}, restrictions: {} },
    },
    {},
  );
