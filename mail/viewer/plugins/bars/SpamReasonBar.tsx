/*
 * Lists the recognised reasons for which a message was marked as spam and offers to declare it no
 * spam. Visibility is worked out from the message data both on initialisation and on every data
 * update, so the bar follows changes that bring no new body. Closing it hides this bar and also
 * informs the spam bar, found through the plugins engine. Objecting just calls the host.
 */
import { type ComponentType, useContext } from "react";
import { ExternalsContext, MessageDataContext, PluginsContext } from "../../contexts.tsx";
import { SPAM_REASON_METRIC_NODE } from "../../events.ts";
import type { PluginsEngine } from "../../PluginsEngine.ts";
import type { ViewerPlugin } from "../../plugin.ts";
import { withReactiveStoragePlugin } from "../../ReactiveStorage.tsx";
import type { MessageData } from "../../types.ts";
import {
  Button,
  CapitalizedFirst,
  Container,
  ContentBlock,
  List,
  ListItem,
  Title,
} from "./blocks/TouchMessageViewerBar.tsx";
import { PLUGIN_NAME, SpamMessageBar } from "./SpamMessageBar.tsx";
import { type BarState, Storage } from "./Storage.ts";
import {
  hasSpamReasonFlags,
  isSpamReason,
  SpamReason,
  spamReasonsViewProps,
} from "./spam/spamReasons.ts";
import { useMetrics } from "./useMetrics.ts";
import { useShow } from "./useShow.ts";
import { whileVisible } from "./whileVisible.tsx";

export interface SpamReasonViewProps {
  className: string;
  flags: SpamReason[];
  onActionClick(): void;
  onCloseClick(): void;
}

/**
 * Being spam is not enough: at least one flag must be a known reason. Spam with flag 79 gets the
 * bar, spam with flag 12 alone does not.
 */
const hasReasons = ({ isSpam, spamFlags }: MessageData) => isSpam && hasSpamReasonFlags(spamFlags);

/** Tells why a message counts as spam; the reader may object. */
export class SpamReasonBar implements ViewerPlugin {
  readonly name = "SpamReasonBar";
  readonly storage = new Storage(({ messageData }) => hasReasons(messageData));
  readonly BarComponent = withReactiveStoragePlugin<BarState, SpamReasonBar>(this, ShownBar);
  readonly View: ComponentType<SpamReasonViewProps> = ComponentTouch;

  constructor(readonly onUnspamClick: (mid: string) => void) {}

  /**
   * The result overwrites an earlier closing by the reader. After a close, any update that still
   * finds spam with reasons shows the bar again.
   */
  onMessageDataUpdated(_engine: PluginsEngine, messageData: MessageData): void {
    this.storage.setState({ isVisible: hasReasons(messageData) });
  }

  /**
   * `pluginsEngine` may be undefined; the bar itself is still switched.
   */
  setIsVisible(isVisible: boolean, pluginsEngine: PluginsEngine | undefined): void {
    this.storage.setState({ isVisible });
    const spamBar = pluginsEngine?.getPlugin(PLUGIN_NAME);
    // Only closing is passed on, not showing. The `instanceof` check narrows the type and also
    // covers a missing engine, for which the lookup yields undefined.
    if (!isVisible && spamBar instanceof SpamMessageBar) {
      spamBar.handleSpamReasonBarClose();
    }
  }
}

const ShownBar = whileVisible<{ data: BarState; plugin: SpamReasonBar }>(({ plugin }) => {
  const { mid, spamFlags } = useContext(MessageDataContext);
  const engine = useContext(PluginsContext);
  const log = useMetrics(SPAM_REASON_METRIC_NODE);
  // Order and duplicates are kept: 80, 12, 78, 80 becomes 80, 78, 80.
  const flags = spamFlags.filter(isSpamReason);
  useShow(() => {
    log("show");
    for (const flag of flags) {
      // Uses the enum's reverse mapping from number to name, so flag 80 is logged as "DKIM_FAIL
      // type:80". A repeated flag is logged once for each time it occurs.
      log(`${SpamReason[flag]} type:${flag}`);
    }
  });

  // Does not hide the bar. It goes when the host's answer arrives as message data that is no
  // longer spam.
  const handleNotSpam = () => {
    log("Not spam click");
    plugin.onUnspamClick(mid);
  };
  return (
    <plugin.View
      className="qa-MessageViewer-SpamReasonBar"
      flags={flags}
      onActionClick={handleNotSpam}
      onCloseClick={() => plugin.setIsVisible(false, engine)}
    />
  );
});

/**
 * `onCloseClick` is left out because this view draws no close button; it is there for views that
 * do.
 */
export function ComponentTouch({ className, flags, onActionClick }: SpamReasonViewProps) {
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <Container direction="vertical" className={className}>
      <ContentBlock>
        <Title>{jsI18n("spamReasonMessage")}</Title>
        <List>
          {flags.map((flag, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same reason may stand there twice
            <ListItem key={index}>{jsI18n(spamReasonsViewProps[flag].i18nKey)}</ListItem>
          ))}
        </List>
      </ContentBlock>
      <Button size="m" onClick={onActionClick}>
        <CapitalizedFirst>{jsI18n("notSpam")}</CapitalizedFirst>
      </Button>
    </Container>
  );
}
