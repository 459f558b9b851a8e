/*
 * Lets the reader pick both languages and start the translation. A click on a language's name
 * stores its field in openField, which shows the LanguageSelect of that field beside the button. A
 * choice closes the list and goes to onLanguageSelect with its field; the new name then comes back
 * through the props.
 */
import { useRef, useState } from "react";
import { TRANSLATOR_METRIC_NODE } from "../../../events.ts";
import { useMetrics } from "../../bars/useMetrics.ts";
import { LangField, type LangItem, type TranslateBarParams } from "../types.ts";
import { LangSelectors } from "./LangSelectors.tsx";
import { LanguageSelect } from "./LanguageSelect.tsx";

interface TranslateControlsProps {
  disabled: boolean;
  /** Names, not codes. */
  fromLang: string;
  toLang: string;
  recentLangs: readonly LangItem[];
  allLangs: readonly LangItem[];
  /**
   * Gets the value of the chosen item, whereas fromLang and toLang above are names for display.
   */
  onLanguageSelect(field: LangField, lang: string): void;
  onTranslateClick(): void;
  classes: TranslateBarParams["classes"];
}

const FIELDS = [LangField.fromLang, LangField.toLang] as const;
const OPENING = {
  fromLang: "Click on Message language",
  toLang: "Click on Translate to",
} as const;

/** From which language into which, and go. */
export function TranslateControls(props: TranslateControlsProps) {
  const { disabled, recentLangs, allLangs, onLanguageSelect, onTranslateClick, classes } = props;
  const log = useMetrics(TRANSLATOR_METRIC_NODE);
  // One value for both lists, so they can't be open together; undefined means that both are
  // closed.
  const [openField, setOpenField] = useState<LangField>();
  // Each ref is shared by a button and the list that opens beside it. The hooks are written out,
  // as they must run in the same order on every render.
  const refs = {
    fromLang: useRef<HTMLButtonElement>(null),
    toLang: useRef<HTMLButtonElement>(null),
  };

  // The field's value is also the name of the prop that holds its language, hence props[field].
  const toSelector = (field: LangField, className: string) => ({
    name: props[field],
    className,
    disabled,
    innerRef: refs[field],
    onClick() {
      // Needed although disabled is passed on: the desktop link doesn't use that flag and would
      // open its list during a translation.
      if (!disabled) {
        setOpenField(field);
        log(OPENING[field]);
      }
    },
  });

  return (
    <>
      <LangSelectors
        className="qa-MessageViewer-TranslateControls"
        fromLang={toSelector("fromLang", "qa-MessageViewer-TranslateControls-from")}
        toLang={toSelector("toLang", "qa-MessageViewer-TranslateControls-to")}
        disabled={disabled}
        translate={{
          onClick: onTranslateClick,
          className: "qa-MessageViewer-TranslateControls-Button",
        }}
      />
      {FIELDS.map((field) => (
        <LanguageSelect
          key={field}
          isVisible={openField === field}
          anchor={refs[field]}
          className={classes?.popupClass}
          recentLangs={recentLangs}
          allLangs={allLangs}
          onClose={() => setOpenField(undefined)}
          onSelect={(lang) => {
            setOpenField(undefined);
            onLanguageSelect(field, lang);
          }}
        />
      ))}
    </>
  );
}
