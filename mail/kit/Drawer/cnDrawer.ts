/*
 * Makes the class name builders for the drawer and its parts; tests find the parts by these names
 * too.
 */
import { cn } from "../core/cn.ts";

export const cnDrawer = cn("Drawer");
export const cnDrawerDragObserver = cn("Drawer-DragObserver");
export const cnDrawerOverlay = cn("Drawer-Overlay");
export const cnDrawerCurtain = cn("Drawer-Curtain");
export const cnDrawerHandle = cn("Drawer-Handle");
export const cnDrawerTitle = cn("Drawer-Title");
export const cnDrawerContent = cn("Drawer-Content");
