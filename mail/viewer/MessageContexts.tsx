/*
 * Wraps the children of one message in the contexts they read. Missing host options are filled in
 * first; then a plugin engine is made, whose overrides are laid over the message data before it is
 * handed down. Events leave through one emitter that stamps them with the message's id. Memoized
 * values keep their identity between renders, so readers are not redrawn without a change.
 */
import { type ReactNode, useCallback, useMemo, useRef, useState } from "react";
import type { AvatarsService } from "./AvatarsService.ts";
import {
  ClicksContext,
  DisplayOptionsContext,
  ExternalsContext,
  MessageActionsContext,
  MessageDataContext,
  PluginsContext,
  ServicesContext,
  SettingsContext,
  useClickContext,
  useMessageActions,
} from "./contexts.tsx";
import { DEFAULT_THEME, defaultAvatarKeyGetter } from "./defaults.ts";
import { type EmitEvent, type EmitEventWithMid, EventTypes } from "./events.ts";
import { PluginsEngine } from "./PluginsEngine.ts";
import type { PluginFactory } from "./plugin.ts";
import type { JsI18n } from "./texts/keys.ts";
import type {
  AvatarData,
  DisplayOptions,
  Externals,
  MessageData,
  ViewerSettings,
} from "./types.ts";

export interface MessageContextsProps {
  emitEvent: EmitEvent;
  /**
   * Must keep its identity between renders: a new array makes a new engine and so new plugin
   * instances.
   */
  plugins: readonly PluginFactory[];
  settings: ViewerSettings;
  /**
   * Written to while rendering, as is `displayOptions`, so neither may be a frozen object.
   */
  externals: Externals;
  jsI18n: JsI18n;
  messageData: MessageData;
  displayOptions: DisplayOptions;
  avatars: Record<string, AvatarData>;
  avatarsService?: AvatarsService | undefined;
  children?: ReactNode;
}

function completeDisplayOptions(displayOptions: DisplayOptions): void {
  displayOptions.theme ??= DEFAULT_THEME;
  // Tests for the key, not the value: a host that passes `false`, or even `undefined`, keeps what
  // it passed.
  if (!("showQuickHeaderActions" in displayOptions)) {
    displayOptions.showQuickHeaderActions = true;
  }
  displayOptions.showPrintInTitle = Boolean(displayOptions.showPrintInTitle);
}

/** One message of a host page: its plugins, and all that they and their components read. */
export function MessageContexts({
  emitEvent,
  plugins,
  settings,
  externals,
  jsI18n,
  messageData,
  displayOptions,
  avatars,
  avatarsService,
  children,
}: MessageContextsProps) {
  const { mid } = messageData;
  const currentEmitEvent = useRef(emitEvent);
  // Keeping the latest emitter in a ref lets the host pass a new function on each render without a
  // new engine being built.
  currentEmitEvent.current = emitEvent;
  const emitEventWithMid = useCallback<EmitEventWithMid>(
    (type) => (payload) => currentEmitEvent.current(type, { ...payload, mid }),
    [mid],
  );

  // The host's own objects are completed in place. Its cards may share one record of externals, so
  // each hands down a copy, taken while the record holds this card's log.
  externals.avatarKeyGetter ??= defaultAvatarKeyGetter;
  const { avatarKeyGetter } = externals;
  externals.log = useMemo(() => emitEventWithMid(EventTypes.log), [emitEventWithMid]);
  const providedExternals = useMemo(
    () => ({ ...externals, avatarKeyGetter, jsI18n, avatars }),
    [externals, avatarKeyGetter, jsI18n, avatars],
  );
  completeDisplayOptions(displayOptions);

  // What plugins have replaced in the message data; the host's own object stays untouched.
  const [overrides, setOverrides] = useState<Partial<MessageData>>({});
  const pluginsEngine = useMemo(
    () =>
      new PluginsEngine(
        plugins,
        (current) => setOverrides({ ...current }),
        emitEventWithMid(EventTypes.messageBodyUpdated),
      ),
    [plugins, emitEventWithMid],
  );
  const shownMessageData = useMemo(
    () => ({ ...messageData, ...overrides }),
    [messageData, overrides],
  );

  return (
    <SettingsContext value={settings}>
      <DisplayOptionsContext value={displayOptions}>
        <ExternalsContext value={providedExternals}>
          <ClicksContext value={useClickContext(emitEventWithMid)}>
            <MessageActionsContext value={useMessageActions(emitEventWithMid)}>
              <MessageDataContext value={shownMessageData}>
                <PluginsContext value={pluginsEngine}>
                  <ServicesContext value={useMemo(() => ({ avatarsService }), [avatarsService])}>
                    {children}
                  </ServicesContext>
                </PluginsContext>
              </MessageDataContext>
            </MessageActionsContext>
          </ClicksContext>
        </ExternalsContext>
      </DisplayOptionsContext>
    </SettingsContext>
  );
}
