/*
 * Draws the translation bar from its storage's state and turns the reader's presses into calls on
 * the plugin, the storage and the translator. The outer component asks for the languages and logs
 * when the bar appears; the inner one is drawn once the bar is both visible and configured. A
 * press moves the state from initial to translating and starts the work, and the controls follow
 * that state.
 */
import { useContext, useEffect, useRef } from "react";
import { classNames } from "../../../shared/classNames.ts";
import { MessageDataContext, PluginsContext } from "../../contexts.tsx";
import { TRANSLATOR_METRIC_NODE } from "../../events.ts";
import { useMetrics } from "../bars/useMetrics.ts";
import { BarFrame } from "./controls/BarFrame.tsx";
import { RevertControls } from "./controls/RevertControls.tsx";
import { TranslateControls } from "./controls/TranslateControls.tsx";
import type { TranslateBarState } from "./TranslateBarStorage.ts";
import type { TranslateMessageBar } from "./TranslateMessageBar.ts";
import { revertTranslation } from "./translator/revertTranslation.ts";
import { translate } from "./translator/translate.ts";
import { LangField, TranslateState } from "./types.ts";

interface BarProps {
  data: TranslateBarState;
  plugin: TranslateMessageBar;
}

const { initial, translating, translated } = TranslateState;

export function BarComponent(props: BarProps) {
  const { isVisible, isConfigReady } = props.data;
  const log = useMetrics(TRANSLATOR_METRIC_NODE);

  // Runs for a hidden bar too, so the languages may be there by the time it is shown. The void
  // keeps the returned promise from React, which takes an effect's result for a cleanup function.
  useEffect(() => void props.plugin.initConfig(), [props.plugin]);
  // Starts from the visibility at mount, so that just a change from hidden to visible is logged.
  // Whether the languages have arrived plays no part in it.
  const wasVisible = useRef(isVisible);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the bar shows once, however often it is drawn
  useEffect(() => {
    if (isVisible && !wasVisible.current) {
      log("Show");
    }
    wasVisible.current = isVisible;
  }, [isVisible]);

  return isVisible && isConfigReady ? <ShownBar {...props} /> : null;
}

function ShownBar({ data, plugin }: BarProps) {
  const { storage, params } = plugin;
  const { mid } = useContext(MessageDataContext);
  const engine = useContext(PluginsContext);
  const log = useMetrics(TRANSLATOR_METRIC_NODE);
  const { translateState, fromLang, toLang } = data;
  // A code that the host gave no name for is shown as an empty string.
  const names = {
    fromLang: storage.langsMap[fromLang] ?? "",
    toLang: storage.langsMap[toLang] ?? "",
  };

  const handleClose = () => {
    plugin.handleClose(mid);
    log("Click on close");
  };
  const handleLanguageSelect = (field: LangField, lang: string) =>
    field === LangField.toLang ? plugin.setToLang(lang) : plugin.setFromLang(lang);

  // The storage knows of a press before the bar is drawn again.
  const handleTranslate = () => {
    if (engine && storage.getState().translateState === initial) {
      // Set before the work begins, so that a second press fails the check above and starts
      // nothing.
      storage.setState({ translateState: translating });
      translate(storage, engine, fromLang, toLang);
      log("Click on translate");
    }
  };
  const handleRevert = () => {
    // The source is cleared when a new body arrives; with none there is nothing to go back to.
    if (engine && storage.getState().translateState === translated && storage.sourceBody) {
      // Reverting passes through the same state as translating, so meanwhile the bar shows
      // disabled translation controls and cannot be closed.
      storage.setState({ translateState: translating });
      revertTranslation(storage, engine);
      log("Revert translation click");
    }
  };
  const handleReply = () => {
    params.replyWithTranslator?.(mid, fromLang, toLang);
    log("Click on Answer with translate");
  };

  // The way back is offered in the translated state alone; the other two share the translation
  // controls, which are enabled in the initial one. Without a reply handler from the host,
  // RevertControls gets no callback for answering.
  return (
    <BarFrame
      className={classNames(params.classes?.containerClass, "qa-MessageViewer-TranslateMessageBar")}
      canClose={translateState !== translating}
      helpUrl={params.helpUrl}
      onCloseClick={handleClose}
    >
      {translateState === translated ? (
        <RevertControls
          {...names}
          className="qa-MessageViewer-RevertControls"
          onRevertTranslation={handleRevert}
          onReplyWithTranslator={params.replyWithTranslator && handleReply}
        />
      ) : (
        <TranslateControls
          {...names}
          recentLangs={data.recentLangs}
          allLangs={data.allLangs}
          disabled={translateState !== initial}
          onLanguageSelect={handleLanguageSelect}
          onTranslateClick={handleTranslate}
          classes={params.classes}
        />
      )}
    </BarFrame>
  );
}
