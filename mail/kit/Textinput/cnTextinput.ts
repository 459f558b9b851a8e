/*
 * Makes the block's class name builder, whose bare call doubles as registry key.
 */
import { cn } from "../core/cn.ts";

export const cnTextinput = cn("Textinput");
