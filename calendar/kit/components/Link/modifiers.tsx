/*
 * Defines the optional looks and behaviours of the link as wrappers, each tied to one prop value,
 * which index.ts composes around the plain component.
 */
import type { KeyboardEvent, MouseEvent } from "react";
import { isKeyCode, Keys } from "../../../../mail/kit/core/keys.ts";
import { type Wrapper, withBemMod } from "../../../../mail/kit/core/modifiers.tsx";
import { cnLink, type LinkProps } from "./Link.tsx";

/**
 * Nothing needs to strip the view here, because Link drops it before it spreads its props on the
 * element.
 */
export const withViewDefault = withBemMod<LinkProps>(cnLink(), { view: "default" });

/** Neither a click nor Space does what it would do in the page. */
export const withPseudo = withBemMod<LinkProps>(
  cnLink(),
  { pseudo: true },
  (Link) =>
    ({ pseudo: _, onClick, onKeyDown, ...rest }) => (
      <Link
        {...rest}
        onClick={(event: MouseEvent<HTMLElement>) => {
          // Runs before the caller's handler, which therefore sees the event as already prevented.
          event.preventDefault();
          onClick?.(event);
        }}
        onKeyDown={(event: KeyboardEvent<HTMLElement>) => {
          if (isKeyCode(event.keyCode, [Keys.SPACE])) {
            event.preventDefault();
          }
          onKeyDown?.(event);
        }}
      />
    ),
);

/* @__NO_SIDE_EFFECTS__ */
function withTheme(theme: string): Wrapper<LinkProps> {
  // The theme is taken out because Link would otherwise pass it on to the element as an attribute.
  return withBemMod<LinkProps>(cnLink(), { theme }, (Link) => ({ theme: _, ...rest }) => (
    <Link {...rest} />
  ));
}

export const withThemeBlack = withTheme("black");
export const withThemeGhost = withTheme("ghost");
export const withThemeNormal = withTheme("normal");
export const withThemeOuter = withTheme("outer");
export const withThemePseudo = withTheme("pseudo");
export const withThemeStrong = withTheme("strong");
