import { events } from "./eventBus.ts";
import type { NativeValue } from "./pageEvents.ts";

/** The object that the native application injects into the thread and suggest pages. */
interface NativeMail {
  onEvent(message: string, args: NativeValue[]): void;
  makeMobileRequest(method: unknown, options: unknown, callbackName: unknown, reqId: unknown): void;
  getProxiedJsParams(requestId: unknown): string;
}

declare global {
  var mail: NativeMail | undefined;
}

/** The object may be injected late, so it is looked up at each call. */
export function sendMessageToMainApplication(message: string, args: NativeValue[]): void {
  globalThis.mail?.onEvent(message, args);
}

/** For scripts that the native application runs in the page. */
export function makeMobileRequest(
  method: unknown,
  options: unknown,
  callbackName: unknown,
  reqId: unknown,
): void {
  if (!globalThis.mail) {
    throw new Error("makeMobileRequest needs the native object");
  }
  globalThis.mail.makeMobileRequest(method, options, callbackName, reqId);
}

export function handleMobileRequestData(data: unknown, reqId: unknown): void {
  events.emit("onMobileRequestComplete", data, reqId);
}
