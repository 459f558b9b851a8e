/*
 * Connects a message's translator record with the banner. The record comes down with the card, the
 * taps go out as events that carry the mid, and a changed banner appears only when a new record
 * arrives. Labels and handlers are memoized and handed to Translator, which is itself memoized and
 * compares its props by identity.
 */
import { useContext, useMemo } from "react";
import { events } from "../../shared/eventBus.ts";
import { VisualContext } from "../contexts.ts";
import { jsI18n } from "../strings.ts";
import type { CardProps } from "../types.ts";
import { label } from "../ui/spoken.ts";
import { Translator } from "./Translator.tsx";

type WrapperProps = Pick<CardProps, "mid" | "translator" | "isDarkTheme">;

/** Offers to translate the message: the native application holds all state and hears of every tap. */
export function TranslatorWrapper({ mid, translator, isDarkTheme }: WrapperProps) {
  const { isVoiceOverRunning } = useContext(VisualContext);
  // The defaults serve the hooks below, which run even when there is no record.
  const { sourceLang = "", targetLang = "" } = translator ?? {};
  const labels = useMemo(
    () => getLabels(isVoiceOverRunning, sourceLang, targetLang),
    [isVoiceOverRunning, sourceLang, targetLang],
  );
  // Rebuilt only for another mid, so a redraw of the card alone gives Translator the same
  // functions.
  const handlers = useMemo(
    () => ({
      onSubmit: () => events.emit("translatorSubmit", mid),
      onTranslatorPopupOpen: () => events.emit("translatorDisable", mid),
      onSourceLangTap: () => events.emit("translatorSourceLangTap", mid),
      onTargetLangTap: () => events.emit("translatorTargetLangTap", mid),
    }),
    [mid],
  );
  // This return has to stay below the hooks, since React needs them called in the same order at
  // every render.
  if (!translator) {
    return null;
  }
  return (
    <Translator
      {...handlers}
      className="translator_mobile"
      dark={isDarkTheme}
      sourceLang={sourceLang}
      targetLang={targetLang}
      submitButtonText={translator.submitButtonText}
      errorMessage={translator.errorMessage}
      loading={translator.loading}
      selectionDisabled={translator.selectionDisabled}
      tablet={translator.tablet}
      reversed={translator.reversed}
      hideCloseButton={translator.hideCloseButton}
      translateFromText={jsI18n("translatorTranslateFromText")}
      translateToText={jsI18n("translatorTranslateToText")}
      labels={labels}
    />
  );
}

/**
 * Derived from the function, so a label added there is known to TranslatorBanner without a second
 * list.
 */
export type TranslatorLabels = ReturnType<typeof getLabels>;

function getLabels(isVoiceOverRunning: boolean, sourceLang: string, targetLang: string) {
  const [title, from, to, close] = [
    jsI18n("translatorLabel"),
    jsI18n("translatorTranslateFromText"),
    jsI18n("translatorTranslateToText"),
    jsI18n("close"),
  ];
  // Takes a name for automated tests and a text for the screen reader; either may be missing. An
  // element without a spoken text carries no aria-label while the screen reader runs.
  const of = (automation: string | undefined, spoken?: string) =>
    label(isVoiceOverRunning, automation, spoken);
  // With Spanish as the source, the spoken text reads "Translate. Translate email from: Spanish".
  // The title is put before the first language and the close button, so that each makes sense when
  // it is reached alone.
  return {
    languages: of("WEMU_ReactTranslatorLangSelector"),
    source: of(undefined, `${title}. ${from}: ${sourceLang}`),
    target: of(undefined, `${to}: ${targetLang}`),
    controls: of("WEMU_ReactTranslatorControls"),
    close: of("WEMU_ReactTranslatorCloseButton", `${title}. ${close}`),
    error: of("WEMU_ReactTranslatorErrorMessage"),
  };
}
