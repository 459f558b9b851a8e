import DOMPurify from "dompurify";
import type { ThreadMessage } from "../../mail/thread/types.ts";

/**
 * The least that could show the same mail: the same template, commands and font, the browser and the
 * sanitiser alone.
 */
const thread = {
  setSettings: () => undefined,
  addMessages: (messages: ThreadMessage[]) => {
    for (const { body, fields, time = "", firstline = "", isCollapsed } of messages) {
      const card = document.createElement("div");
      if (isCollapsed) {
        for (const text of [fields.from[0]?.name ?? "", time, firstline]) {
          card.appendChild(document.createElement("div")).textContent = text;
        }
      } else {
        card.innerHTML = DOMPurify.sanitize(body ?? "", { FORCE_BODY: true });
      }
      document.getElementById("app")?.append(card);
    }
  },
};

document.body.style.font = '16px / 1.4 "Page Font"';
Object.assign(window, { thread });
globalThis.mail?.onEvent("DOMReady", []);
