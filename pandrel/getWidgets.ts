import { CurtainEvents } from "./CurtainEvents.ts";
import type { CurtainSessionConfig } from "./config.ts";
import {
  type Sender,
  type ServiceNotifications,
  type Story,
  WidgetNames,
  Widgets,
} from "./sidebar/library.ts";

interface State {
  stories: Story[];
  servicesNotifications: ServiceNotifications[];
}

/** The widgets that have something to show, in their order. */
export function getWidgets(
  { services = [], memories }: CurtainSessionConfig,
  { stories, servicesNotifications }: State,
  sender: Sender,
) {
  return [
    services.length > 0 &&
      Widgets[WidgetNames.Services](
        {
          services,
          servicesNotifications,
          onServiceClick: (payload) =>
            sender.sendEvent({ name: CurtainEvents.ServiceClick, payload }),
        },
        {},
      ),
    stories.length > 0 &&
      Widgets[WidgetNames.Stories](
        {
          stories,
          onShowStory: (id, rect) =>
            sender.sendEvent({ name: CurtainEvents.ShowStory, payload: { id, rect } }),
        },
        {},
      ),
    // Without a record the widget asks for it itself.
    memories?.empty !== true && Widgets[WidgetNames.Memories]({ expanded: true }, { memories }),
  ].filter((widget) => widget !== false);
}
