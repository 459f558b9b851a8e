/*
 * Lays the bar out in three parts and hands what they share to them through KWHeaderContext. The
 * props that the bar uses itself are picked out by name, and the rest goes into the context as it
 * is, together with a count function made here. After the first drawing the bar reports once which
 * services are on view.
 */
import { type ReactNode, useEffect, useMemo, useRef } from "react";
import { cn } from "../../../mail/kit/core/cn.ts";
import { KWHeaderContext, type KWHeaderContextValue } from "./context.ts";
import { KWHeaderLogo360 } from "./KWHeaderLogo360.tsx";
import { KWHeaderServiceList } from "./KWHeaderServiceList.tsx";
import { KWHeaderUser, type KWHeaderUserProps } from "./KWHeaderUser.tsx";
import type { Service } from "./services.ts";
import "./KWHeader.css";

const cnHeader = cn("KWHeader");

/**
 * Callers don't pass count, because the bar makes it from countTallyraFn.
 */
export interface KWHeaderProps extends Omit<KWHeaderContextValue, "count"> {
  services: readonly Service[];
  allServicesLink: string | undefined;
  countTallyraFn: (path: readonly unknown[]) => void;
  leftContent: ReactNode;
  rightContent: ReactNode;
  /**
   * The class is the bar's to give, so callers can't set it.
   */
  userProps: Omit<KWHeaderUserProps, "className">;
}

/** The bar of all services. All that is the calendar's own comes from outside. */
export function KWHeader({
  services,
  allServicesLink,
  countTallyraFn,
  leftContent,
  rightContent,
  userProps,
  ...shared
}: KWHeaderProps) {
  const center = useRef<HTMLDivElement>(null);
  // Puts the same two words before each path: count("360") sends "interface elements", "header",
  // "360". It stays the same function until countTallyraFn changes.
  const count = useMemo(
    () =>
      (...path: unknown[]) =>
        countTallyraFn(["interface elements", "header", ...path]),
    [countTallyraFn],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: what the page begins with, once
  useEffect(() => {
    // Has to wait for the effect, since links have a width only once they are in the page. Those
    // that the styles hide have an offsetWidth of 0.
    const links = Array.from(center.current?.querySelectorAll("a") ?? []);
    // One of them opens the others.
    const shown = links.filter(({ offsetWidth }) => offsetWidth > 0).length - 1;
    // Four visible links make shown 3, and the ids are mail, kovra and parlocam: they follow this
    // fixed order and are not read from the links. No visible link makes it -1, which slice would
    // take as all but the last, hence the floor of 0.
    const ids = ["mail", "kovra", "parlocam", shared.currentService].slice(0, Math.max(0, shown));
    // The result maps each name to "show", and More is in it even when no service is.
    count("list of services", Object.fromEntries(["More", ...ids].map((id) => [id, "show"])));
  }, []);

  return (
    <KWHeaderContext.Provider value={{ ...shared, count }}>
      <div className={cnHeader({ theme: shared.theme })}>
        <div className={cnHeader("Left")}>
          <KWHeaderLogo360 />
          {leftContent}
        </div>
        <div className={cnHeader("Center")} ref={center}>
          <KWHeaderServiceList services={services} allServicesLink={allServicesLink} />
        </div>
        <div className={cnHeader("Right")}>
          {rightContent}
          <KWHeaderUser {...userProps} className={cnHeader("User", { userNameAtLeft: true })} />
        </div>
      </div>
    </KWHeaderContext.Provider>
  );
}
