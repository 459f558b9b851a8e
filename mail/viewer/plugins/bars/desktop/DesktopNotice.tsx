/*
 * Lays out the desktop form of a one-sentence bar, with the same props as the touch `Notice` but
 * with the glyph, the text and the controls directly in the container.
 */
import { GLYPHS } from "../../../glyphs/SVGIcon.tsx";
import { Container, Icon, Text } from "../blocks/MessageViewerBar.tsx";
import type { NoticeProps } from "../blocks/Notice.tsx";

export function DesktopNotice({ className, text, children }: NoticeProps) {
  return (
    <Container className={className}>
      <Icon glyph={GLYPHS.barAlert} size={16} />
      <Text>{text}</Text>
      {children}
    </Container>
  );
}
