import { cloneElement, type ReactElement } from "react";
import type { Mix, MixProps } from "./entity.ts";

/** The same element with a further role, and with other properties where they are given. */
export function withMix(
  element: ReactElement<MixProps>,
  mix: Mix,
  props?: object,
): ReactElement<MixProps> {
  return cloneElement(element, { ...props, mix: [element.props.mix, mix] });
}
