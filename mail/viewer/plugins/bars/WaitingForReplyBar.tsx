/*
 * Shows a notice on a message that awaits a reply, with a button to stop waiting. The storage
 * takes its visibility from the message flag when it is initialised. A click goes through the
 * plugin's `onStopWaiting`, which hides the bar and tells the host, and is then logged.
 */
import { type ComponentType, useContext } from "react";
import { ExternalsContext, MessageDataContext } from "../../contexts.tsx";
import { WAITING_FOR_REPLY_METRIC_NODE } from "../../events.ts";
import type { ViewerPlugin } from "../../plugin.ts";
import { withReactiveStoragePlugin } from "../../ReactiveStorage.tsx";
import { Notice } from "./blocks/Notice.tsx";
import { Button } from "./blocks/TouchMessageViewerBar.tsx";
import { type BarState, Storage } from "./Storage.ts";
import { useMetrics } from "./useMetrics.ts";
import { useShow } from "./useShow.ts";
import { whileVisible } from "./whileVisible.tsx";

export interface WaitingViewProps {
  className: string;
  onActionClick(): void;
}

/** Says that the reader waits for a reply to the message, and lets them stop. */
export class WaitingForReplyBar implements ViewerPlugin {
  readonly name = "WaitingForReplyBar";
  readonly storage = new Storage(({ messageData }) => messageData.isWaitingForReply);
  readonly BarComponent = withReactiveStoragePlugin<BarState, WaitingForReplyBar>(this, ShownBar);
  readonly View: ComponentType<WaitingViewProps> = ComponentTouch;

  /**
   * Required, since the plugin itself changes nothing but the bar's visibility: ending the wait is
   * up to the host.
   */
  constructor(private readonly onBarClose: (mid: string) => void) {}

  /**
   * Hides the bar at once, without waiting for the host to confirm. If the message flag is still
   * set at the next initialisation, the bar comes back.
   */
  onStopWaiting(mid: string): void {
    this.storage.setState({ isVisible: false });
    this.onBarClose(mid);
  }
}

const ShownBar = whileVisible<{ data: BarState; plugin: WaitingForReplyBar }>(({ plugin }) => {
  const { mid } = useContext(MessageDataContext);
  const log = useMetrics(WAITING_FOR_REPLY_METRIC_NODE);
  useShow(() => log("Render"));

  const handleStopWaiting = () => {
    // The click is logged after the host has been called, so a callback that throws leaves no
    // metric behind.
    plugin.onStopWaiting(mid);
    log('Click "Not to wait"');
  };
  return (
    <plugin.View
      className="qa-MessageViewer-WaitingForReplyBar"
      onActionClick={handleStopWaiting}
    />
  );
});

/**
 * Gets its text from the context and everything else through props, so it can be drawn without the
 * plugin.
 */
export function ComponentTouch({ className, onActionClick }: WaitingViewProps) {
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <Notice className={className} text={jsI18n("messageWaitingForReply")}>
      <Button onClick={onActionClick}>{jsI18n("stopWaitingShort")}</Button>
    </Notice>
  );
}
