import { type ReactNode, useMemo, useState } from "react";
import { HeaderButton } from "../common/touchControls/HeaderButton.tsx";
import { useBackStep } from "../common/useBackStep.ts";
import { useSidebars } from "../common/WithSidebarsActions.tsx";
import { useBackButton } from "../common/withBackButton.tsx";
import { AnalyticsCounter } from "../core/analytics/AnalyticsCounter.ts";
import { sendClose } from "../core/bridge/messages.ts";
import { queryParams } from "../core/router/queryParams.ts";
import { Environment } from "../core/runtime/environment.ts";
import { Localizer } from "../core/texts/Localizer.ts";
import { type SendMetric, TouchAside } from "./aside/TouchAside.tsx";

export const sendMetric: SendMetric = (...goal) => AnalyticsCounter.send(goal);

interface MainHeader {
  /** Closes the calendar, or opens the side menu. */
  leftControl: ReactNode;
  /** Opens the side menu where the left control doesn't. */
  burger: ReactNode;
  /** The side menu itself, for the end of the screen. */
  aside: ReactNode;
}

/** What the headers of the day and of the agenda have in common. */
export function useMainHeader(): MainHeader {
  const { registerNavigationActions } = useBackButton();
  const { hideSidebar } = useSidebars();
  const [isAsideVisible, setIsAsideVisible] = useState(false);
  // The side menu opens by a call, which brings the step back with it: no `useBackStep` here.
  const { goDeeper: openAside, goBack: closeAside } = useMemo(
    () =>
      registerNavigationActions({
        goDeeper() {
          sendMetric("Шапка", "Открытие бокового меню");
          setIsAsideVisible(true);
        },
        goBack() {
          sendMetric("Шапка", "Закрытие бокового меню");
          setIsAsideVisible(false);
        },
      }),
    [registerNavigationActions],
  );
  // The panel that the address names may still be loading.
  const close = () => (queryParams.get("sidebar") ? hideSidebar() : sendClose());
  // These screens are the first ones: the step back from them leads out of the calendar.
  useBackStep(true, close, true);

  const { isMobileApp, isIosApp, isAndroidApp, nonCloseable } = Environment;
  const isClosed = (isIosApp || isAndroidApp) && !nonCloseable;
  const isAsideRight = isMobileApp && !nonCloseable;
  const burger = (
    <HeaderButton
      glyph="burger"
      width={16}
      height={18}
      label={Localizer.get("aside", "asideToggler_expand")}
      onClick={openAside}
    />
  );
  return {
    leftControl: isClosed ? (
      <HeaderButton
        {...(isIosApp
          ? { glyph: "cross", width: 16, height: 16 }
          : { glyph: "arrowShaftLeft", width: 16, height: 14 })}
        label={Localizer.get("common", "close")}
        onClick={sendClose}
      />
    ) : (
      burger
    ),
    burger: isAsideRight && burger,
    aside: (
      <TouchAside
        visible={isAsideVisible}
        onClose={closeAside}
        sendMetric={sendMetric}
        pullRight={isAsideRight}
      />
    ),
  };
}
