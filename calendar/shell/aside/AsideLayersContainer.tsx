/*
 * Ties the lists of calendars and subscriptions to the store. Each entry of one table names a
 * list's selector, setting, texts, sidebar and metric, and the same component draws them all.
 * Clicks become actions for settings and layers, or open a sidebar.
 */
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { makeGetLayersByType } from "../../core/layers/selectors.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { SIDEBARS } from "../../core/sidebar/sidebars.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { useChange } from "../../kit/blocks/core/useChange.ts";
import { useSidebarToggle } from "../useSidebarToggle.ts";
import { AsideLayers } from "./AsideLayers.tsx";

/**
 * The selectors are made here and not during a render, so each list keeps its own one. With "as
 * const" the strings stay literal types, which lets setting index the settings and lets name,
 * title and add fit the props of AsideLayers.
 */
const lists = [
  {
    name: "Layers",
    getLayers: makeGetLayersByType("user"),
    setting: "isCalendarsListExpanded",
    title: "calendars",
    add: "addCalendar",
    sidebar: SIDEBARS.ADD_LAYER,
    metric: 'Клик на кнопку "Новый календарь"',
  },
  {
    name: "Subscriptions",
    getLayers: makeGetLayersByType("feed"),
    setting: "isSubscriptionsListExpanded",
    title: "subscriptions",
    add: "addSubscription",
    sidebar: SIDEBARS.ADD_FEED,
    metric: 'Клик на кнопку "Новая подписка"',
  },
] as const;

export const AsideLayersContainer = () =>
  lists.map((list) => <LayerList key={list.name} {...list} />);

function LayerList({
  name,
  getLayers,
  setting,
  title,
  add,
  sidebar,
  metric,
}: (typeof lists)[number]) {
  const dispatch = useDispatch();
  const layers = useSelector(getLayers);
  const toggle = useSidebarToggle();
  const saved = useSelector(({ settings }: CalendarState) => settings[setting]);
  // A local copy that begins with the saved setting; the setter goes to useChange so that a later
  // change of the setting reaches it too.
  const [isExpanded, setIsExpanded] = useState(saved);
  useChange(saved, setIsExpanded);

  return (
    <AsideLayers
      name={name}
      title={title}
      addText={add}
      layers={layers}
      isExpanded={isExpanded}
      onTitleClick={() => {
        // The key comes from the table: folding the open list of calendars sends {
        // isCalendarsListExpanded: false }.
        dispatch(settingsActions.updateSettings({ values: { [setting]: !isExpanded } }));
        // At once, also without a network.
        setIsExpanded(!isExpanded);
      }}
      onAddClick={() => {
        AnalyticsCounter.send(["Левая колонка", metric]);
        toggle({ sidebar });
      }}
      onLayerToggle={({ id, isToggledOn }) => {
        // A layer without an id can't be named in the action, so its click does nothing. Otherwise
        // the opposite of the record's state is sent: a layer that is on gives toggleLayer(id,
        // false).
        if (id !== null) {
          dispatch(layersActions.toggleLayer(id, !isToggledOn));
        }
      }}
      onLayerSettingsClick={({ id }) =>
        toggle({ sidebar: SIDEBARS.EDIT_LAYER, sidebarLayerId: String(id) })
      }
    />
  );
}
