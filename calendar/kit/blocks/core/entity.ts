import type { AllHTMLAttributes } from "react";
import { classnames, type Mods, withNaming } from "../../../../mail/kit/core/cn.ts";

/** A block, or an element of it, in one of its states. */
export interface Entity {
  block: string;
  elem?: string;
  mods?: Mods;
}

/** What else an element is: entities, plain class names, and lists of them with gaps. */
export type Mix = Entity | string | false | null | undefined | readonly Mix[];

/** What every block takes. */
export interface MixProps {
  mix?: Mix;
  cls?: string;
}

export type ElementAttrs = Omit<AllHTMLAttributes<HTMLElement>, "className"> & {
  [name: `data-${string}`]: string | number | boolean | undefined;
};

const write = withNaming({ e: "__", m: "_" });

function entityClass({ block, elem, mods }: Entity): string {
  const written: Record<string, Mods[string]> = {};
  for (const [name, value] of Object.entries(mods ?? {})) {
    written[name] = value === true ? "yes" : value;
  }
  return elem ? write(block)(elem, written) : write(block)(written);
}

function mixClass(mix: Mix): string {
  if (!mix || typeof mix === "string") {
    return mix || "";
  }
  return "block" in mix ? entityClass(mix) : mix.map(mixClass).join(" ");
}

/** Classes such as "button2__text" and "button2_checked_yes", then those of what is mixed in. */
export function toClassName(entity: Entity, ...mixes: Mix[]): string {
  return classnames(entityClass(entity), mixClass(mixes));
}
