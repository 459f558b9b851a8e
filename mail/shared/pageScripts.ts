import { events } from "./eventBus.ts";
import {
  handleMobileRequestData,
  makeMobileRequest,
  sendMessageToMainApplication,
} from "./native.ts";
import "./nativeEventMap.ts";
import "./queueMicrotask.ts";
import { addScrollingStyle, removeScrollingStyle } from "./scrollingStyle.ts";

/** What scripts of the native application find in the thread and suggest pages. */
Object.assign(globalThis, {
  events,
  sendMessageToMainApplication,
  makeMobileRequest,
  handleMobileRequestData,
  removeScrollingStyle,
  addScrollingStyle,
});
