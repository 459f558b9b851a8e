/*
 * Draws the translation offer from the `translator` record in the message data and reports taps on
 * the event bus. Nothing is translated or stored here: a tap emits an event with the message id,
 * and the bar changes when a new record comes down through the context. The bar therefore needs
 * two things, the setting that makes the storage visible and a record on the message.
 */
import { useContext, useMemo } from "react";
import { compose } from "../../../kit/core/modifiers.tsx";
import { Spin as KitSpin, withSizeS, withViewDefault } from "../../../kit/Spin/Spin.tsx";
import { classNames } from "../../../shared/classNames.ts";
import { events } from "../../../shared/eventBus.ts";
import { MessageDataContext } from "../../../thread/contexts.ts";
import { jsI18n } from "../../../thread/strings.ts";
import type { ViewerPlugin } from "../../plugin.ts";
import { withReactiveStoragePlugin } from "../../ReactiveStorage.tsx";
import { CloseButton, Container, TouchText } from "./blocks/TouchMessageViewerBar.tsx";
import { type BarState, Storage } from "./Storage.ts";
import styles from "./TranslatePlugin.module.css";
import { UniversalTouchControls } from "./UniversalTouchControls.tsx";
import { whileVisible } from "./whileVisible.tsx";

/**
 * Composed once at module level. Doing so inside a render would make a new component type each
 * time, and React would remount the spinner.
 */
const Spin = compose(withSizeS, withViewDefault)(KitSpin);

/** Offers a translation that the native application makes: it hears each tap and sends the record anew. */
export class TranslatePlugin implements ViewerPlugin {
  readonly name = "TranslatePlugin";
  /**
   * Grants permission only: with the setting on but no record, `ShownBar` still returns null.
   */
  readonly storage = new Storage(({ settings }) => settings.showTranslateBar);
  readonly BarComponent = withReactiveStoragePlugin<BarState, TranslatePlugin>(this, ShownBar);
}

const ShownBar = whileVisible<{ data: BarState; plugin: TranslatePlugin }>(() => {
  const { mid, translator } = useContext(MessageDataContext);
  // Tied to the message id alone, so the handlers keep their identity while records for the same
  // message come and go.
  const handlers = useMemo(
    () => ({
      onSourceLangTap: () => events.emit("translatorSourceLangTap", mid),
      onTargetLangTap: () => events.emit("translatorTargetLangTap", mid),
      onSubmit: () => events.emit("translatorSubmit", mid),
      // Leaves the storage alone. The bar stays until the message comes without a record or the
      // storage is hidden by other means.
      onClose: () => events.emit("translatorDisable", mid),
    }),
    [mid],
  );
  // Must stay below the hooks: React needs the same hooks in every render, whether or not there is
  // a record.
  if (!translator) {
    return null;
  }
  // Two separate locks: `loading` disables the submit button, `selectionDisabled` the two
  // languages. A record that sets just `loading` leaves the languages tappable.
  const { sourceLang, targetLang, loading, selectionDisabled } = translator;
  const title = jsI18n("translatorLabel");
  return (
    <Container className={classNames(styles.root, "qa-MessageViewer-TranslatePlugin")}>
      <div className={styles.row}>
        <UniversalTouchControls
          fromLang={{
            name: sourceLang,
            disabled: selectionDisabled,
            onClick: handlers.onSourceLangTap,
            "aria-label": `${title}. ${jsI18n("translatorTranslateFromText")}: ${sourceLang}`,
          }}
          toLang={{
            name: targetLang,
            disabled: selectionDisabled,
            onClick: handlers.onTargetLangTap,
            "aria-label": `${jsI18n("translatorTranslateToText")}: ${targetLang}`,
          }}
          reversed={translator.reversed}
          disabled={loading}
          action={{
            ...(loading
              ? { name: "", icon: Spinner, className: styles.submitting }
              : { name: translator.submitButtonText }),
            onClick: handlers.onSubmit,
          }}
        />
        {!translator.hideCloseButton && (
          <CloseButton aria-label={`${title}. ${jsI18n("close")}`} onClick={handlers.onClose} />
        )}
      </div>
      <TouchText
        as="div"
        typography="body-short-m"
        color="alert"
        className={classNames(styles.row, styles.error)}
      >
        {translator.errorMessage}
      </TouchText>
    </Container>
  );
});

/**
 * An icon provider: the button calls it with the class name for the icon's place, so it is a
 * function and not an element. While loading it takes the place of the button's text.
 */
const Spinner = (className: string) => (
  <span className={classNames(className, styles.buttonIcon)}>
    <Spin progress view="default" size="s" />
  </span>
);
