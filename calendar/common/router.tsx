import { pickBy } from "es-toolkit";
import {
  Children,
  type ComponentType,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useLayoutEffect,
} from "react";
import { useSelector } from "react-redux";
import { getDisplayName } from "../../mail/kit/core/getDisplayName.ts";
import { appHistory, type Location } from "../core/router/appHistory.ts";
import { type Match, matchPath } from "../core/router/matchPath.ts";
import { type Query, queryParams, toSearch } from "../core/router/queryParams.ts";
import { getLocation, getPathname } from "../core/router/selectors.ts";

const history = {
  historyPush: appHistory.push,
  historyReplace: appHistory.replace,
  historyGo: appHistory.go,
  historyGoBack: appHistory.goBack,
  historyGoForward: appHistory.goForward,
  /** Gives what lifts the block. */
  historyBlock: appHistory.block,
};

export interface RouterProps extends Readonly<typeof history> {
  /** As the store has it. */
  location: Location;
}

export function useRouter(): RouterProps {
  return { ...history, location: useSelector(getLocation) };
}

/** Tells a component the address, and gives it what changes it. */
export function WithRouter<Props extends object>(
  Wrapped: ComponentType<Props & RouterProps>,
): ComponentType<Props> {
  const Routed = (props: Props) => <Wrapped {...props} {...useRouter()} />;
  Routed.displayName = `WithRouter(${getDisplayName(Wrapped)})`;
  return Routed;
}

interface Pattern {
  /** Fits every path when it is missing. */
  path?: string;
  exact?: boolean;
}

export interface RouteProps extends Pattern {
  component?: ComponentType<{ match: Match }>;
  render?: (match: Match) => ReactNode;
  children?: ReactNode;
}

const find = (pathname: string, { path, exact = false }: Pattern): Match | null =>
  path === undefined
    ? { url: pathname, isExact: true, params: {} }
    : matchPath(pathname, path, { exact });

/** Shown while the path fits. */
export function Route({ component: Screen, render, children, ...pattern }: RouteProps): ReactNode {
  const match = find(useSelector(getPathname), pattern);
  if (!match) {
    return null;
  }
  return Screen ? <Screen match={match} /> : render ? render(match) : children;
}

export interface RedirectProps {
  from?: string;
  exact?: boolean;
  /** A path; named segments such as ":login" are those of the path that it takes the place of. */
  to: string;
}

/** Takes the place of the entry; query, hash and state stay. */
export function Redirect({ from: path, exact = false, to }: RedirectProps): ReactNode {
  const match = find(useSelector(getPathname), { ...(path === undefined ? {} : { path }), exact });
  const pathname =
    match &&
    to.replace(/:(\w+)/g, (_, name: string) => encodeURIComponent(match.params[name] ?? ""));
  // Before the screens around are told that they are there: they go by the address.
  useLayoutEffect(() => {
    if (pathname !== null) {
      appHistory.replace({ ...appHistory.location, pathname });
    }
  }, [pathname]);
  return null;
}

const isRoute = (child: ReactNode): child is ReactElement<RouteProps & RedirectProps> =>
  isValidElement(child);

/** Only the first child whose path fits. */
export function Switch({ children }: { children: ReactNode }): ReactNode {
  const pathname = useSelector(getPathname);
  return Children.toArray(children).find(
    (child) =>
      isRoute(child) &&
      find(pathname, { ...child.props, path: child.props.path ?? child.props.from }),
  );
}

/** The shown date, to be kept in an address that is made anew. */
export function getShowDateQuery(): { show_date: string } | null {
  const date = queryParams.get("show_date");
  return date === undefined ? null : { show_date: date };
}

/** The open panel, to be kept beside another screen: its user may be writing there. */
export const getSidebarQuery = (): Query =>
  pickBy(queryParams.getAll(), (_, name) => name.startsWith("sidebar"));

/** Another day on the same screen, or today; other keys of the query stay. */
export const showDate = (date?: string): void =>
  appHistory.push({ search: toSearch({ ...queryParams.getAll(), show_date: date }) });
