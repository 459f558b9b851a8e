/*
 * Gives the bar of a message that waits for a reply its desktop look, by replacing the view that
 * `WaitingForReplyBar` would use. The sentence and its layout are left to `DesktopNotice`.
 */
import { useContext } from "react";
import { ExternalsContext } from "../../../contexts.tsx";
import { withPlatform } from "../../../withPlatform.tsx";
import { Button } from "../blocks/MessageViewerBar.tsx";
import {
  ComponentTouch,
  WaitingForReplyBar,
  type WaitingViewProps,
} from "../WaitingForReplyBar.tsx";
import { DesktopNotice } from "./DesktopNotice.tsx";

export class DesktopWaitingForReplyBar extends WaitingForReplyBar {
  /**
   * Takes the module's constant, not the field itself, at the time a bar is constructed.
   */
  override readonly View = View;
}

/**
 * The single action is to stop waiting, so its handler goes to the only button.
 */
function ComponentDesktop({ className, onActionClick }: WaitingViewProps) {
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <DesktopNotice className={className} text={jsI18n("messageWaitingForReply")}>
      <Button onClick={onActionClick}>{jsI18n("stopWaiting")}</Button>
    </DesktopNotice>
  );
}

const View = withPlatform(ComponentDesktop, ComponentTouch);
