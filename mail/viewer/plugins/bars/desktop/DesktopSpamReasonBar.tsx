/*
 * Lists on desktop the reasons why a message was taken for spam, one item for each flag and in the
 * order of the flags. The texts come from `spamReasonsViewProps`, and the clicks go to the
 * handlers that the view receives.
 */
import { useContext } from "react";
import { ExternalsContext } from "../../../contexts.tsx";
import { ActionList } from "../../../events.ts";
import { GLYPHS } from "../../../glyphs/SVGIcon.tsx";
import { withPlatform } from "../../../withPlatform.tsx";
import {
  Button,
  CloseButton,
  Container,
  Icon,
  List,
  ListItem,
  Text,
} from "../blocks/MessageViewerBar.tsx";
import { ComponentTouch, SpamReasonBar, type SpamReasonViewProps } from "../SpamReasonBar.tsx";
import { SpamReason, spamReasonsViewProps } from "../spam/spamReasons.ts";

export class DesktopSpamReasonBar extends SpamReasonBar {
  /**
   * The initializer runs for each new bar, after the constant below has been set.
   */
  override readonly View = View;
}

/**
 * Each flag must have an entry in `spamReasonsViewProps`; for another number the lookup of
 * `i18nKey` would throw.
 */
function ComponentDesktop({ className, flags, ...handlers }: SpamReasonViewProps) {
  const { jsI18n } = useContext(ExternalsContext);
  // Flags 78 and 79 give two items and, because 78 is `PF_SPAM`, the button that declares the
  // message no spam. Flag 79 alone gives one item and no such button, while the close button is
  // there in both cases.
  return (
    <Container withTitle className={className}>
      <Icon isAligned glyph={GLYPHS[ActionList.spam]} size={20} />
      <Text>
        {jsI18n("spamReasonMessage")}
        <List>
          {flags.map((flag, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same reason may stand there twice
            <ListItem key={index}>{jsI18n(spamReasonsViewProps[flag].i18nKey)}</ListItem>
          ))}
        </List>
      </Text>
      {flags.includes(SpamReason.PF_SPAM) && (
        <Button onClick={handlers.onActionClick}>{jsI18n("notSpam")}</Button>
      )}
      <CloseButton aria-label={jsI18n("barSpamReasonClose")} onClick={handlers.onCloseClick} />
    </Container>
  );
}

const View = withPlatform(ComponentDesktop, ComponentTouch);
