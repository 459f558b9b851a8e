/*
 * Shows a form inside an iframe in a dialog and tells the caller when it is opened and sent. The
 * caller draws the opening control and gets a function that flips the dialog; the closer and a
 * click outside flip it too, but without calling onOpen. The frame answers through window
 * messages.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Closer } from "../../common/controls/Closer.tsx";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Spinner, VornModal } from "../../kit/wrappers/index.ts";
import styles from "./BugReporter.module.css";

const THEME = "calendar";

export interface BugReporterProps {
  formId: string | number | undefined;
  /** Draws what opens the form, and closes it again. */
  renderToggler: (toggle: () => void) => ReactNode;
  onOpen?: () => void;
  onSubmit?: () => void;
}

/** A form of the forms service, in a dialog. What is typed stays until the page closes. */
export function BugReporter({ formId, renderToggler, onOpen, onSubmit }: BugReporterProps) {
  const [isVisible, setIsVisible] = useState(false);
  // Set by the first load and never reset, so the frame stays in the page once the dialog closes.
  // If it is closed before that load, the frame is removed and the next opening starts it again.
  const [isReady, setIsReady] = useState(false);
  const toggle = () => setIsVisible(!isVisible);

  // Listens for as long as the component is mounted, dialog open or not, and subscribes anew
  // whenever onSubmit is another function.
  useEffect(() => {
    const onMessage = ({ data }: MessageEvent) => {
      if (isSentMessage(data)) {
        onSubmit?.();
      }
    };
    window.addEventListener("message", onMessage);
    return () => window.removeEventListener("message", onMessage);
  }, [onSubmit]);

  return (
    <>
      {renderToggler(() => {
        toggle();
        onOpen?.();
      })}
      <VornModal autoclosable visible={isVisible} onOutsideClick={toggle}>
        <div className={styles.wrap}>
          <div className={styles.head}>
            {Localizer.get("common", "bug")}
            <Closer onClick={toggle} />
          </div>
          {(isVisible || isReady) && (
            <iframe
              className={styles.form}
              name="bug"
              title={Localizer.get("common", "bug")}
              src={`${AppConfig.urls.forms}/${formId}/?iframe=1&theme=${THEME}`}
              hidden={!isReady}
              onLoad={() => setIsReady(true)}
            />
          )}
          {!isReady && (
            <div className={styles.loading}>
              <Spinner size="m" />
            </div>
          )}
        </div>
      </VornModal>
    </>
  );
}

/** Whatever windows say to each other: only one message counts. */
function isSentMessage(data: unknown): boolean {
  try {
    // Object() turns a parsed null into an empty object, so taking the two fields apart doesn't
    // throw.
    const { name, message } = Object(JSON.parse(String(data)));
    return name === "bug" && message === "sent";
  } catch {
    return false;
  }
}
