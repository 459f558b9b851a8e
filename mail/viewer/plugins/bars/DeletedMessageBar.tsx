/*
 * Shows a dismissible notice on a message whose data has `isDeleted` set. The storage settles
 * visibility whenever it is initialised, and the wrapped bar draws from that state. Closing writes
 * only to the storage, so the message's own flag stays set and the next initialisation brings the
 * bar back. The drawing sits apart in `View`, which knows nothing of storage or metrics.
 */
import { type ComponentType, useContext } from "react";
import { ExternalsContext, MessageDataContext } from "../../contexts.tsx";
import { DELETED_EMAIL_METRIC_NODE } from "../../events.ts";
import type { ViewerPlugin } from "../../plugin.ts";
import { withReactiveStoragePlugin } from "../../ReactiveStorage.tsx";
import { Notice } from "./blocks/Notice.tsx";
import { CloseButton } from "./blocks/TouchMessageViewerBar.tsx";
import { type BarState, Storage } from "./Storage.ts";
import { useMetrics } from "./useMetrics.ts";
import { useShow } from "./useShow.ts";
import { whileVisible } from "./whileVisible.tsx";

export interface DeletedViewProps {
  className: string;
  onActionClick(): void;
}

/** Says that a mail program deleted the message. */
export class DeletedMessageBar implements ViewerPlugin {
  readonly name = "DeletedMessageBar";
  readonly storage = new Storage(({ messageData }) => messageData.isDeleted);
  /**
   * `ShownBar` is a `const` declared below the class. That works because field initialisers run at
   * construction, so no instance may be created before the module has finished loading.
   */
  readonly BarComponent = withReactiveStoragePlugin<BarState, DeletedMessageBar>(this, ShownBar);
  readonly View: ComponentType<DeletedViewProps> = ComponentTouch;

  /**
   * May be left out: closing then just hides the bar and logs the click.
   */
  constructor(readonly onBarClose?: (mid: string) => void) {}
}

const ShownBar = whileVisible<{ data: BarState; plugin: DeletedMessageBar }>(({ plugin }) => {
  const { mid } = useContext(MessageDataContext);
  const log = useMetrics(DELETED_EMAIL_METRIC_NODE);
  useShow(() => log("Render"));

  const handleClose = () => {
    plugin.storage.setState({ isVisible: false });
    plugin.onBarClose?.(mid);
    log('"Close" click');
  };
  return <plugin.View className="qa-MessageViewer-DeletedMessageBar" onActionClick={handleClose} />;
});

export function ComponentTouch({ className, onActionClick }: DeletedViewProps) {
  const { jsI18n } = useContext(ExternalsContext);
  const text = jsI18n("messageDeleted");
  // Without a text there is no notice and so no close button, although `ShownBar` is mounted and
  // logs "Render" all the same.
  return text ? (
    <Notice className={className} text={text}>
      <CloseButton aria-label={jsI18n("barDeletedClose")} onClick={onActionClick} />
    </Notice>
  ) : null;
}
