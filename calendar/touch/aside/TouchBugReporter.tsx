/*
 * Shows a form in an iframe on a full screen, or hands its address to openExternalLink in the
 * mobile app. The form answers through window messages, which carry its height and the news that
 * it was sent. One flag opens and closes the screen, another marks that the form has loaded; until
 * then a spinner stands in its place.
 */
import { type ReactNode, useEffect, useState } from "react";
import { HeaderButton } from "../../common/touchControls/HeaderButton.tsx";
import { TouchHeader } from "../../common/touchControls/TouchHeader.tsx";
import { TouchModalFullscreen } from "../../common/touchControls/TouchModalFullscreen.tsx";
import { openExternalLink } from "../../core/bridge/messages.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Spinner } from "../../kit/wrappers/index.ts";
import styles from "./TouchBugReporter.module.css";

/** Wider pages get the form's wide layout. */
const MAX_MOBILE_WIDTH = 500;
/** The narrow layout says less than it needs. */
const MISSING_HEIGHT = 20;

export interface TouchBugReporterProps {
  formId: string | number | undefined;
  /** Draws what opens the form. */
  renderToggler: (open: () => void) => ReactNode;
  onOpen?: () => void;
  onSubmit?: () => void;
}

/** A form of the forms service, on a screen of its own. What is typed stays while the menu is open. */
export function TouchBugReporter(props: TouchBugReporterProps) {
  const { formId, renderToggler, onOpen, onSubmit } = props;
  const [isVisible, setIsVisible] = useState(false);
  // Is never set back to false: after the first load the iframe is rendered even while the screen
  // is closed, and that keeps its contents. Closed before the load, it is dropped and starts anew
  // next time.
  const [isReady, setIsReady] = useState(false);
  const [isMobile, setIsMobile] = useState(true);
  // Zero until the form reports its height.
  const [height, setHeight] = useState(0);
  const toggle = () => setIsVisible(!isVisible);
  const address = `${AppConfig.urls.forms}/${formId}`;

  // Measured once after mounting, not on every resize. The result is part of the iframe's address,
  // so a later change would reload the form and lose what was typed.
  useEffect(() => setIsMobile(document.body.clientWidth <= MAX_MOBILE_WIDTH), []);
  useEffect(() => {
    const onMessage = ({ data }: MessageEvent) => {
      const { message, "iframe-height": formHeight } = readMessage(data);
      if (formHeight !== undefined) {
        // A reported 480 becomes 500 in the narrow layout and stays 480 in the wide one.
        setHeight(Number(formHeight) + (isMobile ? MISSING_HEIGHT : 0));
      }
      // Sending is only reported; the screen stays open until the user closes it.
      if (message === "sent") {
        onSubmit?.();
      }
    };
    window.addEventListener("message", onMessage);
    return () => window.removeEventListener("message", onMessage);
  }, [isMobile, onSubmit]);

  return (
    <>
      {renderToggler(() => {
        // The app opens the address without the iframe parameters, and the screen here stays
        // closed. The opening is reported either way.
        if (Environment.isMobileApp) {
          openExternalLink(address);
        } else {
          toggle();
        }
        onOpen?.();
      })}
      <TouchModalFullscreen visible={isVisible}>
        <div className={styles.wrap}>
          <TouchHeader
            title={Localizer.get("common", "bug")}
            leftControl={
              <HeaderButton
                glyph="arrowShaftLeft"
                width={14}
                height={14}
                label={Localizer.get("common", "close")}
                onClick={toggle}
              />
            }
          />
          {(isVisible || isReady) && (
            <div className={styles.formContainer}>
              <iframe
                className={styles.iframe}
                name="bug"
                title={Localizer.get("common", "bug")}
                src={`${address}/?iframe=1${isMobile ? "&media-type=mobile" : ""}`}
                style={{ height }}
                hidden={!isReady}
                onLoad={() => setIsReady(true)}
                onTouchEnd={() => window.focus()}
              />
            </div>
          )}
          {!isReady && (
            <div className={styles.spinnerContainer}>
              <Spinner size="m" />
            </div>
          )}
        </div>
      </TouchModalFullscreen>
    </>
  );
}

interface FormMessage {
  message?: unknown;
  "iframe-height"?: unknown;
}

/** Nothing of what other windows say. */
function readMessage(data: unknown): FormMessage {
  try {
    // Valid JSON can also be null or a bare number; Object() wraps these, so that reading a
    // property doesn't throw.
    const message = Object(JSON.parse(String(data)));
    return message.name === "bug" ? message : {};
  } catch {
    // Messages that are no JSON, such as plain objects turned into "[object Object]", end here and
    // change nothing.
    return {};
  }
}
