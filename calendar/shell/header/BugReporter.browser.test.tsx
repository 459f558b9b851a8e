/*
 * Mounts the bug form in a real browser, opens it, closes it with Escape and checks that the very
 * same iframe element is still in the page. It then posts messages to the window and expects only
 * one of them to count as a sent form.
 */
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../mail/kit/mount.ts";
import { mergeConfig } from "../../core/runtime/appConfig.ts";
import { BugReporter } from "./BugReporter.tsx";

test("keeps the form as its writer left it, and hears when it is sent", async () => {
  mergeConfig({ urls: { forms: "data:text/html,<p>Form</p>" } });
  const events: string[] = [];
  const { container } = mount(
    <BugReporter
      formId={7}
      renderToggler={(toggle) => (
        <button type="button" onClick={toggle}>
          Bug
        </button>
      )}
      onOpen={() => events.push("open")}
      onSubmit={() => events.push("sent")}
    />,
  );
  const getForm = () => document.querySelector("iframe");
  expect(getForm()).toBe(null);
  await userEvent.click(container.querySelector("button") ?? container);
  await expect.poll(() => getForm()?.hidden).toBe(false);
  const form = getForm();
  await userEvent.keyboard("{Escape}");
  await expect.poll(() => document.querySelector(".modal_visible_yes")).toBe(null);
  expect(getForm()).toBe(form);

  // Text that is no JSON, a null record, an object that turns into "[object Object]" and a wrong
  // message are all passed over; only the last adds "sent".
  for (const data of [
    "no record",
    "null",
    { name: "bug", message: "sent" },
    '{"name":"bug","message":"typed"}',
    '{"name":"bug","message":"sent"}',
  ]) {
    window.dispatchEvent(new MessageEvent("message", { data }));
  }
  expect(events).toEqual(["open", "sent"]);
});
