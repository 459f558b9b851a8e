/*
 * Builds the side menu's items from the environment and the configured addresses. Each has a text
 * key, a goal, and a link, a handler or both; hidden ones are filtered out at the end, so the
 * caller can draw all it gets.
 */
import type { MouseEvent } from "react";
import type { SidebarsProps } from "../../common/WithSidebarsActions.tsx";
import { queryParams, toSearch } from "../../core/router/queryParams.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { SIDEBARS } from "../../core/sidebar/sidebars.ts";
import { leaveThroughHost } from "../leaveThroughHost.ts";

interface MenuItem {
  /**
   * Keys of the "aside" texts. The menu also uses them as React keys, so no two items may share
   * one.
   */
  text: "todo" | "changeAccount" | "manageAccount" | "support";
  goal: string;
  isHidden?: boolean;
  url?: string | undefined;
  target?: string;
  onClick?: (event: MouseEvent) => void;
}

/** Back to this page, as the next user. */
const getReturnAddress = () =>
  window.location.origin + toSearch({ ...queryParams.getAll(), uid: undefined });

export function getMenuItems({ showSidebar }: Pick<SidebarsProps, "showSidebar">): MenuItem[] {
  const { isMobileApp, isCorp } = Environment;
  const { idoraChange, idoraProfile, help = "" } = AppConfig.urls;
  // Made anew on each call, so the return address has the query of that moment. It is encoded
  // because its own "?" and "&" would otherwise break up the outer query.
  const items: MenuItem[] = [
    {
      text: "todo",
      goal: "Переход в тудушку",
      onClick: () => showSidebar({ sidebar: SIDEBARS.TODO }),
    },
    {
      text: "changeAccount",
      goal: "Смена аккаунта",
      isHidden: isMobileApp || isCorp,
      url: `${idoraChange}&retpath=${encodeURIComponent(getReturnAddress())}`,
    },
    {
      text: "manageAccount",
      goal: "Переход в управление аккаунтом",
      isHidden: isMobileApp,
      url: idoraProfile,
    },
    {
      text: "support",
      goal: "Помощь",
      url: help,
      target: "_blank",
      onClick: (event) => leaveThroughHost(event, help),
    },
  ];
  return items.filter(({ isHidden }) => !isHidden);
}
