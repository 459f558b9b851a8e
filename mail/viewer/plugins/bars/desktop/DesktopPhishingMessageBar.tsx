/*
 * Gives the phishing warning its desktop look: a danger container with a title, a text, a button
 * to delete the message and a link to help. The subclass swaps the view alone; both clicks leave
 * through handlers received as props.
 */
import { useContext } from "react";
import { ExternalsContext } from "../../../contexts.tsx";
import { GLYPHS } from "../../../glyphs/SVGIcon.tsx";
import { withPlatform } from "../../../withPlatform.tsx";
import {
  Button,
  CapitalizedFirst,
  Container,
  ContentBlock,
  Icon,
  IconLink,
  Text,
  Title,
} from "../blocks/MessageViewerBar.tsx";
import {
  ComponentTouch,
  PhishingMessageBar,
  type PhishingViewProps,
} from "../PhishingMessageBar.tsx";

export class DesktopPhishingMessageBar extends PhishingMessageBar {
  /**
   * Resolved when a bar is constructed, so the constant may be declared further down.
   */
  override readonly View = View;
}

/**
 * `isDisabled` blocks the delete button alone; the help link stays usable.
 */
function ComponentDesktop({ className, isDisabled, ...handlers }: PhishingViewProps) {
  const { jsI18n } = useContext(ExternalsContext);
  // The title and the text count together as the content, so that name sits on the block around
  // them, while the text keeps only the message name. The address of the help link is looked up
  // like a text, under a key of its own.
  return (
    <Container withTitle withDanger className={className}>
      <Icon glyph={GLYPHS.barDanger} size={16} />
      <ContentBlock className="qa-MessageViewer-Widget-Content">
        <Title>{jsI18n("barPhishingTitle")}</Title>
        <Text noQaClass className="qa-MessageViewer-Widget-Message">
          {jsI18n("barPhishingText")}
        </Text>
      </ContentBlock>
      <Button disabled={isDisabled} onClick={handlers.onActionClick}>
        <CapitalizedFirst>{jsI18n("barPhishingDelete")}</CapitalizedFirst>
      </Button>
      <IconLink
        className="qa-MessageViewer-Widget-RightIcon"
        glyph={GLYPHS.barInfo}
        href={jsI18n("barPhishingHelp")}
        aria-label={jsI18n("barPhishingHelpLabel")}
        onClick={handlers.onInfoClick}
      />
    </Container>
  );
}

const View = withPlatform(ComponentDesktop, ComponentTouch);
