/*
 * Offers the choice between people, rooms and both in the timeline. The store holds it as two
 * flags, which are turned into one value for the buttons and back into flags on a change, and each
 * change is reported to analytics.
 */
import { useDispatch, useSelector } from "react-redux";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { ferrowActions } from "../../core/rooms/actions.ts";
import { getShowOnlyMembers, getShowOnlyResources } from "../../core/rooms/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornRadioButton } from "../../kit/wrappers/index.ts";

/**
 * The text is a key for the localizer; the label goes to analytics and stays the same in every
 * interface language.
 */
const OPTIONS = [
  { value: "all", text: "all", label: "Все" },
  { value: "members", text: "participants", label: "Участники" },
  { value: "resources", text: "fieldTitle_resources", label: "Переговорки" },
] as const;

/** People, rooms or both. */
export function SpaceshipShowOptions() {
  const dispatch = useDispatch();
  const showOnlyMembers = useSelector(getShowOnlyMembers);
  // If both flags were set, this one would win below.
  const showOnlyResources = useSelector(getShowOnlyResources);
  return (
    <VornRadioButton
      view="default"
      freeWidth
      value={showOnlyResources ? "resources" : showOnlyMembers ? "members" : "all"}
      onChange={(value) => {
        // Both flags are written each time, so "members" clears the rooms' flag and "all" clears
        // both.
        dispatch(ferrowActions.setShowOnlyMembers({ showOnlyMembers: value === "members" }));
        dispatch(ferrowActions.setShowOnlyResources({ showOnlyResources: value === "resources" }));
        const label = OPTIONS.find((option) => option.value === value)?.label;
        AnalyticsCounter.send([
          "Космолет",
          "Радио-Кнопки режима отображения",
          `Клик на "${label}"`,
        ]);
      }}
    >
      {OPTIONS.map(({ value, text }) => (
        <VornRadioButton.Radio key={value} value={value}>
          {Localizer.get("event", text)}
        </VornRadioButton.Radio>
      ))}
    </VornRadioButton>
  );
}
