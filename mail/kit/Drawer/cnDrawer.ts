import { cn } from "../core/cn.ts";

export const cnDrawer = cn("Drawer");
