/*
 * Lays out the touch form of a one-sentence bar: the glyph and the text share a horizontal row,
 * and the controls passed as children follow that row inside the container.
 */
import type { ReactNode } from "react";
import { Alert } from "../../../glyphs/icons.tsx";
import { Container, ContentBlock, Icon, Text } from "./TouchMessageViewerBar.tsx";

export interface NoticeProps {
  className: string;
  text: string;
  /** What can be done about it. */
  children: ReactNode;
}

/** A bar of one sentence. */
export function Notice({ className, text, children }: NoticeProps) {
  return (
    <Container className={className}>
      <ContentBlock direction="horizontal">
        <Icon glyph={Alert} size={16} />
        <Text>{text}</Text>
      </ContentBlock>
      {children}
    </Container>
  );
}
