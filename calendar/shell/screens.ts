import type { ComponentType } from "react";
import { WithErrorBoundary } from "../core/ui/WithErrorBoundary.tsx";
import { WithLazy } from "../core/ui/WithLazy.tsx";
import { withFormSagas } from "../server/store/withFormSagas.ts";

const loadEventPage = withFormSagas(() => import("../event/page/EventPage.tsx"));
const loadEventPreview = withFormSagas(
  () => import("../views/preview/EventFormPreviewContainer.tsx"),
);
const loadEventCreatePopup = withFormSagas(() => import("../event/create/EventCreatePopup.tsx"));
const loadSettings = () => import("../sidebars/settings/Settings.tsx");
const loadTodo = () => import("../sidebars/todo/Todo.tsx");

const toScreen = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  WithErrorBoundary()(WithLazy(load)());

/** Everything that the desktop calendar shows only at times: its code comes when it is first shown. */
export const screens = {
  SchedulePage: toScreen(withFormSagas(() => import("../views/schedule/SchedulePage.tsx"))),
  EventPage: toScreen(loadEventPage),
  EventFormPreview: toScreen(loadEventPreview),
  InvitePage: toScreen(withFormSagas(() => import("../event/invite/InvitePage.tsx"))),
  /** What takes its place after a failure is the grid's. */
  EventCreatePopup: WithLazy(loadEventCreatePopup)(),
  EmbedCreateEventForm: toScreen(withFormSagas(() => import("./EmbedCreateEventForm.tsx"))),
  AddLayer: toScreen(() => import("../sidebars/addLayer/AddLayer.tsx")),
  AddFeed: toScreen(() => import("../sidebars/addLayer/AddFeed.tsx")),
  EditLayer: toScreen(withFormSagas(() => import("../sidebars/layer/EditLayer.tsx"))),
  Settings: toScreen(loadSettings),
  Todo: toScreen(loadTodo),
};

/** What fails now is tried again when the screen is shown. */
const toPreload = (load: () => Promise<unknown>) => () => {
  load().catch(() => {});
};

/** For the controls that open a screen: its code comes while the pointer is still on its way. */
export const preload = {
  eventPage: toPreload(loadEventPage),
  eventPreview: toPreload(loadEventPreview),
  eventCreatePopup: toPreload(loadEventCreatePopup),
  settings: toPreload(loadSettings),
  todo: toPreload(loadTodo),
};
