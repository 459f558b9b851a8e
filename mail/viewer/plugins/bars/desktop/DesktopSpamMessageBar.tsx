/*
 * Shows on desktop the sentence that stands above a spam message. The view has no controls and
 * takes no handlers, so nothing in it can hide the bar; that is decided by the state behind it.
 */
import { useContext } from "react";
import { ExternalsContext } from "../../../contexts.tsx";
import { withPlatform } from "../../../withPlatform.tsx";
import { Container, ContentBlock } from "../blocks/MessageViewerBar.tsx";
import { ComponentTouch, SpamMessageBar } from "../SpamMessageBar.tsx";
import styles from "./DesktopSpamMessageBar.module.css";

export class DesktopSpamMessageBar extends SpamMessageBar {
  override readonly View = View;
}

function ComponentDesktop({ className }: { className: string }) {
  const { jsI18n } = useContext(ExternalsContext);
  // Plain joining works here because `className` is a required string and can't turn into the word
  // "undefined".
  return (
    <Container className={`${styles.root} ${className}`}>
      <ContentBlock>{jsI18n("spamBarMessageWithoutButton")}</ContentBlock>
    </Container>
  );
}

const View = withPlatform(ComponentDesktop, ComponentTouch);
