/*
 * Ties the steps inside a component to the host's back button. The component hands in its steps
 * and must use the returned ones instead: going deeper then registers a back handler, and going
 * back withdraws it. Handlers still registered are kept in one set for each use of the hook, and
 * unmounting drops them.
 */
import { type ComponentType, useEffect, useMemo } from "react";
import { useDispatch } from "react-redux";
import { getDisplayName } from "../../mail/kit/core/getDisplayName.ts";
import { appActions } from "../core/app/actions.ts";

export interface NavigationActions {
  goDeeper(): void;
  goBack(): void;
  /** Given when the screen itself says at what moment the step back is over. */
  unsubscriber?: (() => void) | undefined;
}

export interface BackButtonProps {
  /** The same steps; between them the host's back button takes the step back. */
  registerNavigationActions(actions: NavigationActions): NavigationActions;
  dropNavigationActions(): void;
}

export function useBackButton(): BackButtonProps {
  const dispatch = useDispatch();
  // Made once per dispatch, so the set outlives redraws and the effect's cleanup doesn't drop
  // handlers while the component stays.
  const props = useMemo((): BackButtonProps => {
    const registered = new Set<() => void>();
    const unregister = (handler: () => void) => {
      registered.delete(handler);
      dispatch(appActions.unregisterBackButtonHandler(handler));
    };
    return {
      registerNavigationActions({ goDeeper, goBack, unsubscriber }) {
        const handleBack = () => {
          // With an unsubscriber the handler stays registered after the step back, until the
          // screen calls the returned unsubscriber.
          if (!unsubscriber) {
            unregister(handleBack);
          }
          goBack();
        };
        return {
          goDeeper() {
            goDeeper();
            registered.add(handleBack);
            dispatch(appActions.registerBackButtonHandler(handleBack));
          },
          goBack: handleBack,
          ...(unsubscriber && {
            unsubscriber() {
              unsubscriber();
              unregister(handleBack);
            },
          }),
        };
      },
      // Withdraws the handlers without running any goBack.
      dropNavigationActions: () => [...registered].forEach(unregister),
    };
  }, [dispatch]);
  useEffect(() => props.dropNavigationActions, [props]);
  return props;
}

/** Lets the host's back button close what a component opens. */
export function withBackButton<Props extends object>(
  Wrapped: ComponentType<Props & BackButtonProps>,
): ComponentType<Props> {
  const Returning = (props: Props) => <Wrapped {...props} {...useBackButton()} />;
  Returning.displayName = `withBackButton(${getDisplayName(Wrapped)})`;
  return Returning;
}
