/*
 * Makes the class name builder shared by the greeting's components.
 */
import { cn } from "../../../mail/kit/core/cn.ts";

export const cnNewYear = cn("NewYear");
