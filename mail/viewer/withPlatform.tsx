/*
 * Picks the desktop or touch version by `isTouch` from the settings context. Call it at module
 * level: a call during rendering makes a new component type each time, and React would remount it
 * and lose its state.
 */
import { type ComponentType, useContext } from "react";
import { SettingsContext } from "./contexts.tsx";

/** One component for both kinds of device. */
export function withPlatform<Props extends object>(
  ComponentDesktop: ComponentType<Props>,
  ComponentTouch: ComponentType<Props>,
) {
  return function PlatformComponent(props: Props) {
    const { isTouch } = useContext(SettingsContext);
    return isTouch ? <ComponentTouch {...props} /> : <ComponentDesktop {...props} />;
  };
}
