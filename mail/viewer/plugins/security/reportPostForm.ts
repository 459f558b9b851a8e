import { events } from "../../../shared/eventBus.ts";

/**
 * Keeps a POST form from being sent and hands its address to the native application. The address is
 * read from the attribute: a field named "action" hides the form's own property.
 */
export function reportPostForm(event: Event): void {
  const form = event.target;
  if (!(form instanceof Element) || form.getAttribute("method")?.toLowerCase() !== "post") {
    return;
  }
  event.preventDefault();
  const address = form.getAttribute("action") ?? "";
  events.emit("onPostFormSubmit", new URL(address, form.baseURI).href);
}
