/*
 * Draws the translator banner: two language buttons with an arrow between them, the submit and
 * close buttons, and an error line below. It holds no state; texts, flags and callbacks all come
 * in as props, and taps go straight back out through the callbacks. The flags mostly become class
 * names, while the ready-made labels are spread onto the elements they belong to. Taps on fixed
 * languages are held back by Translator and by the disabled buttons, not in the callbacks here.
 */
import "./TranslatorBanner.css";
import { memo } from "react";
import { cnTheme } from "../../kit/Theme/theme.ts";
import { classNames } from "../../shared/classNames.ts";
import { KW_DARK, KW_LIGHT } from "../themes.ts";
import type { TranslatorRecord } from "../types.ts";
import { Button } from "../ui/Button.tsx";
import { Tappable } from "../ui/Tappable.tsx";
import { LangSelect } from "./LangSelect.tsx";
import type { TranslatorLabels } from "./TranslatorWrapper.tsx";

export interface TranslatorBannerProps extends TranslatorRecord {
  className: string;
  dark: boolean;
  translateFromText: string;
  translateToText: string;
  /**
   * The type is taken from TranslatorWrapper, which itself reaches this module through Translator.
   * As a type import it disappears at run time and leaves no circular loading.
   */
  labels: TranslatorLabels;
  onSubmit(): void;
  onClose(): void;
  onSourceLangTap(): void;
  onTargetLangTap(): void;
}

export const TranslatorBanner = memo(function TranslatorBanner(props: TranslatorBannerProps) {
  // The error line appears only for a message that isn't empty, and the close button unless
  // hideCloseButton is set, so leaving either field out gives a banner with a cross and without an
  // error.
  const { dark, tablet, reversed, selectionDisabled, loading, labels, submitButtonText } = props;
  return (
    <div
      className={classNames(
        "translator",
        dark && "translator_dark",
        tablet && "translator_isTablet",
        selectionDisabled && "translator_selectionDisabled",
        reversed && "translator_reversed",
        props.className,
        cnTheme(dark ? KW_DARK : KW_LIGHT),
      )}
    >
      <div className="translator-controlBlock">
        <div className="translator-langSelector" {...labels.languages}>
          <span className="translator-label translator-label_sourceLang">
            {props.translateFromText}
          </span>
          <LangSelect
            {...labels.source}
            label={props.sourceLang}
            dark={dark}
            selectionDisabled={selectionDisabled}
            onTap={props.onSourceLangTap}
          />
          <span className="translator-arrowDivider" aria-hidden="true">
            <svg width="15" height="6" viewBox="0 0 15 6" aria-hidden="true">
              <path d="M0 2.5h11V0l4 3-4 3V3.5H0z" />
            </svg>
          </span>
          <span className="translator-label translator-label_targetLang">
            {props.translateToText}
          </span>
          <LangSelect
            {...labels.target}
            label={props.targetLang}
            dark={dark}
            selectionDisabled={selectionDisabled}
            onTap={props.onTargetLangTap}
          />
        </div>
        <div className="translator-controlBlock-bannerControls" {...labels.controls}>
          <Button
            className="translator-submitButton"
            outlined
            loading={loading}
            aria-label={submitButtonText}
            onClick={() => {
              // A second tap during a running translation must not submit again. Only submitting
              // is blocked: the close button and the languages still answer while loading is set.
              if (!loading) {
                props.onSubmit();
              }
            }}
          >
            {submitButtonText}
          </Button>
          {!props.hideCloseButton && (
            <Tappable
              {...labels.close}
              component="button"
              className="translator-closeButton"
              onTap={props.onClose}
            >
              <svg width="10" height="10" viewBox="0 0 10 10" aria-hidden="true">
                <path d="M1 0 0 1l4 4-4 4 1 1 4-4 4 4 1-1-4-4 4-4-1-1-4 4z" />
              </svg>
            </Tappable>
          )}
        </div>
      </div>
      {props.errorMessage && (
        <p className="translator-errorMessage" {...labels.error}>
          {props.errorMessage}
        </p>
      )}
    </div>
  );
});
