/*
 * Builds the screens that the routes show, each loaded on demand. The event page's loader passes
 * through `withFormSagas` first.
 */
import type { ComponentType } from "react";
import { WithErrorBoundary } from "../core/ui/WithErrorBoundary.tsx";
import { WithLazy } from "../core/ui/WithLazy.tsx";
import { withFormSagas } from "../server/store/withFormSagas.ts";

/**
 * The error boundary goes on the outside, around the lazy part and the screen in it. `load` must
 * give a module with a default export.
 */
const toScreen = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  WithErrorBoundary()(WithLazy(load)());

/** The code of each comes when it is first shown. */
export const screens = {
  TouchGrid: toScreen(() => import("./grid/TouchGrid.tsx")),
  TouchSchedule: toScreen(() => import("./schedule/TouchSchedule.tsx")),
  TouchEventPage: toScreen(withFormSagas(() => import("./event/TouchEventPage.tsx"))),
  TouchTodo: toScreen(() => import("../sidebars/todo/touch/TouchTodo.tsx")),
};
