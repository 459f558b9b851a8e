/*
 * Makes the entries that the sidebar draws in order: a name, which serves as key and in metrics,
 * and the content. The makers share one shape, properties first and data second, though only
 * memories use the data.
 */
import type { ReactNode } from "react";
import {
  type Memories,
  type MemoriesProperties,
  MemoriesWidget,
} from "./widgets/MemoriesWidget.tsx";
import {
  getServiceId,
  type ServicesProperties,
  ServicesWidget,
} from "./widgets/ServicesWidget.tsx";
import { type StoriesProperties, StoriesWidget } from "./widgets/StoriesWidget.tsx";

export const WidgetNames = {
  Services: "services",
  Stories: "stories",
  Memories: "memories",
} as const;

export interface WidgetConfig {
  name: string;
  content: ReactNode;
  /** Whether the service of this id is in it. */
  hasService?(id: string): boolean;
}

/** By name, what makes a widget of its properties and its data. */
export const Widgets = {
  [WidgetNames.Services]: (properties: ServicesProperties, _data: object): WidgetConfig => ({
    name: WidgetNames.Services,
    content: <ServicesWidget {...properties} />,
    // Services may be given in more than one form, so their ids are compared. Widgets without this
    // method count as holding no service.
    hasService: (id) => properties.services.some((service) => getServiceId(service) === id),
  }),
  [WidgetNames.Stories]: (properties: StoriesProperties, _data: object): WidgetConfig => ({
    name: WidgetNames.Stories,
    content: <StoriesWidget {...properties} />,
  }),
  // Data is spread last and wins over a property of the same name.
  [WidgetNames.Memories]: (
    properties: MemoriesProperties,
    data: { memories?: Memories | undefined },
  ): WidgetConfig => ({
    name: WidgetNames.Memories,
    content: <MemoriesWidget {...properties} {...data} />,
  }),
};
