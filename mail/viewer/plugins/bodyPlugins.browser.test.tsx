import { afterEach, beforeEach, expect, test, vi } from "vitest";
import "../../thread/pageGlobals.ts";
import { events } from "../../shared/eventBus.ts";
import { DEFAULT_DISPLAY_OPTIONS, DEFAULT_EXTERNALS, DEFAULT_MESSAGE_DATA } from "../defaults.ts";
import { PluginsEngine } from "../PluginsEngine.ts";
import { ContentType, type PluginFactory, type ViewerPlugin } from "../plugin.ts";
import { WidgetsRoot } from "../WidgetsRoot.tsx";
import { InlineAttachmentsProcessor } from "./inlineAttachments/InlineAttachmentsProcessor.ts";
import { LongTapHandler } from "./longTap/LongTapHandler.ts";
import { reportPostForm } from "./security/reportPostForm.ts";
import { Security } from "./security/Security.ts";

const bodyNode = document.createElement("div");
let engine: PluginsEngine;

beforeEach(() => {
  vi.stubGlobal("ThreadSettings", { longTapTimeout: 100 });
  document.body.append(bodyNode);
});

afterEach(() => {
  engine.handleMessageBodyWillUnmount(bodyNode);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

function show(body: string, ...plugins: PluginFactory[]) {
  engine = new PluginsEngine(
    plugins,
    () => {},
    () => {},
  );
  process(body);
}

function process(body: string) {
  const data = {
    messageData: { ...DEFAULT_MESSAGE_DATA, mid: "7", body },
    externals: DEFAULT_EXTERNALS,
    settings: {
      isIos: false,
      isTouch: true,
      isIntranet: false,
      locale: "en",
      showTranslateBar: false,
      showImapDeletedBar: false,
    },
    displayOptions: DEFAULT_DISPLAY_OPTIONS,
  };
  engine.processMessageBody(data, bodyNode, new WidgetsRoot({ pluginsEngine: engine }));
}

function listen<Name extends Parameters<typeof events.on>[0]>(name: Name) {
  const listener = vi.fn();
  events.on(name, listener);
  return listener;
}

const find = (selector: string) => {
  const element = bodyNode.querySelector<HTMLElement>(selector);
  if (!element) {
    throw new Error(`no ${selector}`);
  }
  return element;
};

test("a POST form is reported once with its address, whatever its fields are called", () => {
  const reported = listen("onPostFormSubmit");
  const form = `<form method="POST" action="/subscribe"><input name="action" value="x"><button></button></form>`;
  show(form, () => new Security({ onFormSubmit: reportPostForm }));
  process(form);
  find("button").click();
  expect(reported.mock.calls).toEqual([[`${location.origin}/subscribe`]]);
  expect(find("form").getAttribute("rel")).toBe("noopener noreferrer");
});

test("every embedded object stays below the page's layers", () => {
  show(
    `<object><param name="wmode" value="window"></object><object></object><embed>`,
    () => new Security(),
  );
  const modes = [...bodyNode.querySelectorAll("object")].map(({ lastElementChild }) =>
    lastElementChild?.getAttribute("value"),
  );
  expect(modes).toEqual(["opaque", "opaque"]);
  expect(find("embed").getAttribute("wmode")).toBe("opaque");
});

/** Cuts a quote out of the body and keeps its markup, as folded quotes do. */
class Folded implements ViewerPlugin {
  readonly name = "Folded";
  readonly contentType = ContentType.html;
  readonly Widget = () => null;
  content = "";
  getContent = () => this.content;
  setContent = (_id: string, content: string) => {
    this.content = content;
  };
  processBodyAsDOMTreeSync: NonNullable<ViewerPlugin["processBodyAsDOMTreeSync"]> = (
    tree,
    widgets,
  ) => {
    const quote = (tree as DocumentFragment).querySelector("blockquote") ?? undefined;
    this.content = quote?.outerHTML ?? "";
    quote?.replaceChildren();
    widgets.registerWidget(this, quote);
    return tree;
  };
}

test("inline pictures arrive in the body and in folded quotes", async () => {
  const asked = listen("processInlineAttachments");
  const folded = new Folded();
  show(
    `<inline-image width="20">a</inline-image><inline-image>b</inline-image>
     <blockquote><inline-image class="logo">a</inline-image><p><inline-image>c</inline-image></p></blockquote>`,
    () => new InlineAttachmentsProcessor(),
    () => folded,
  );
  expect(asked.mock.calls).toEqual([[{ mid: "7", content_ids: ["a", "b", "c"] }]]);

  events.emit("replaceInlineImage:7", { a: "data:,a", none: "data:,none" });
  await engine.runAsyncProcessor(() => {});
  expect(find("img").outerHTML).toBe(`<img src="data:,a" width="20">`);
  expect(bodyNode.querySelectorAll("inline-image")).toHaveLength(1);
  expect(folded.content).toContain(`<img src="data:,a" class="logo">`);
  expect(folded.content).toContain("<inline-image>c</inline-image>");
});

test("a link held still is reported; moving, a second finger or a quick repeat is not", () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "performance"] });
  const reported = listen("onLongTap");
  show(`<p>text</p><a href="https://example.com/"><b>link</b></a>`, () => new LongTapHandler());
  const touch = (name: string, ids = [1]) => {
    const target = find("b");
    const touches = ids.map((identifier) => new Touch({ identifier, target }));
    target.dispatchEvent(new TouchEvent(name, { touches, bubbles: true }));
  };

  touch("touchstart", [1, 2]);
  vi.advanceTimersByTime(100);
  touch("touchstart");
  touch("touchmove");
  vi.advanceTimersByTime(100);
  touch("touchstart");
  vi.advanceTimersByTime(900);
  expect(reported).not.toHaveBeenCalled();

  touch("touchstart");
  vi.advanceTimersByTime(1000);
  touch("touchend", []);
  expect(reported.mock.calls).toEqual([["https://example.com/"]]);
});
