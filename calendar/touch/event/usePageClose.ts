import { createContext, useContext, useMemo, useRef, useState } from "react";
import { getShowDateQuery } from "../../common/router.tsx";
import { useBackStep } from "../../common/useBackStep.ts";
import { sendClose } from "../../core/bridge/messages.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { Environment } from "../../core/runtime/environment.ts";

type AskToLeave = (leave: () => void) => void;

/** The way back from the page of an event. */
export interface PageClose {
  /** The host opened this very page: there is none behind it. */
  shouldCloseOnFinish: boolean;
  onCloseClick: () => void;
  /** Set by a form that may hold what was typed. The router asks by itself, the host doesn't. */
  askToLeave: { current: AskToLeave | null };
  /** Edit mode was begun on this page; the form itself is drawn anew when its event changes. */
  wasEditStarted: { current: boolean };
}

const PageCloseContext = createContext<PageClose | null>(null);
export const PageCloseProvider = PageCloseContext.Provider;

export const showCalendar = () =>
  appHistory.push({ pathname: "/", search: toSearch({ ...getShowDateQuery() }) });

export function usePageClose(): PageClose {
  const [shouldCloseOnFinish] = useState(appHistory.isFirst);
  const askToLeave = useRef<AskToLeave | null>(null);
  const wasEditStarted = useRef(false);
  const page = useMemo(() => {
    const close = () => (askToLeave.current ? askToLeave.current(sendClose) : sendClose());
    return {
      shouldCloseOnFinish,
      askToLeave,
      wasEditStarted,
      close,
      onCloseClick() {
        if (!appHistory.isFirst()) {
          appHistory.goBack();
        } else if (Environment.isMobileApp) {
          close();
        } else {
          // A link has opened the event in a tab of its own.
          showCalendar();
        }
      },
    };
  }, [shouldCloseOnFinish]);
  useBackStep(shouldCloseOnFinish, page.close, true);
  return page;
}

export function usePage(): PageClose {
  const page = useContext(PageCloseContext);
  if (!page) {
    throw new Error("A part of the event's page stands outside of it");
  }
  return page;
}
