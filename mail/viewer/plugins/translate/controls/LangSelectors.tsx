/*
 * Names the two languages of a translation that may be started, and offers the button to start it.
 * On desktop the names are links within a sentence, on touch they go to UniversalTouchControls. No
 * state is kept here: clicks go to the callbacks in the props.
 */
import { type RefObject, useContext } from "react";
import { classNames } from "../../../../shared/classNames.ts";
import { ExternalsContext } from "../../../contexts.tsx";
import { withPlatform } from "../../../withPlatform.tsx";
import { Button, Text } from "../../bars/blocks/MessageViewerBar.tsx";
import { UniversalTouchControls } from "../../bars/UniversalTouchControls.tsx";
import styles from "./LangSelectors.module.css";

export interface LangSelector {
  name: string;
  onClick(): void;
  /** What its choice of languages opens beside. */
  innerRef: RefObject<HTMLButtonElement | null>;
  className: string;
  disabled: boolean;
}

interface LangSelectorsProps {
  className: string;
  fromLang: LangSelector;
  toLang: LangSelector;
  /**
   * Concerns the translate button; the two selectors carry a flag of their own.
   */
  disabled: boolean;
  translate: { onClick(): void; className: string };
}

/** The languages can be changed where the sentence names them. */
function LangSelectorsDesktop(props: LangSelectorsProps) {
  const { className, fromLang, toLang, disabled, translate } = props;
  const { jsI18n } = useContext(ExternalsContext);
  // Handed over under the keys from and to, so the text decides where the links stand, not this
  // code.
  const elements = { from: <LangLink {...fromLang} />, to: <LangLink {...toLang} /> };
  return (
    <>
      <Text className={className}>{jsI18n("BarTranslateMessageText")({ elements })}</Text>
      <Button {...translate} disabled={disabled}>
        {jsI18n("barTranslateMessageTranslate")}
      </Button>
    </>
  );
}

/**
 * Takes no disabled flag, so a click always reaches onClick. TranslateControls has its check there
 * and ignores the click while it is disabled.
 */
function LangLink({ name, onClick, innerRef, className }: LangSelector) {
  return (
    <button
      ref={innerRef}
      type="button"
      className={classNames(styles.link, className)}
      aria-haspopup
      onClick={onClick}
    >
      {name}
    </button>
  );
}

function LangSelectorsTouch({ fromLang, toLang, disabled, translate }: LangSelectorsProps) {
  const { jsI18n } = useContext(ExternalsContext);
  // Adds the label to the click handler and class name, as the touch controls take all three in
  // one object.
  const action = { ...translate, name: jsI18n("barTranslateMessageTranslate") };
  return (
    <UniversalTouchControls
      fromLang={fromLang}
      toLang={toLang}
      disabled={disabled}
      action={action}
    />
  );
}

export const LangSelectors = withPlatform(LangSelectorsDesktop, LangSelectorsTouch);
