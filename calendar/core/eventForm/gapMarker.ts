import { format, getFields } from "../dates/dates.ts";
import type { MemberGap } from "../events/EventData.ts";
import { own } from "../own.ts";
import { Localizer } from "../texts/Localizer.ts";
import type { UserGaps } from "./actions.ts";

/** By the kind of absence. */
const gapColors: Readonly<Record<string, string>> = {
  absence: "#ffc036",
  illness: "#f67360",
  trip: "#aad46e",
  conference: "#aad46e",
  "conference-trip": "#aad46e",
  maternity: "#dc97ca",
  "remote-work": "#ffa96a",
  "office-work": "#6eb1ff",
  vacation: "#73c9eb",
  "paid-day-off": "#73c9eb",
  learning: "#00c09c",
  duty: "#8ba3f4",
};

interface Options {
  /** People who are in the office on some days only need no mark then. */
  isMixedAsRemote: boolean;
  /** Of the event. */
  start: number;
}

/** What is shown beside a person who isn't in the office at that time. */
export function makeGapMarker(
  { gaps, workMode }: UserGaps[string],
  { isMixedAsRemote, start }: Options,
): MemberGap | null {
  if (gaps.some(({ type }) => type === "office-work")) {
    return null;
  }
  // Who is on duty is there.
  const gap = gaps.find(({ type }) => type !== "duty");
  if (gap) {
    return withColor({ ...gap, caption: getCaption(gap, start) });
  }
  return workMode === "remote" || (workMode === "mixed" && !isMixedAsRemote)
    ? withColor({
        type: "remote-work",
        workMode,
        caption: Localizer.get("gap", `${workMode}_default`),
      })
    : null;
}

const withColor = (gap: MemberGap): MemberGap => ({
  ...gap,
  color: own(gapColors, gap.type ?? ""),
});

function getCaption({ type = "", isAllDay, startTs, endTs }: MemberGap, start: number): string {
  const { day, month } = getFields(start);
  const when = [day, Localizer.find("months", String(month + 1))];
  if (!isAllDay && startTs !== undefined && endTs !== undefined) {
    when.push(
      Localizer.get("common", "from"),
      format(startTs, "H:mm"),
      Localizer.get("common", "till"),
      format(endTs, "H:mm"),
    );
  }
  return Localizer.find("gap", type.replaceAll("-", "_"), { when: when.join(" ") });
}
