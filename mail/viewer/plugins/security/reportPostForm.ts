import { events } from "../../../shared/eventBus.ts";

/** Keeps a POST form from being sent and hands its address to the native application. */
export function reportPostForm(event: Event): void {
  const form = event.target;
  if (!(form instanceof HTMLFormElement) || form.getAttribute("method")?.toLowerCase() !== "post") {
    return;
  }
  event.preventDefault();
  // A field named "action" hides the form's own property.
  events.emit("onPostFormSubmit", Reflect.get(HTMLFormElement.prototype, "action", form));
}
