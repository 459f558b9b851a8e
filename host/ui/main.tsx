/*
 * Fetches the mailbox as JSON and only then renders Host with it; without an element "app" in the
 * page nothing starts.
 */
import { createRoot } from "react-dom/client";
import "../../mail/kit/Theme/look.css";
import type { Conversation } from "../mailbox/letter.ts";
import { Host } from "./Host.tsx";

const app = document.getElementById("app");

async function start(container: HTMLElement): Promise<void> {
  const mailbox: [Conversation, ...Conversation[]] = await (await fetch("/mailbox.json")).json();
  createRoot(container).render(<Host mailbox={mailbox} />);
}

if (app) {
  start(app);
}
