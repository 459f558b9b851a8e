/*
 * Tells between which languages the message was translated, and offers to undo it. Desktop shows a
 * sentence with buttons, touch the same UniversalTouchControls as before the translation, but with
 * the languages fixed. The work is left to the callbacks, and no state is kept.
 */
import { useContext } from "react";
import { classNames } from "../../../../shared/classNames.ts";
import { ExternalsContext } from "../../../contexts.tsx";
import { withPlatform } from "../../../withPlatform.tsx";
import { Button, Text } from "../../bars/blocks/MessageViewerBar.tsx";
import { UniversalTouchControls } from "../../bars/UniversalTouchControls.tsx";
import styles from "./RevertControls.module.css";

interface RevertControlsProps {
  className: string;
  /** Names, not codes. */
  fromLang: string;
  toLang: string;
  onRevertTranslation(): void;
  /** For desktop only. */
  onReplyWithTranslator?: (() => void) | undefined;
}

function RevertControlsDesktop(props: RevertControlsProps) {
  // Without onReplyWithTranslator there is no answer button; the button to revert is there in
  // either case.
  const { className, fromLang, toLang, onRevertTranslation, onReplyWithTranslator } = props;
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <>
      <Text className={classNames(styles.capitalizeFirst, className)}>
        {jsI18n("barTranslateMessageDone")({ from: fromLang, to: toLang })}
      </Text>
      {onReplyWithTranslator && (
        <Button className="qa-MessageViewer-RevertControls-answer" onClick={onReplyWithTranslator}>
          {jsI18n("barTranslateMessageAnswer")}
        </Button>
      )}
      <Button className="qa-MessageViewer-RevertControls-revert" onClick={onRevertTranslation}>
        {jsI18n("barTranslateMessageRevert")}
      </Button>
    </>
  );
}

/**
 * Doesn't take onReplyWithTranslator, so a handler given on touch has no effect. Both languages
 * are disabled and have no click handler, as they tell what was done and aren't a choice. The
 * label is a shorter one than on desktop.
 */
function RevertControlsTouch({ fromLang, toLang, onRevertTranslation }: RevertControlsProps) {
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <UniversalTouchControls
      reversed
      fromLang={{ name: fromLang, disabled: true }}
      toLang={{ name: toLang, disabled: true }}
      action={{
        name: jsI18n("barTranslateMessageRevertShort"),
        className: "qa-MessageViewer-RevertControls-revert",
        onClick: onRevertTranslation,
      }}
    />
  );
}

export const RevertControls = withPlatform(RevertControlsDesktop, RevertControlsTouch);
