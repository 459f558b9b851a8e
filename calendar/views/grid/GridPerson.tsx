/*
 * Reads the shown person from the store and draws the lazily loaded ShownPerson only if there is
 * one; both of its wrappers are given a null fallback.
 */
import { useSelector } from "react-redux";
import { getGridUserInfo } from "../../core/grid/selectors.ts";
import { WithErrorBoundary } from "../../core/ui/WithErrorBoundary.tsx";
import { WithLazy } from "../../core/ui/WithLazy.tsx";

const nothing = { fallback: null };
const ShownPerson = WithErrorBoundary(nothing)(
  WithLazy(() => import("./ShownPerson.tsx"), nothing)(),
);

/** Whose calendar is shown, unless it is the user's own. */
export function GridPerson() {
  const userInfo = useSelector(getGridUserInfo);
  return userInfo && <ShownPerson userInfo={userInfo} />;
}
