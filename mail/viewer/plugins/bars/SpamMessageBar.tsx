/*
 * Neutralises the nodes of a spam body, shows a bar saying so, and undoes both when the message
 * stops being spam. A new body passes through `processBodyAsDOMTreeSync`; a change of the spam
 * state on a body already in place goes through the engine's async processor instead. Both ways
 * use the same storage, which holds the spam state and the saved properties that restoring relies
 * on.
 */
import { type ComponentType, useContext } from "react";
import { ExternalsContext } from "../../contexts.tsx";
import { NOT_SPAM_METRIC_NODE } from "../../events.ts";
import type { PluginsEngine } from "../../PluginsEngine.ts";
import type { ViewerPlugin } from "../../plugin.ts";
import { withReactiveStoragePlugin } from "../../ReactiveStorage.tsx";
import type { MessageData } from "../../types.ts";
import type { WidgetsEngine } from "../../WidgetsEngine.ts";
import { DarkenMessagePlugin } from "../darken/DarkenMessagePlugin.ts";
import { Container, ContentBlock, Title } from "./blocks/TouchMessageViewerBar.tsx";
import styles from "./SpamMessageBar.module.css";
import type { BarState } from "./Storage.ts";
import { Storage } from "./spam/Storage.ts";
import { disableSpamNodes, restoreSpamNodes } from "./spam/spamNodes.ts";
import { useMetrics } from "./useMetrics.ts";
import { useShow } from "./useShow.ts";
import { whileVisible } from "./whileVisible.tsx";

/**
 * Also a lookup key: `SpamReasonBar` finds this plugin in the engine by this name.
 */
export const PLUGIN_NAME = "SpamMessageBar";

/** Disables the links and images of spam, says so, and puts them back when it is no spam after all. */
export class SpamMessageBar implements ViewerPlugin {
  readonly name = PLUGIN_NAME;
  readonly storage = new Storage();
  readonly BarComponent = withReactiveStoragePlugin<BarState, SpamMessageBar>(this, ShownBar);
  readonly View: ComponentType<{ className: string }> = ComponentTouch;

  /**
   * A body that is not a `DocumentFragment` is returned untouched even for spam. An arrow field
   * keeps `this` bound when the function is passed around by itself.
   */
  readonly processBodyAsDOMTreeSync = (body: Node, widgetsEngine: WidgetsEngine): Node =>
    this.storage.isSpam && body instanceof DocumentFragment
      ? this.processSpamNodes(body, widgetsEngine)
      : body;

  onMessageDataUpdated(pluginsEngine: PluginsEngine, messageData: MessageData): void {
    // Must be read before `setIsSpam`, or there would be no old value to compare with.
    const wasSpam = this.storage.isSpam;
    this.storage.setIsSpam(messageData);
    // Updates about something else, such as a changed subject, end here, so the body is neither
    // disabled nor restored a second time.
    if (this.storage.isSpam === wasSpam) {
      return;
    }
    if (this.storage.isSpam) {
      pluginsEngine.runAsyncProcessor((body, widgetsEngine) =>
        this.processSpamNodes(body, widgetsEngine),
      );
    } else {
      this.restoreMessage(pluginsEngine);
    }
  }

  /**
   * Changes the nodes in place and returns the same body, which is the shape that both processors
   * expect.
   */
  processSpamNodes(body: DocumentFragment | Element, widgetsEngine: WidgetsEngine): Node {
    disableSpamNodes(body, widgetsEngine, this.storage);
    return body;
  }

  restoreMessage(pluginsEngine: PluginsEngine): void {
    // Done outside the processor, so the bar does not wait for the body to be restored.
    this.storage.setState({ isVisible: false });
    pluginsEngine.runAsyncProcessor((body, widgetsEngine) => {
      restoreSpamNodes(body, widgetsEngine, this.storage);
      // Comes after the restoring, which is handed this storage and would otherwise find the saved
      // properties gone.
      this.storage.clearSavedProps();
      // The theme may have changed since the pictures lost what says how they look.
      for (const plugin of pluginsEngine.plugins) {
        // Repainting has to follow the restoring, since it works on the nodes as they now are.
        // Without a darkening plugin in the list the loop does nothing.
        if (plugin instanceof DarkenMessagePlugin) {
          plugin.repaint(body, widgetsEngine);
        }
      }
      return body;
    });
  }

  handleSpamReasonBarClose(): void {
    this.storage.handleSpamReasonBarClose();
  }
}

const ShownBar = whileVisible<{ data: BarState; plugin: SpamMessageBar }>(({ plugin }) => {
  const log = useMetrics(NOT_SPAM_METRIC_NODE);
  useShow(() => log("Show"));
  return <plugin.View className="qa-MessageViewer-SpamMessageBar" />;
});

export function ComponentTouch({ className }: { className: string }) {
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <Container className={`${styles.root} ${className}`}>
      <ContentBlock>
        <Title color="inverse">{jsI18n("spamBarMessageWithoutButton")}</Title>
      </ContentBlock>
    </Container>
  );
}
