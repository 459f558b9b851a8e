/*
 * Offers a download link when the message data says that the body was trimmed. On each
 * initialisation the storage computes both the visibility and the address, and `ShownBar` hands
 * the address to a view chosen by platform. The link does the downloading by itself; the click
 * handler merely logs it.
 */
import { useContext } from "react";
import { ExternalsContext } from "../../contexts.tsx";
import { DOWNLOAD_MESSAGE_METRIC_NODE } from "../../events.ts";
import type { PluginData, ViewerPlugin } from "../../plugin.ts";
import { ReactiveStorage, withReactiveStoragePlugin } from "../../ReactiveStorage.tsx";
import { withPlatform } from "../../withPlatform.tsx";
import { Button as DesktopButton } from "./blocks/MessageViewerBar.tsx";
import { Notice } from "./blocks/Notice.tsx";
import { Button } from "./blocks/TouchMessageViewerBar.tsx";
import { DesktopNotice } from "./desktop/DesktopNotice.tsx";
import type { BarState } from "./Storage.ts";
import { useMetrics } from "./useMetrics.ts";
import { useShow } from "./useShow.ts";
import { whileVisible } from "./whileVisible.tsx";

type GenerateUrl = (mid: string, uid: string, origin: string) => string;

interface DownloadState extends BarState {
  downloadUrl: string;
}

/**
 * The user's id comes before the message's in the path, the reverse of the argument order. With
 * mid "7" and uid "3" the path is
 * `/web-api/message-source/ovnel1/3/7/zelmar_email.eml?download=1`, put directly after the origin.
 */
export const defaultGenerateUrl: GenerateUrl = (mid, uid, origin) =>
  `${origin}/web-api/message-source/ovnel1/${uid}/${mid}/zelmar_email.eml?download=1`;

class Storage extends ReactiveStorage<DownloadState> {
  constructor(readonly generateUrl: GenerateUrl = defaultGenerateUrl) {
    super({ isVisible: false, downloadUrl: "" });
  }

  init({ messageData: { mid, isTrimmed }, externals }: PluginData): void {
    // Both fields are set together, so a visible bar has the address of the message it stands on.
    // The address is built for untrimmed messages too. Because of `||`, an empty origin falls back
    // to the page's own just as a missing one does.
    this.setState({
      isVisible: isTrimmed,
      downloadUrl: this.generateUrl(mid, externals.uid, externals.origin || location.origin),
    });
  }
}

/** Offers the whole source of a message that was too large to be shown whole. */
export class DownloadMessageBar implements ViewerPlugin {
  readonly name = "DownloadMessageBar";
  readonly storage: Storage;
  readonly BarComponent: ViewerPlugin["BarComponent"];

  constructor(generateUrl?: GenerateUrl) {
    // Assigned in the constructor because it depends on the argument, and before `this` is passed
    // on below. An undefined `generateUrl` triggers the default parameter of `Storage`.
    this.storage = new Storage(generateUrl);
    this.BarComponent = withReactiveStoragePlugin<DownloadState, DownloadMessageBar>(
      this,
      ShownBar,
    );
  }
}

const ShownBar = whileVisible<{ data: DownloadState; plugin: DownloadMessageBar }>(({ data }) => {
  const log = useMetrics(DOWNLOAD_MESSAGE_METRIC_NODE);
  useShow(() => log("Render"));
  return (
    <View
      className="qa-MessageViewer-DownloadMessageBar"
      url={data.downloadUrl}
      onActionClick={() => log("Download click")}
    />
  );
});

interface ViewProps {
  className: string;
  url: string;
  onActionClick(): void;
}

function ComponentDesktop({ className, url, onActionClick }: ViewProps) {
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <DesktopNotice className={className} text={jsI18n("messageTooBig")}>
      <DesktopButton type="link" url={url} target="_blank" onClick={onActionClick}>
        {jsI18n("download")}
      </DesktopButton>
    </DesktopNotice>
  );
}

function ComponentTouch({ className, url, onActionClick }: ViewProps) {
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <Notice className={className} text={jsI18n("messageTooBig")}>
      <Button type="link" url={url} target="_blank" onClick={onActionClick}>
        {jsI18n("download")}
      </Button>
    </Notice>
  );
}

/**
 * Desktop comes first, touch second. `ShownBar` above may refer to this constant because it reads
 * it when rendering, after the module has loaded.
 */
const View = withPlatform(ComponentDesktop, ComponentTouch);
