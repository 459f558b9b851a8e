import type { Conversation } from "../mailbox/letter.ts";
import type { TemplateValues } from "../templates/fillTemplate.ts";
import type { PageFolder } from "../templates/hostedPages.ts";
import { Calendar } from "./Calendar.ts";
import { Curtain } from "./Curtain.ts";
import { OpenThread } from "./OpenThread.ts";
import type { NativeObject, Phone } from "./Phone.ts";
import { Search } from "./Search.ts";
import { threadAnswers } from "./threadAnswers.ts";
import { Writing } from "./Writing.ts";

export interface Application {
  /** What the page finds as its native object. */
  native: NativeObject;
  /** Given when the native screen has a search field above the page. */
  onSearch?(text: string): void;
  /** Buttons of the native screen. */
  actions?: Record<string, () => void>;
  /** Template values of the moment. */
  getValues?(): TemplateValues;
  /** For a page that ends with its content, on a screen that doesn't. */
  onTapBelow?(): void;
}

/** What the native application does behind each page. */
export const applications: Record<
  PageFolder,
  (phone: Phone, conversation: Conversation, mailbox: Conversation[]) => Application
> = {
  "mail/thread": (phone, conversation) => {
    const thread = new OpenThread(conversation, phone);
    const onEvent = (message: string, args: (string | number | boolean)[]) =>
      threadAnswers[message]?.(thread, ...args.map(String));
    return { native: { onEvent } };
  },
  "mail/suggest": (phone, _, mailbox) => new Search(phone, mailbox),
  "mail/compose": (phone, conversation) => new Writing(phone, conversation),
  pandrel: (phone) => new Curtain(phone),
  calendar: (phone) => new Calendar(phone),
};
