/*
 * Draws the main element round the sidebar, with its look chosen by classes alone.
 */
import type { ReactNode, RefObject } from "react";
import { classNames } from "../../mail/shared/classNames.ts";
import "../../mail/kit/Theme/look.css";
import "./KWSidebarContainer.css";

/** A theme names the class that sets its colours. */
export const MG_LIGHT = { className: "Theme_color_kw-light" };
export const MG_DARK = { className: "Theme_color_kw-dark" };

export const Platform = { IOS: "ios", ANDROID: "android" } as const;

interface Props {
  theme: { className: string };
  platform: (typeof Platform)[keyof typeof Platform];
  isDark: boolean;
  /**
   * Gives the caller the element itself, for instance to measure it.
   */
  containerRef: RefObject<HTMLElement | null>;
  children: ReactNode;
}

export function KWSidebarContainer({ theme, platform, isDark, containerRef, children }: Props) {
  // On iOS with the dark theme this gives "Sidebar Sidebar_platform_ios Sidebar_dark
  // Theme_color_kw-dark"; a false isDark adds no class.
  const className = classNames(
    "Sidebar",
    `Sidebar_platform_${platform}`,
    isDark && "Sidebar_dark",
    theme.className,
  );
  return (
    <main ref={containerRef} className={className}>
      {children}
    </main>
  );
}
