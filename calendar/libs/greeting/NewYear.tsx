import { useMemo, useState } from "react";
import { createPortal } from "react-dom";
import { calendarServices } from "../../../settings.ts";
import { Badge } from "../../kit/components/Badge.tsx";
import { Button } from "../../kit/components/Button.ts";
import { Modal } from "../../kit/components/Modal/index.ts";
import { Confetti } from "./Confetti.tsx";
import { CongratsViewer } from "./CongratsViewer.tsx";
import { cnNewYear } from "./cnNewYear.ts";
import { useLoadScript, useUserCongrats } from "./hooks.ts";
import { setI18nLang } from "./i18n.ts";
import { type PersonCardComponent, PersonCardContext } from "./PersonCard.ts";
import "./greeting.css";

const YEAR = "2022";

export interface NewYearProps {
  lang: string;
  isProd?: boolean;
  /** Tells who somebody is, once the pointer rests on the trigger. */
  PersonCard: PersonCardComponent;
}

/** The congratulations of colleagues, behind a button in the page's element with "data-new-year". */
export function NewYear({ lang, isProd = true, PersonCard }: NewYearProps) {
  // While drawing: the first texts must not be in another language.
  useMemo(() => setI18nLang(lang), [lang]);
  const [isOpen, setIsOpen] = useState(false);
  useLoadScript(calendarServices.formsScript);
  const received = useUserCongrats("received", isProd, lang);
  const sent = useUserCongrats("sent", isProd, lang);

  const unseen = received.congrats?.filter(({ isViewed }) => !isViewed).length ?? 0;
  const close = () => setIsOpen(false);
  // The header that holds the place is drawn together with this: it is there from the second time on.
  const place = document.querySelector(`[data-new-year="${YEAR}"]`);
  return (
    <PersonCardContext.Provider value={PersonCard}>
      {place &&
        createPortal(
          // Hidden, not taken away: a button that moves out of its badge loses the focus.
          <Badge
            content={unseen > 99 ? "99+" : unseen}
            style={{ display: unseen > 0 ? undefined : "none" }}
          >
            <Button className={cnNewYear()} size="s" onClick={() => setIsOpen(true)}>
              {YEAR}
            </Button>
          </Badge>,
          place,
        )}
      <Modal className={cnNewYear("Modal")} theme="normal" visible={isOpen} onClose={close}>
        <CongratsViewer
          lang={lang}
          isProd={isProd}
          congratsReceived={received.congrats}
          congratsSent={sent.congrats}
          isReceivedLoading={received.isLoading}
          isSentLoading={sent.isLoading}
          isShown={isOpen}
          onCloseClick={close}
        />
      </Modal>
      {isOpen && <Confetti lang={lang} />}
    </PersonCardContext.Provider>
  );
}
