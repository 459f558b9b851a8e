import { actions, emptyPayload, offline, payload } from "../store/actions.ts";
import type { OfficeFields } from "./OfficeRecord.ts";

interface Moment {
  ts: number | string;
}

const variants = actions("Offices", {
  getOfficesNetwork: emptyPayload,
  getOfficesTzOffsetsNetwork: payload<Moment>(),
});

export const officesActions = {
  ...variants,
  ...actions("Offices", {
    getOffices: () => offline(variants.getOfficesNetwork()),
    getOfficesSuccess: (offices: readonly (Partial<OfficeFields> & { id: number })[]) => ({
      offices,
    }),
    getOfficesTzOffsets: (moment: Moment) => ({
      payload: moment,
      ...offline(variants.getOfficesTzOffsetsNetwork(moment)),
    }),
    /** Milliseconds by the offices' ids. */
    getOfficesTzOffsetsSuccess: (tzOffsets: Readonly<Record<string, number>>) => ({ tzOffsets }),
  }),
};
