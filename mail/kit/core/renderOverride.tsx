/*
 * Lets a caller replace how one part of a block is drawn while the part stays mounted. A renderer
 * component is made once for each owner and reads the current component and render function from a
 * global state of its own. When either changes, an effect writes both into that state, and the
 * renderer draws again. The provider gives the same renderer to a children function.
 */
import { type ComponentType, type ReactNode, useState } from "react";
import { createGlobalState } from "./createGlobalState.ts";
import { useUpdateEffect } from "./hooks.ts";

/** Draws a block's part in place of the part's own component, which it receives. */
export type RenderFunction<P> = (props: P, component: ComponentType<P>) => ReactNode;

function createRenderer<P extends object>(
  component: ComponentType<P>,
  render: RenderFunction<P> | undefined,
) {
  // The state belongs to this one renderer, so overrides in different blocks do not mix.
  const useOverride = createGlobalState({ component, render });
  return Object.assign(
    (props: P) => {
      const [{ component: Component, render }] = useOverride();
      return render ? render(props, Component) : <Component {...props} />;
    },
    { displayName: "RenderOverride", setOverride: useOverride.setState },
  );
}

/** One renderer for the component's life: a new render function never mounts its part anew. */
export function useRenderOverride<P extends object>(
  component: ComponentType<P>,
  render?: RenderFunction<P>,
): ComponentType<P> {
  // React tells components apart by the function itself. A renderer made on each render would be a
  // new type each time, and its part would lose its DOM and state.
  const [RenderOverride] = useState(() => createRenderer(component, render));
  // An inline `render` is a new function on each render of the owner, so it is written on each of
  // them; a stable one spares that extra draw.
  useUpdateEffect(() => RenderOverride.setOverride({ component, render }), [component, render]);
  return RenderOverride;
}

interface RenderOverrideProviderProps<P> {
  component: ComponentType<P>;
  render?: RenderFunction<P> | undefined;
  children: (renderer: ComponentType<P>) => ReactNode;
}

export function RenderOverrideProvider<P extends object>({
  component,
  render,
  children,
}: RenderOverrideProviderProps<P>): ReactNode {
  return children(useRenderOverride(component, render));
}
RenderOverrideProvider.displayName = "RenderOverrideProvider";
