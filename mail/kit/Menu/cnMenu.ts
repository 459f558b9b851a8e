/*
 * Makes the menu's class names; cnMenu() also serves as its registry id.
 */
import { cn } from "../core/cn.ts";

export const cnMenu = cn("Menu");
