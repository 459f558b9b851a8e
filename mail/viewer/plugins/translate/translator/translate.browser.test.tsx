import { expect, test, vi } from "vitest";
import { mountMessage } from "../../../mountMessage.fixture.tsx";
import type { ViewerPlugin } from "../../../plugin.ts";
import type { MessageData } from "../../../types.ts";
import { SpamMessageBar } from "../../bars/SpamMessageBar.tsx";
import { DarkenMessagePlugin } from "../../darken/DarkenMessagePlugin.ts";
import { Facts } from "../../facts/Facts.ts";
import { QuotesPlugin } from "../../quotes/QuotesPlugin.tsx";
import { TranslateMessageBar } from "../TranslateMessageBar.ts";
import { loadScript } from "./loadScript.ts";

/** The service's script as the browser gets it, under its real hash. */
const service = vi.hoisted(() => ({ script: "", integrity: "" }));
vi.mock("../../../../../settings.ts", async (importOriginal) => {
  const original = await importOriginal<typeof import("../../../../../settings.ts")>();
  const { default: text } = await import("../pageTranslator.fixture.js?raw");
  const hash = await crypto.subtle.digest("SHA-384", new TextEncoder().encode(text));
  service.integrity = `sha384-${btoa(String.fromCharCode(...new Uint8Array(hash)))}`;
  service.script = URL.createObjectURL(new Blob([text]));
  const pageTranslator = { ...original.pluginSettings.pageTranslator, ...service };
  return { ...original, pluginSettings: { ...original.pluginSettings, pageTranslator } };
});

async function show(messageData: Partial<MessageData>, ...others: ViewerPlugin[]) {
  const plugin = new TranslateMessageBar({
    initHandler: async () => ({ langs: { de: "German", en: "English" } }),
  });
  const message = mountMessage([...others, plugin], { lang: "de", ...messageData });
  const isIn = (state: string) => () =>
    expect(plugin.storage.getState()).toMatchObject({ translateState: state, isConfigReady: true });
  await vi.waitFor(isIn("initial"));
  return {
    ...message,
    text: () => message.body.textContent,
    subject: () => message.engine.messageDataOverrides.subject,
    press: (name: "TranslateControls-Button" | "RevertControls-revert") =>
      message.find(name).click(),
    turns: (state: string) => vi.waitFor(isIn(state)),
  };
}

test("body, quotes, addresses and subject are translated together, and back", async () => {
  const { body, text, subject, press, turns } = await show(
    {
      body: `<p>Hallo</p><p>Berlin</p><p data-widget-id="1">Gruß</p><blockquote>Wann?</blockquote>`,
      subject: "Treffen",
      facts: { addr: [{ geo_addr: "Berlin" }] },
    },
    new Facts({ openMap() {} }),
    new QuotesPlugin({ isTouchBehaviour: true }),
  );
  const source = text();
  press("TranslateControls-Button");
  press("TranslateControls-Button");
  expect(text()).toBe(source);
  await turns("translated");
  expect(text()).toBe("Hallo (en)Berlin (en)Gruß (en)Wann? (en)");
  expect(subject()).toBe("Treffen (en)");
  expect(body.querySelectorAll("p")).toHaveLength(3);

  press("RevertControls-revert");
  await turns("initial");
  expect(text()).toBe(source);
  expect(subject()).toBeUndefined();
});

test("nothing changes when one part fails", async () => {
  const { text, press, turns } = await show({ body: "Hallo", subject: "untranslatable" });
  press("TranslateControls-Button");
  await turns("translating");
  await turns("initial");
  expect(text()).toBe("Hallo");
});

test("a new body is not overtaken by the translation of the old one", async () => {
  const { text, subject, press, turns, update } = await show({ body: "Alt", subject: "Alt" });
  press("TranslateControls-Button");
  update({ body: "Neu" });
  press("TranslateControls-Button");
  await turns("translated");
  expect(text()).toBe("Neu (en)");
  update({ body: "Noch neuer" });
  await turns("initial");
  expect([text(), subject()]).toEqual(["Noch neuer", undefined]);
});

test("links, pictures and colours follow the message, not the time of its translation", async () => {
  const picture = "data:image/gif;base64,R0lGODlhAQABAAD/ACwAAAAAAQABAAA7AAAA";
  const { body, press, turns, update } = await show(
    {
      body: `<a href="https://example.com/">Hallo</a><img src="${picture}">
        <p style="color: rgb(0, 0, 0)">Schwarz</p><blockquote><a href="https://q.example/">Zitat</a></blockquote>`,
      isSpam: true,
      shouldDarkenMessage: true,
    },
    new DarkenMessagePlugin(),
    new QuotesPlugin({ isTouchBehaviour: true }),
    new SpamMessageBar(),
  );
  const look = () => ({
    links: [...body.querySelectorAll("a")].map((link) => link.getAttribute("href")),
    picture: body.querySelector("img")?.getAttribute("src") === picture,
    isBlack: body.querySelector("p")?.style.color === "rgb(0, 0, 0)",
  });
  const plain = {
    links: ["https://example.com/", "https://q.example/"],
    picture: true,
    isBlack: true,
  };
  const changed = { links: [null, null], picture: false, isBlack: false };
  expect(look()).toEqual(changed);

  press("TranslateControls-Button");
  await turns("translated");
  expect(look()).toEqual(changed);
  update({ isSpam: false, shouldDarkenMessage: false });
  await vi.waitFor(() => expect(look()).toEqual(plain));
  press("RevertControls-revert");
  await turns("initial");
  expect(look()).toEqual(plain);

  press("TranslateControls-Button");
  await turns("translated");
  update({ isSpam: true, shouldDarkenMessage: true });
  press("RevertControls-revert");
  await turns("initial");
  expect(look()).toEqual(changed);
  update({ isSpam: false, shouldDarkenMessage: false });
  await vi.waitFor(() => expect(look()).toEqual(plain));
});

test("a log of many lines is shown in the dark theme, and translated", async () => {
  const body = `${"<br>".repeat(130_000)}Ende`;
  const plugin = new DarkenMessagePlugin();
  const { text, press, turns } = await show({ body, shouldDarkenMessage: true }, plugin);
  expect(text()).toBe("Ende");
  press("TranslateControls-Button");
  await turns("translated");
  expect(text()).toBe("Ende (en)");
});

test("a script is fetched once, and another than the expected one is refused", async () => {
  expect(loadScript(service.script, service.integrity)).toBe(loadScript(service.script, ""));
  const other = URL.createObjectURL(new Blob(["window.isTaken = true"]));
  await expect(loadScript(other, service.integrity)).rejects.toThrow("did not load");
  expect(window).not.toHaveProperty("isTaken");
});
