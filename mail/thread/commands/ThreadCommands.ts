/*
 * Turns commands into changes of the thread's state. A command builds its change, often with the
 * helpers for messages and state, and hands it to one private method that applies it and draws at
 * once; some also emit events or touch the document. They are arrow fields, so they keep their
 * instance when called detached from it. The state itself has to come from the subclass.
 */
import { Component } from "react";
import { flushSync } from "react-dom";
import { events } from "../../shared/eventBus.ts";
import { animateScroll } from "../scroll.ts";
import type {
  AvatarInfo,
  ThreadAttachment,
  ThreadLabel,
  ThreadMessage,
  ThreadState,
} from "../types.ts";
import { keepCaret } from "./keepCaret.ts";
import { applyLabel, extendAttachments, removeLabel, updateAvatars } from "./messageChanges.ts";
import {
  addMessages,
  type Change,
  changeMessage,
  insertMessages,
  markRead,
  removeMessages,
  toggleAttachesLoading,
  updateMessages,
} from "./threadState.ts";

type Messages = readonly ThreadMessage[];
type Mids = readonly string[];

/** What the native application calls on `thread` to change the state, also as free functions. */
export abstract class ThreadCommands<Props> extends Component<Props, ThreadState> {
  /** The page shows the change when the command returns. */
  private change<Field extends keyof ThreadState>(
    change: Change<Field> | Pick<ThreadState, Field>,
    callback?: () => void,
  ): void {
    // `flushSync` makes React draw before the command returns, and `keepCaret` wraps that whole
    // draw. A command given from another's callback comes while React is still committing, so its
    // change is drawn right after.
    keepCaret(() => flushSync(() => this.setState(change, callback)));
  }

  getMessagesCount = (): number => this.state.messages.length;

  insertMessagesAtIndices = (messages: Messages, indices: readonly number[]): void =>
    this.change(insertMessages(messages, indices));

  addMessages = (messages: Messages, useSort: boolean): void =>
    this.change(addMessages(messages, useSort));

  updateMessages = (messages: Messages, useCollapsed: boolean): void =>
    this.change(updateMessages(messages, useCollapsed));

  /**
   * The callback also runs when no message has this `mid`.
   */
  extendMessage = (mid: string, json: Partial<ThreadMessage>, callback?: () => void): void =>
    this.change(
      changeMessage(mid, () => json),
      callback,
    );

  /**
   * Matched by `hid`: an attachment that the message doesn't hold is left out, not added.
   */
  extendAttachments = (mid: string, attachments: readonly ThreadAttachment[]): void =>
    this.change(extendAttachments(mid, attachments));

  removeMessage = (mid: string): void => this.change(removeMessages([mid]));

  removeMessages = (mids: Mids): void => this.change(removeMessages(mids));

  updateAvatars = (email: string, avatar: AvatarInfo): void =>
    this.change(updateAvatars(email, avatar));

  loadMore = (): void => {
    // Read before the next line turns the loader on; afterwards it would be true each time and the
    // event would not go out. Two calls in a row thus emit one event.
    const wasLoading = this.state.loader;
    this.setLoaderVisibilityState(true);
    if (!wasLoading) {
      events.emit("onLoadMoreTap");
    }
  };

  setLoaderVisibilityState = (loader: boolean): void => this.change({ loader });

  /**
   * Given fields replace those of the state whole, with no merging inside of them.
   */
  setSettings = (params: Partial<ThreadState>): void =>
    this.change((state) => ({ ...state, ...params }));

  /**
   * Leaves the loader, the theme, `darkMessages` and `qrValues` as they are.
   */
  clear = (): void => {
    this.change({
      messages: [],
      loadingMids: [],
      subject: "",
      count: "",
      totalCount: "",
      unreadCount: "",
      draftCount: "",
    });
    // The emptied thread is already drawn here, because the change above is synchronous.
    animateScroll(document.documentElement, 0, 0);
  };

  applyLabel = (mid: string, label: ThreadLabel): void => this.change(applyLabel(mid, label));

  removeLabel = (mid: string, lid: string): void => this.change(removeLabel(mid, lid));

  markRead = (mids: Mids, read: boolean): void => this.change(markRead(mids, read));

  changeFolder = (mid: string, folderName: string): void =>
    this.change(changeMessage(mid, () => ({ folderName })));

  /**
   * Changes just `loader`; the attachment's other fields stay.
   */
  setAttachmentLoaderVisibility = (mid: string, hid: string, loader: boolean): void =>
    this.extendAttachments(mid, [{ hid, loader }]);

  setInlineAttachments = (mid: string, attachments: Record<string, string>): void => {
    // Waits for a later task, so a listener that is added right after this command still hears the
    // event.
    setTimeout(() => events.emit(`replaceInlineImage:${mid}`, attachments));
  };

  toggleDarkTheme = (darkTheme: boolean, smartDarken: boolean): void => {
    this.change({ darkTheme, smartDarken });
    // With its second argument `toggle` sets the class rather than flipping it, so the same
    // command given twice changes nothing.
    document.body.classList.toggle("is-dark-theme", darkTheme);
  };

  setVoiceOverRunning = (isVoiceOverRunning: boolean): void => this.change({ isVoiceOverRunning });

  setDarkMessage = (mid: string, isDark: boolean, notify = false): void => {
    if (notify) {
      // Goes out before the state changes, so a listener still finds the old choice there.
      events.emit("onSetDarkMessage", { mid, isDark });
    }
    // Builds on the current map to keep the choices for other messages: `{ a: true }` and a call
    // with "m", false give `{ a: true, m: false }`.
    this.change(({ darkMessages }) => ({ darkMessages: { ...darkMessages, [mid]: isDark } }));
  };

  toggleShowKovraButton = (showKovraButton: boolean): void => this.change({ showKovraButton });

  toggleShowDownloadButton = (showDownloadButton: boolean): void =>
    this.change({ showDownloadButton });

  /**
   * The state holds the opposite of the argument: allowed is stored as not disabled.
   */
  toggleZqbbleSelection = (isAllowed: boolean): void =>
    this.change({ isZqbbleSelectionDisabled: !isAllowed });

  toggleAttachesLoading = (mids: Mids, enabled: boolean): void =>
    this.change(toggleAttachesLoading(mids, enabled));

  /**
   * Kept by `mid`, whether or not such a message is held.
   */
  setQRValue = (mid: string, value: string): void =>
    this.change(({ qrValues }) => ({ qrValues: { ...qrValues, [mid]: value } }));

  setIsCorp = (isCorp: boolean): void => this.change({ isCorp });

  setPaddingBottom = (paddingBottom: number): void => this.change({ paddingBottom });
}
