/*
 * Checks in a browser how controls are set into texts and how lookups fail, with the English
 * dictionary loaded once before both tests.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { mount } from "../../../mail/kit/mount.ts";
import { I18N } from "./I18N.tsx";
import { Localizer } from "./Localizer.ts";

beforeAll(() => Localizer.load("en"));

test("a control in a sentence takes its words from there, and keeps what it does", () => {
  const onClick = vi.fn();
  const { container } = mount(
    <I18N keyset="errors" loc="spamDetected">
      <button type="button" data-ref="link" onClick={onClick} />
    </I18N>,
  );
  const button = container.querySelector("button");
  button?.click();
  // The button is given no words of its own: they come from inside its tag in the text.
  expect(button?.textContent).toBe("Help");
  expect(container.textContent).toMatch(/^Unable .* consult the Help to fix this problem\.$/);
  expect(onClick).toHaveBeenCalledOnce();
});

test("a language that cannot be loaded leaves the present one, and a missing text is empty", async () => {
  // Plain objects inherit "constructor", so a bare lookup would find a function and switch the
  // language instead of failing.
  await expect(Localizer.load("constructor")).rejects.toThrow();
  expect(Localizer.getLocale()).toBe("en");
  expect(Localizer.get("errors", "code", { code: "abc" })).toBe("Error code: abc");
  expect(Localizer.find("timezones", "Nowhere/At_all")).toBe("");
});
