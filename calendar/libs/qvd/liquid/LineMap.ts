import type { Block } from "./tags.ts";

/** Told of every replaced block before it is replaced, by whoever follows the lines of a text. */
export interface LineMap {
  replaceLoop(text: string, loop: Block & { body: Block }, produced: string): void;
  /** Without a chosen branch nothing of the block stays. */
  replaceCondition(text: string, condition: Block, chosen: Block | undefined): void;
}
