import { WithErrorBoundary } from "../core/ui/WithErrorBoundary.tsx";
import { WithLazy } from "../core/ui/WithLazy.tsx";

const loaders = {
  schedulePage: () =>
    import("../views/schedule/SchedulePage.tsx").then(({ SchedulePage }) => ({
      default: SchedulePage,
    })),
  eventPage: () => import("../event/page/EventPage.tsx"),
  invitePage: () => import("../event/invite/InvitePage.tsx"),
  eventCreatePopup: () => import("../event/create/EventCreatePopup.tsx"),
  embedCreateEvent: () => import("./EmbedCreateEvent.tsx"),
  addLayer: () => import("../sidebars/addLayer/AddLayer.tsx"),
  addFeed: () => import("../sidebars/addLayer/AddFeed.tsx"),
  editLayer: () => import("../sidebars/layer/EditLayer.tsx"),
  settings: () => import("../sidebars/settings/Settings.tsx"),
  todo: () => import("../sidebars/todo/Todo.tsx"),
  resourcesFilter: () => import("./aside/AsideResourcesFilter.tsx"),
  userPopup: () => import("./header/HeaderUserPopup.tsx"),
  bugReporter: () => import("./header/HeaderBugReporter.tsx"),
  servicesHeader: () => import("./servicesHeader/KWHeaderMount.tsx"),
  greeting: () => import("./header/Greeting.tsx"),
  informer: () => import("./informer/InformerContainer.tsx"),
  lamp: () => import("./lamp/Lamp.tsx"),
};

/** Starts the loading of a screen that is about to be opened. What fails now is tried again then. */
const preloadFrom = (load: () => Promise<unknown>) => () => {
  load().catch(() => {});
};

export const preload = {
  eventPage: preloadFrom(loaders.eventPage),
  settings: preloadFrom(loaders.settings),
  todo: preloadFrom(loaders.todo),
};

const guard = WithErrorBoundary();
/** For small things, which nobody misses until they are there. */
const silently = { fallback: null };
const guardSilently = WithErrorBoundary(silently);

/** Everything that the desktop calendar shows only at times: its code comes when it is first shown. */
export const screens = {
  SchedulePage: guard(WithLazy(loaders.schedulePage)()),
  EventPage: guard(WithLazy(loaders.eventPage)()),
  InvitePage: guard(WithLazy(loaders.invitePage)()),
  EventCreatePopup: guard(WithLazy(loaders.eventCreatePopup)()),
  EmbedCreateEvent: guard(WithLazy(loaders.embedCreateEvent)()),
  AddLayer: guard(WithLazy(loaders.addLayer)()),
  AddFeed: guard(WithLazy(loaders.addFeed)()),
  EditLayer: guard(WithLazy(loaders.editLayer)()),
  Settings: guard(WithLazy(loaders.settings)()),
  Todo: guard(WithLazy(loaders.todo)()),
  AsideResourcesFilter: guardSilently(WithLazy(loaders.resourcesFilter, silently)()),
  HeaderUserPopup: guardSilently(WithLazy(loaders.userPopup, silently)()),
  HeaderBugReporter: guardSilently(WithLazy(loaders.bugReporter, silently)()),
  KWHeaderMount: guardSilently(WithLazy(loaders.servicesHeader, silently)()),
  Greeting: guardSilently(WithLazy(loaders.greeting, silently)()),
  InformerContainer: guardSilently(WithLazy(loaders.informer, silently)()),
  Lamp: guardSilently(WithLazy(loaders.lamp, silently)()),
};
