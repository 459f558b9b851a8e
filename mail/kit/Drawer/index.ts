/*
 * Assembles the public drawer: a registry hands the base component its touch popup, and the
 * default view is added as a modifier.
 */
import { compose, withBemMod } from "../core/modifiers.tsx";
import { Popup } from "../Popup/index.touch.ts";
import { Registry, withRegistry } from "../registry/registry.tsx";
import { cnDrawer } from "./cnDrawer.ts";
import { Drawer as BaseDrawer, type DrawerProps } from "./Drawer.tsx";

export * from "./cnDrawer.ts";
export type { DrawerProps } from "./Drawer.tsx";

/**
 * The id must equal the one `Drawer` looks its parts up by.
 */
export const DrawerRegistry = new Registry({ id: cnDrawer() }).set("Popup", Popup);

export const withViewDefault = withBemMod<DrawerProps>(cnDrawer(), { view: "default" });

export const Drawer = compose(withViewDefault)(withRegistry(DrawerRegistry)(BaseDrawer));
