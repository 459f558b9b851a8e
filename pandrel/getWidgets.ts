/*
 * Turns the session and the current state into the list of widgets to draw, and ties their
 * callbacks to events for the native side. Lists that change later come from the state, the rest
 * from the session.
 */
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
  { services, memories }: CurtainSessionConfig,
  { stories, servicesNotifications }: State,
  sender: Sender,
) {
  const send = (name: string, payload: unknown) => sender.sendEvent({ name, payload });
  return [
    services?.length
      ? Widgets[WidgetNames.Services](
          {
            services,
            servicesNotifications,
            // The service goes out as the session gave it, a name or a record.
            onServiceClick: (service) => send(CurtainEvents.ServiceClick, service),
          },
          {},
        )
      : undefined,
    stories.length > 0
      ? Widgets[WidgetNames.Stories](
          {
            stories,
            // The rectangle goes along so that the receiver knows where the story was on the page.
            onShowStory: (id, rect) => send(CurtainEvents.ShowStory, { id, rect }),
          },
          {},
        )
      : undefined,
    // Without a record the widget asks for it itself.
    memories?.empty === true
      ? undefined
      : Widgets[WidgetNames.Memories]({ expanded: true }, { memories }),
  ].filter((widget) => widget !== undefined);
}
