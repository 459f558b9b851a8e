import { WithErrorBoundary } from "../core/ui/WithErrorBoundary.tsx";
import { WithLazy } from "../core/ui/WithLazy.tsx";

const loaders = {
  eventPage: () => import("../event/page/EventPage.tsx"),
  invitePage: () => import("../event/invite/InvitePage.tsx"),
  eventCreatePopup: () => import("../event/create/EventCreatePopup.tsx"),
  addLayer: () => import("../sidebars/addLayer/AddLayer.tsx"),
  addFeed: () => import("../sidebars/addLayer/AddFeed.tsx"),
  editLayer: () => import("../sidebars/layer/EditLayer.tsx"),
  settings: () => import("../sidebars/settings/Settings.tsx"),
  todo: () => import("../sidebars/todo/Todo.tsx"),
};

/** Starts the loading before the panel opens. */
export const preloadTodo = loaders.todo;

const guard = WithErrorBoundary();

/** Everything that the desktop calendar shows only at times: its code comes when it is first shown. */
export const screens = {
  EventPage: guard(WithLazy(loaders.eventPage)()),
  InvitePage: guard(WithLazy(loaders.invitePage)()),
  EventCreatePopup: guard(WithLazy(loaders.eventCreatePopup)()),
  AddLayer: guard(WithLazy(loaders.addLayer)()),
  AddFeed: guard(WithLazy(loaders.addFeed)()),
  EditLayer: guard(WithLazy(loaders.editLayer)()),
  Settings: guard(WithLazy(loaders.settings)()),
  Todo: guard(WithLazy(loaders.todo)()),
};
