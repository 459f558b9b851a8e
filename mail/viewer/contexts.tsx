/*
 * Declares the React contexts through which components reach settings, message data, callbacks,
 * plugins and services, with defaults that let a component read them without a provider. The two
 * hooks build objects of the shapes that the click and action contexts hold, tying each callback
 * to an event type through one emitter factory. Both are memoized on that factory, so their
 * results keep their identity for as long as the caller passes the same function.
 */
import { createContext, useMemo } from "react";
import type { AvatarsService } from "./AvatarsService.ts";
import {
  DEFAULT_DISPLAY_OPTIONS,
  DEFAULT_EXTERNALS,
  DEFAULT_MESSAGE_DATA,
  DEFAULT_SETTINGS,
} from "./defaults.ts";
import { type EmitEventWithMid, type EventPayload, EventTypes } from "./events.ts";
import type { PluginsEngine } from "./PluginsEngine.ts";
import type { DisplayOptions, MessageData, ProvidedExternals, ViewerSettings } from "./types.ts";

type Click = (payload?: EventPayload) => void;

export interface ClickCallbacks {
  onSenderClick: Click;
  onLabelRemoval: Click;
  onRecipientsListToggle: Click;
  onRecipientCardOpen: Click;
  onMessageClose: Click;
  toggleSingatureInfo: Click;
  onInlineMessageClose: Click;
  openContactCard: Click;
  openCompose: Click;
  /**
   * The default context leaves out this callback and the next one, while useClickContext sets
   * both, so a reader has to cope with their absence.
   */
  onNextClick?: Click;
  onPreviousClick?: Click;
}

export interface MessageActions {
  onMarkNewClick(flags: { isNew: boolean }): unknown;
  onMarkImportantClick(flags: { isImportant: boolean }): unknown;
  onMarkPriorityClick(flags: { isPriority: boolean }): unknown;
  onMessageActionClick(event: { id: string; node: Element | null }): unknown;
}

const ignore = () => {};
/**
 * Stands in for the actions without a provider: the caller gets its own argument back and no event
 * is emitted.
 */
const giveBack = <Value,>(value: Value) => value;

export const SettingsContext = createContext<ViewerSettings>(DEFAULT_SETTINGS);
export const DisplayOptionsContext = createContext<DisplayOptions>(DEFAULT_DISPLAY_OPTIONS);
export const ExternalsContext = createContext<ProvidedExternals>(DEFAULT_EXTERNALS);
export const ClicksContext = createContext<ClickCallbacks>({
  onSenderClick: ignore,
  onLabelRemoval: ignore,
  onRecipientsListToggle: ignore,
  onRecipientCardOpen: ignore,
  onMessageClose: ignore,
  toggleSingatureInfo: ignore,
  onInlineMessageClose: ignore,
  openContactCard: ignore,
  openCompose: ignore,
});
export const MessageActionsContext = createContext<MessageActions>({
  onMarkNewClick: giveBack,
  onMarkImportantClick: giveBack,
  onMarkPriorityClick: giveBack,
  onMessageActionClick: giveBack,
});
/** The viewer's own message data; the thread page has a context of the same name for its records. */
export const MessageDataContext = createContext<MessageData>(DEFAULT_MESSAGE_DATA);
/**
 * There is no default engine, so a reader has to handle undefined.
 */
export const PluginsContext = createContext<PluginsEngine | undefined>(undefined);
export const ServicesContext = createContext<{ avatarsService?: AvatarsService | undefined }>({});

export function useClickContext(emitEventWithMid: EmitEventWithMid): ClickCallbacks {
  // The emitters are made here once per factory, and each takes its payload at click time. A
  // factory that is new on every render would give the context's readers a new object each time.
  return useMemo(
    () => ({
      onSenderClick: emitEventWithMid(EventTypes.openSenderCard),
      onLabelRemoval: emitEventWithMid(EventTypes.removeLabel),
      onRecipientsListToggle: emitEventWithMid(EventTypes.toggleRecipientsList),
      onRecipientCardOpen: emitEventWithMid(EventTypes.openRecipientCard),
      onMessageClose: emitEventWithMid(EventTypes.closeMessage),
      toggleSingatureInfo: emitEventWithMid(EventTypes.toggleSingatureInfo),
      onInlineMessageClose: emitEventWithMid(EventTypes.closeInlineMessage),
      openContactCard: emitEventWithMid(EventTypes.openContactCard),
      openCompose: emitEventWithMid(EventTypes.openCompose),
      onNextClick: emitEventWithMid(EventTypes.nextMessage),
      onPreviousClick: emitEventWithMid(EventTypes.previousMessage),
    }),
    [emitEventWithMid],
  );
}

export function useMessageActions(emitEventWithMid: EmitEventWithMid): MessageActions {
  return useMemo(
    () => ({
      // The flag tells the state before the click: isNew true emits read (0), false emits unread
      // (1). The event type depends on it, so the emitter is made at click time, and the empty
      // call at the end fires it without a payload.
      onMarkNewClick: ({ isNew }) =>
        emitEventWithMid(isNew ? EventTypes.read : EventTypes.unread)(),
      onMarkImportantClick: ({ isImportant }) =>
        emitEventWithMid(isImportant ? EventTypes.unmarkImportant : EventTypes.markImportant)(),
      // True emits markPriority (25) and false emits unmarkPriority (26).
      onMarkPriorityClick: ({ isPriority }) =>
        emitEventWithMid(isPriority ? EventTypes.markPriority : EventTypes.unmarkPriority)(),
      onMessageActionClick: (event) => emitEventWithMid(EventTypes.executeMsgAction)(event),
    }),
    [emitEventWithMid],
  );
}
