import DOMPurify from "dompurify";
import type { ThreadMessage } from "../../mail/thread/types.ts";

/** The least that could show mail: the same template and commands, the browser and the sanitiser alone. */
const thread = {
  setSettings: () => undefined,
  addMessages: (messages: ThreadMessage[]) => {
    for (const { body, firstline, isCollapsed } of messages) {
      const card = document.createElement("div");
      if (isCollapsed) {
        card.textContent = firstline ?? "";
      } else {
        card.innerHTML = DOMPurify.sanitize(body ?? "", { FORCE_BODY: true });
      }
      document.getElementById("app")?.append(card);
    }
  },
};

Object.assign(window, { thread });
globalThis.mail?.onEvent("DOMReady", []);
