/*
 * Gives the popup and its parts class names such as `Popup2-Tail`.
 */
import { cn } from "../core/cn.ts";

export const cnPopup = cn("Popup2");
