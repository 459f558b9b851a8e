/*
 * Draws a round button of the preview that either acts at once, following its link if it has one,
 * or opens a menu to choose between one event and its series. The flag withChoice decides between
 * the two, and with it the button's own url and onClick are left unused.
 */
import { type SyntheticEvent, useRef, useState } from "react";
import { Localizer } from "../../core/texts/Localizer.ts";
import { RoundButton } from "../../event/actionBar/RoundButton.tsx";
import { followLink } from "../../event/links/followLink.ts";
import type { Glyph } from "../../kit/icons/glyphs.ts";
import { VornMenu, VornPopup } from "../../kit/wrappers/index.ts";

interface PreviewButtonProps {
  className: string;
  title: string;
  glyph: Glyph;
  readOnly?: boolean;
  /** Where the button leads, unless it has a menu. */
  url?: string | undefined;
  /** Asks first whether this event is meant or its whole series. */
  withChoice?: boolean;
  singleUrl?: string;
  seriesUrl?: string;
  /**
   * Called only without a choice; with one, the handler of the chosen item runs instead.
   */
  onClick: () => void;
  onSingleClick?: () => void;
  onSeriesClick?: () => void;
}

export function EventFormPreviewButton(props: PreviewButtonProps) {
  const { className, title, glyph, readOnly = false, withChoice, onClick } = props;
  // Dropped when there is a choice, or the button would lead away before the reader has chosen.
  const url = withChoice ? undefined : props.url;
  const button = useRef<HTMLElement>(null);
  const [isOpen, setIsOpen] = useState(false);

  const handleClick = (event: SyntheticEvent) => {
    // The press only opens or closes the menu; nothing is reported or followed yet.
    if (withChoice) {
      setIsOpen(!isOpen);
      return;
    }
    // Runs before the link is followed, so a report is sent off before the page may change.
    onClick();
    if (url !== undefined) {
      followLink(event, url);
    }
  };
  // The texts are keys for Localizer and serve as React keys too, so they must differ.
  const choices = [
    { text: "actionOnOneEvent", address: props.singleUrl, choose: props.onSingleClick },
    { text: "actionOnSeries", address: props.seriesUrl, choose: props.onSeriesClick },
  ] as const;

  return (
    <>
      <RoundButton
        innerRef={button}
        cls={className}
        title={title}
        glyph={glyph}
        disabled={readOnly}
        {...(url !== undefined && { url })}
        onClick={handleClick}
      />
      {withChoice && (
        <VornPopup
          autoclosable
          hiding={false}
          anchor={button}
          visible={isOpen}
          onOutsideClick={() => setIsOpen(false)}
        >
          <VornMenu type="navigation">
            {choices.map(({ text, address = "", choose }) => (
              <VornMenu.Item
                key={text}
                url={address}
                onClick={(event) => {
                  // The link is followed first, then the choice is reported and the menu closed;
                  // choose may be absent.
                  followLink(event, address);
                  choose?.();
                  setIsOpen(false);
                }}
              >
                {Localizer.get("event", text)}
              </VornMenu.Item>
            ))}
          </VornMenu>
        </VornPopup>
      )}
    </>
  );
}
