/*
 * Wraps a screen's main component so that its first appearance is reported, and passes all props
 * on unchanged.
 */
import { type ComponentType, useEffect } from "react";
import { getDisplayName } from "../../../mail/kit/core/getDisplayName.ts";
import { rum } from "../monitoring/rum.ts";

/** Tells the monitoring that the screen's main element is there. */
export function RumHeroElement<Props extends object>(
  Wrapped: ComponentType<Props>,
): ComponentType<Props> {
  const Hero = (props: Props) => {
    // The empty list of dependencies limits the report to once per mount; later renders send
    // nothing.
    useEffect(() => rum.sendHeroElement(), []);
    return <Wrapped {...props} />;
  };
  Hero.displayName = `RumHeroElement(${getDisplayName(Wrapped)})`;
  return Hero;
}
