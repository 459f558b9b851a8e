/*
 * Draws a labelled group with a header and a row of tiles. The header holds the summary and up to
 * two buttons, and the row wraps each child in a list item between placeholders that screen
 * readers skip. No state is kept here: loading, labels and handlers come from the caller, who can
 * also reach the row element through a ref.
 */
import "./attachments.css";
import { Children, type ReactNode, type Ref } from "react";
import { classNames } from "../../../shared/classNames.ts";
import { Clickable } from "../../ui/Clickable.tsx";
import { asText } from "../../ui/spoken.ts";
import { Loading } from "./Loading.tsx";

interface AttachmentsProps {
  className?: string;
  /** A button is drawn only for a handler. */
  onSaveToKovra?: ((event: Event) => void) | undefined;
  onDownload?: ((event: Event) => void) | undefined;
  /** Room before the first tile. */
  usePlaceholder?: boolean;
  /** Whatever holds the row scrolls it. */
  useParentScroll?: boolean;
  size?: string | undefined;
  count?: number | string | undefined;
  /**
   * While this is true, the save button shows the spinner and swallows clicks, so a second save
   * can't start from it. The download button stays active.
   */
  isLoading: boolean;
  isVoiceOverRunning: boolean;
  downloadLabel: string;
  saveToKovraLabel: string;
  blockLabel: string;
  /** The row element. */
  items?: Ref<HTMLDivElement>;
  /**
   * A fragment counts as one child, so tiles grouped in it would share a single list item.
   */
  children: ReactNode;
}

export function Attachments({
  className,
  onSaveToKovra,
  onDownload,
  usePlaceholder = true,
  useParentScroll = false,
  isLoading,
  isVoiceOverRunning,
  blockLabel,
  ...props
}: AttachmentsProps) {
  // Missing parts and a count of 0 are left out together with their comma: 3 and "2 MB" give "3, 2
  // MB", and a size alone gives "2 MB". With neither, the header gets no spoken text.
  const summary = [props.count, props.size].filter(Boolean).join(", ");
  // The label is set only while VoiceOver runs; otherwise the attribute is absent.
  const spoken = (label: string) => (isVoiceOverRunning ? label : undefined);
  return (
    <div className={classNames("attachments", className)} role="group" aria-label={blockLabel}>
      <div className="header" {...(summary && asText(summary))}>
        <span>{summary}</span>
        {(onDownload || onSaveToKovra) && (
          <div className="links">
            {onDownload && (
              <Clickable
                component="a"
                className="link is-download"
                role="button"
                aria-label={spoken(props.downloadLabel)}
                onClick={onDownload}
              />
            )}
            {onSaveToKovra && (
              <Clickable
                component="a"
                className={classNames("js-save-all-kovra link is-kovra", isLoading && "is-loading")}
                role="button"
                aria-label={spoken(props.saveToKovraLabel)}
                onClick={(event) => isLoading || onSaveToKovra(event)}
              >
                {isLoading && (
                  <div className="js-save-all-kovra-loading loading">
                    <Loading />
                  </div>
                )}
              </Clickable>
            )}
          </div>
        )}
      </div>
      <div
        ref={props.items}
        className={classNames("js-attachments", useParentScroll ? "itemsNoScroll" : "items")}
        role="list"
        aria-label={blockLabel}
      >
        {usePlaceholder && <div className="placeholder" aria-hidden="true" />}
        {Children.map(props.children, (tile) => (
          <div className="attachment" role="listitem">
            {tile}
          </div>
        ))}
        <div className="placeholder" aria-hidden="true" />
      </div>
    </div>
  );
}
