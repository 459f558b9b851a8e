/*
 * Binds the actions that show and hide sidebars to the store's dispatch, and offers them as a hook
 * or as props of a wrapped component.
 */
import type { ComponentType } from "react";
import { useMemo } from "react";
import { useDispatch } from "react-redux";
import { getDisplayName } from "../../mail/kit/core/getDisplayName.ts";
import { type SidebarQuery, sidebarsActions } from "../core/sidebar/actions.ts";

export interface SidebarsProps {
  /** The keys join the address's query. */
  showSidebar(query: SidebarQuery): void;
  hideSidebar(): void;
}

export function useSidebars(): SidebarsProps {
  const dispatch = useDispatch();
  // Keeps the object and its functions the same between draws, so effects and memoized children
  // can depend on them.
  return useMemo(
    () => ({
      showSidebar: (query) => dispatch(sidebarsActions.showSidebar(query)),
      hideSidebar: () => dispatch(sidebarsActions.hideSidebar()),
    }),
    [dispatch],
  );
}

/** Gives a component what opens and closes the panels beside the calendar. */
export function WithSidebarsActions<Props extends object>(
  Wrapped: ComponentType<Props & SidebarsProps>,
): ComponentType<Props> {
  // Spread last, so these two win over props of the same name.
  const Opener = (props: Props) => <Wrapped {...props} {...useSidebars()} />;
  Opener.displayName = `WithSidebarsActions(${getDisplayName(Wrapped)})`;
  return Opener;
}
