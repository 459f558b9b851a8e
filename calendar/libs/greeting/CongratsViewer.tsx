/*
 * Joins the two lists and the form as panes under one header. The open pane and the receiver are
 * kept here, above the panes, so that a reply in a slider can fill in the form and bring it to the
 * front. The lists and their loading flags come from the caller, and makeSlider turns them into
 * what a slider expects.
 */
import { useState } from "react";
import { calendarServices } from "../../../settings.ts";
import { Button } from "../../kit/components/Button.ts";
import { RadioButton } from "../../kit/components/RadioButton/index.ts";
import { TabsPanes } from "../../kit/components/TabsPanes.tsx";
import { Text } from "../../kit/components/Text.ts";
import { CongratsForm } from "./CongratsForm.tsx";
import { CongratsSlider } from "./CongratsSlider.tsx";
import { cnNewYear } from "./cnNewYear.ts";
import type { CongratsList, CongratsType } from "./congrats.ts";
import { IconButton } from "./IconButton.tsx";
import { i18n } from "./texts.ts";

/**
 * The ids of the panes. Those of the two lists are also the values of the radio button, so its
 * choice can be stored as the pane directly.
 */
const FORM = "congratsForm";
const RECEIVED = "receivedCongrats";
const SENT = "sentCongrats";

export interface CongratsViewerProps {
  lang: string;
  isProd: boolean;
  isReceivedLoading: boolean;
  isSentLoading: boolean;
  congratsReceived: CongratsList;
  congratsSent: CongratsList;
  /**
   * Handed on to the sliders, which report nothing as seen while the window is closed.
   */
  isShown: boolean;
  onCloseClick: () => void;
}

/** Received and sent congratulations, and the form for a new one. */
export function CongratsViewer({
  lang,
  isProd,
  isReceivedLoading,
  isSentLoading,
  congratsReceived,
  congratsSent,
  isShown,
  onCloseClick,
}: CongratsViewerProps) {
  const [pane, setPane] = useState(RECEIVED);
  // Outlives a change of pane: the form opened later from the header still has the last receiver,
  // until another reply replaces it.
  const [receiver, setReceiver] = useState<string>();

  // Both changes are drawn together. An empty login clears the receiver, as CongratsForm leaves an
  // empty one out of its query.
  const reply = (login: string) => {
    setReceiver(login);
    setPane(FORM);
  };
  // The slider knows no null or undefined list, so both become an empty one, and hasError keeps
  // the failure apart. After a failure the next load shows the spinner again, while a list that is
  // already there stays in view.
  const makeSlider = (type: CongratsType, congrats: CongratsList, isLoading: boolean) => (
    <CongratsSlider
      congrats={congrats ?? []}
      congratsType={type}
      // Each change of the window's focus loads anew, a click into the form's frame, too.
      isLoading={isLoading && !congrats}
      hasError={congrats === null}
      isShown={isShown}
      onReply={reply}
    />
  );
  // The header's button leads from either list to the form, but from the form to the received list
  // only.
  const isForm = pane === FORM;
  return (
    <div className={cnNewYear("Viewer")}>
      <div className={cnNewYear("ViewerHeader")}>
        <Button size="m" view="action" onClick={() => setPane(isForm ? RECEIVED : FORM)}>
          {i18n(isForm ? "view" : "congratulate")}
        </Button>
        {!isForm && (
          <RadioButton
            size="m"
            view="default"
            value={pane}
            onChange={({ target }) => setPane(target.value)}
            options={[
              { value: RECEIVED, children: i18n("congrats.received") },
              { value: SENT, children: i18n("congrats.sent") },
            ]}
          />
        )}
        <IconButton glyph="cross" size="m" onClick={onCloseClick} />
      </div>
      <TabsPanes
        className={cnNewYear("ViewerBody")}
        activePane={pane}
        panes={[
          { id: RECEIVED, content: makeSlider("received", congratsReceived, isReceivedLoading) },
          { id: SENT, content: makeSlider("sent", congratsSent, isSentLoading) },
          { id: FORM, content: <CongratsForm isProd={isProd} lang={lang} receiver={receiver} /> },
        ]}
      />
      <Text className={cnNewYear("Signature")} typography="body-short-s" color="inverse">
        by {calendarServices.greetingAuthors}
      </Text>
    </div>
  );
}
