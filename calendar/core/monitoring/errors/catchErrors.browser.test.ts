/*
 * Checks in a real browser that a picture which fails to load gives one client report, and that an
 * error event on the window gives one uncaught report although two listeners see it.
 */
import { expect, test } from "vitest";
import { defineRum } from "../rumInterface.ts";
import { defineErrorCounter } from "./errorCounter.ts";
import { curtainVariant } from "./variants.ts";

test("pictures that don't load are reported, the page's own errors only once", async () => {
  const rum = defineRum();
  const messages: unknown[] = [];
  rum.send = (_, path, variables) =>
    messages.push([path, ...(variables ?? []).filter((each) => /^-(msg|additional)/.test(each))]);
  defineErrorCounter(rum, curtainVariant()).initErrors({ resourceFails: true });

  const picture = document.createElement("img");
  picture.src = "data:image/png;base64,AAAA";
  document.body.append(picture);
  window.dispatchEvent(new ErrorEvent("error", { message: "own" }));
  const src = encodeURIComponent(JSON.stringify({ src: picture.src }));
  // The picture fails later, hence the polling; the window's event is handled during its dispatch
  // and comes first.
  await expect.poll(() => messages).toHaveLength(2);
  expect(messages).toEqual([
    ["690.2361", "-msg=own"],
    ["690.2354", "-msg=IMG%20load%20error", `-additional=${src}`],
  ]);
});
