/*
 * Builds the link that other code should import by wrapping the plain one in its view, pseudo and
 * theme modifiers, and calls startPointerFocus once, when the module loads.
 */
import { compose } from "../../../../mail/kit/core/modifiers.tsx";
import { startPointerFocus } from "../../../../mail/kit/core/pointerFocus.ts";
import { Link as Plain } from "./Link.tsx";
import * as modifiers from "./modifiers.tsx";

export { cnLink, type LinkProps } from "./Link.tsx";

startPointerFocus();

export const Link = compose(
  modifiers.withViewDefault,
  modifiers.withPseudo,
  modifiers.withThemeBlack,
  modifiers.withThemeGhost,
  modifiers.withThemeNormal,
  modifiers.withThemeOuter,
  modifiers.withThemePseudo,
  modifiers.withThemeStrong,
)(Plain);
