import type { Conversation } from "../mailbox/letter.ts";
import { OpenThread } from "./OpenThread.ts";
import type { NativeObject, Phone } from "./Phone.ts";
import { threadAnswers } from "./threadAnswers.ts";

type StartApplication = (phone: Phone, conversation: Conversation) => NativeObject;

/** What the native application does behind each page: gives the object that it injects. */
export const applications: Record<string, StartApplication> = {
  "mail/thread": (phone, conversation) => {
    const thread = new OpenThread(conversation, phone);
    return {
      onEvent: (message: string, args: (string | number | boolean)[]) =>
        threadAnswers[message]?.(thread, ...args.map(String)),
      makeMobileRequest: (_method: string, _options: unknown, _callback: string, reqId: unknown) =>
        phone.call("handleMobileRequestData", {}, reqId),
    };
  },
};
