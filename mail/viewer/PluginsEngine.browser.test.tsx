/*
 * Runs the plugin engine without the viewer around it, against a real widgets root and a body
 * element in the page. The tests follow a body through the plugins, then change it through async
 * processors, overrides and widget state. Plugins and the host callback write to one log, which
 * shows the order of the steps. Plugins that throw are part of several tests, since a failure must
 * stay with the plugin or widget that caused it.
 */
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { afterEach, expect, test, vi } from "vitest";
import { DEFAULT_MESSAGE_DATA } from "./defaults.ts";
import { PluginsEngine } from "./PluginsEngine.ts";
import type { ViewerPlugin, WidgetProps } from "./plugin.ts";
import { toPluginData } from "./pluginData.fixture.ts";
import type { MessageData } from "./types.ts";
import { WidgetsRoot } from "./WidgetsRoot.tsx";

const log: string[] = [];
const logged = () => log.splice(0);
/**
 * Waits for a timer, by which time the promise callbacks already queued have run.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

/** An engine over a real widgets root and a body element in the page. */
function setUp(...plugins: ViewerPlugin[]) {
  const onOverride = vi.fn();
  const engine = new PluginsEngine(
    plugins.map((plugin) => () => plugin),
    onOverride,
    () => log.push("host"),
  );
  const bodyNode = document.body.appendChild(document.createElement("div"));
  const root = createRoot(document.createElement("div"));
  let widgetsRoot: WidgetsRoot | null = null;
  // React calls this with the mounted root, and with `null` when the root goes away.
  const hold = (mounted: WidgetsRoot | null) => {
    widgetsRoot = mounted;
  };
  flushSync(() => root.render(<WidgetsRoot ref={hold} pluginsEngine={engine} />));
  const getWidgetsRoot = (): WidgetsRoot => {
    if (!widgetsRoot) {
      throw new Error("not mounted");
    }
    return widgetsRoot;
  };
  const process = (body?: string) =>
    flushSync(() =>
      engine.processMessageBody(toPluginData({ mid: "1", body }), bodyNode, getWidgetsRoot()),
    );
  return { engine, bodyNode, getWidgetsRoot, process, onOverride };
}

afterEach(() => {
  document.body.textContent = "";
  log.length = 0;
});

test("a body passes through all storages, then all processors, then the hooks", () => {
  const plugin = (name: string): ViewerPlugin => ({
    name,
    storage: { init: ({ messageData }) => log.push(`init ${name} ${messageData.body}`) },
    processBodyAsString: (markup) => `${markup}<i>${name}</i>`,
    processBodyAsDOMTreeSync: (tree) => {
      // Logs whether the tree is in the page, to show that processors work on a detached one.
      log.push(`tree ${name} ${tree.textContent} ${tree.isConnected}`);
      return tree;
    },
    onMessageBodyProcessed: ({ bodyNode }) => log.push(`processed ${name} ${bodyNode?.innerHTML}`),
  });
  const { bodyNode, process } = setUp(plugin("a"), plugin("b"));
  // Must be gone afterwards: processing replaces the content and does not add to it.
  bodyNode.innerHTML = "what stood there";
  process("text");
  const drawn = "text<i>a</i><i>b</i>";
  // The storages get the raw "text". Both string processors have run before the first tree is
  // seen, as "textab" shows already in plugin a. The host is told before the plugins' own hooks
  // run.
  expect(logged()).toEqual([
    "init a text",
    "init b text",
    "tree a textab false",
    "tree b textab false",
    "host",
    `processed a ${drawn}`,
    `processed b ${drawn}`,
  ]);
});

test("without plugins the body is drawn as it is, an absent one as an empty one", () => {
  const { bodyNode, process } = setUp();
  process("<style>p { color: red }</style><p>text</p>");
  expect(bodyNode.innerHTML).toBe("<style>p { color: red }</style><p>text</p>");
  process(undefined);
  expect(bodyNode.innerHTML).toBe("");
  expect(logged()).toEqual(["host", "host"]);
});

test("a plugin that fails anywhere harms neither the body nor the other plugins", async () => {
  const write = vi.spyOn(console, "error").mockImplementation(() => {});
  // Used for every hook of the failing plugin, which is listed first, so the sound one has to run
  // after each failure.
  const fail = () => {
    throw new Error("odd mail");
  };
  const failing: ViewerPlugin = {
    name: "failing",
    storage: { init: fail },
    processBodyAsString: fail,
    processBodyAsDOMTreeSync: fail,
    onMessageBodyProcessed: fail,
    onMessageDataUpdated: fail,
    onMessageBodyUpdated: fail,
    onMessageBodyWillUnmount: fail,
  };
  const sound: ViewerPlugin = {
    name: "sound",
    processBodyAsString: (markup) => `${markup}!`,
    onMessageBodyProcessed: () => log.push("processed"),
    onMessageDataUpdated: () => log.push("data"),
    onMessageBodyUpdated: () => log.push("updated"),
    onMessageBodyWillUnmount: () => log.push("unmount"),
  };
  const { engine, bodyNode, process } = setUp(failing, sound);
  process("text");
  expect(bodyNode.textContent).toBe("text!");
  engine.handleMessageDataUpdate(DEFAULT_MESSAGE_DATA);
  await engine.runAsyncProcessor(() => {});
  engine.handleMessageBodyWillUnmount(bodyNode);
  // The first "host" belongs to the processed body, the second to the async processor, which has
  // nothing to do but still counts as an update.
  expect(logged()).toEqual(["host", "processed", "data", "host", "updated", "unmount"]);
  // One error for each of the seven functions of the failing plugin; none is reported twice or
  // lost.
  expect(write).toHaveBeenCalledTimes(7);
  write.mockRestore();
});

test("the body element wears what the storages ask for, and keeps what is not theirs", () => {
  const first = { init() {}, bodyClassName: "dark wide" };
  const second = { init() {}, bodyClassName: "wide" };
  const { engine, bodyNode, process } = setUp(
    { name: "first", storage: first },
    { name: "second", storage: second },
  );
  // Called before there is a body, which must do no harm.
  engine.resetBodyClassNames();
  bodyNode.className = "own";
  process("text");
  // "wide" is asked for by both storages but appears once, and "own" is left alone.
  expect(bodyNode.className).toBe("own dark wide");

  first.bodyClassName = "";
  // Takes the class off behind the engine's back. The reset has to put it back for the second
  // storage, and drop "dark", which nobody asks for now.
  bodyNode.classList.remove("wide");
  engine.resetBodyClassNames();
  expect(bodyNode.className).toBe("own wide");
});

test("changes of a drawn body run one after the other", async () => {
  const { engine, process } = setUp({
    name: "plugin",
    onMessageBodyUpdated: () => log.push("updated"),
  });
  process("text");
  logged();
  // Replaced as soon as the first processor runs. That happens within the call itself, as the log
  // below shows before anything is awaited.
  let finish = () => {};
  const first = engine
    .runAsyncProcessor(() => {
      log.push("first");
      return new Promise<void>((resolve) => {
        finish = resolve;
      });
    })
    .then(() => log.push("first done"));
  const second = engine.runAsyncProcessor(() => log.push("second"));
  expect(logged()).toEqual(["first"]);
  await settle();
  // Still empty after a timer: the second processor waits for as long as the first has not
  // finished.
  expect(logged()).toEqual([]);
  finish();
  await Promise.all([first, second]);
  // The second processor starts once the first has settled, even before the host hears of the
  // first. Each change then brings its own "host" and "updated", and the promise of the first
  // resolves after its pair.
  expect(logged()).toEqual(["second", "host", "updated", "first done", "host", "updated"]);
});

test("a change that fails completes quietly and lets the next one run", async () => {
  const write = vi.spyOn(console, "error").mockImplementation(() => {});
  const { engine, process } = setUp();
  process("text");
  logged();
  const failing = engine.runAsyncProcessor(() => Promise.reject(new Error("no")));
  const next = engine.runAsyncProcessor(() => log.push("next"));
  // Would throw if the failing change rejected, so this also checks that its promise resolves.
  await Promise.all([failing, next]);
  // A single "host", for the change that worked; the failed one is not told as an update.
  expect(logged()).toEqual(["next", "host"]);
  write.mockRestore();
});

test("a new body drops the changes that belong to the old one", async () => {
  const { engine, process } = setUp();
  // With no body to work on, the processor is not run, yet the promise resolves.
  await engine.runAsyncProcessor(() => log.push("before there is a body"));
  process("old");
  let finish = () => {};
  const abandoned = engine.runAsyncProcessor(
    () =>
      new Promise<void>((resolve) => {
        finish = resolve;
      }),
  );
  const waiting = engine.runAsyncProcessor(() => log.push("never"));
  process("new");
  // Both promises resolve although the first processor has not finished and the second never
  // starts; callers are not left waiting for a body that is gone.
  await Promise.all([abandoned, waiting]);
  // These two come from the two calls of `process`; the dropped changes add none.
  expect(logged()).toEqual(["host", "host"]);

  const fresh = engine.runAsyncProcessor(() => settle().then(() => log.push("fresh")));
  // The old processor ends while the new one is still waiting for its timer. Its late end must not
  // be told to the host, so one "host" follows.
  finish();
  await fresh;
  expect(logged()).toEqual(["fresh", "host"]);
});

test("an override stays until its field is given as absent", () => {
  const { engine, onOverride } = setUp();
  const given: Partial<MessageData>[] = [];
  // Copies what it gets at the time of the call. The engine passes one object and changes it, so
  // the recorded calls alone would show the final state twice.
  onOverride.mockImplementation((overrides) => given.push({ ...overrides }));
  engine.overrideMessageData({ subject: "Translated", lang: "en" });
  // `undefined` removes the field from the overrides, whereas `null` is a value of its own and is
  // kept.
  engine.overrideMessageData({ subject: undefined, labels: null });
  expect(given).toEqual([
    { subject: "Translated", lang: "en" },
    { lang: "en", labels: null },
  ]);
  expect(onOverride.mock.calls[0]?.[0]).toBe(onOverride.mock.calls[1]?.[0]);
});

/** Makes a widget of every `b`; what stood in it stays. */
function widgetPlugin(Widget: (props: WidgetProps) => string): ViewerPlugin {
  const plugin: ViewerPlugin = {
    name: "widgets",
    Widget,
    processBodyAsDOMTreeSync: (tree, widgetsEngine) => {
      if (tree instanceof DocumentFragment) {
        for (const node of tree.querySelectorAll("b")) {
          // Registers `plugin` itself, which is why the object is named before it is returned.
          widgetsEngine.registerWidget(plugin, node);
        }
      }
      return tree;
    },
  };
  return plugin;
}

test("widgets are drawn into their nodes, and one that fails leaves the others", () => {
  const write = vi.spyOn(console, "error").mockImplementation(() => {});
  const { bodyNode, engine, process } = setUp(
    widgetPlugin(({ node }) => {
      // Decides by the text already in the node, so one of two widgets of the same plugin fails.
      if (node.textContent === "odd") {
        throw new Error("odd quote");
      }
      return " drawn";
    }),
  );
  // The widgets engine comes into being with the first processed body.
  expect(engine.widgetsEngine).toBeUndefined();
  process("<b>odd</b>, <b>fine</b>");
  // What a widget returns is added after the node's own text; the failed one leaves "odd" as it
  // was.
  expect(bodyNode.textContent).toBe("odd, fine drawn");
  const ids = [...(engine.widgetsEngine?.widgetsMap.keys() ?? [])];
  process("<b>other</b>");
  expect(bodyNode.textContent).toBe("other drawn");
  // Ids are not used again for the next body, so state held under an old id cannot reach a new
  // widget.
  expect(ids).not.toContain([...(engine.widgetsEngine?.widgetsMap.keys() ?? [])][0]);
  write.mockRestore();
});

test("a widget follows its node into rewritten markup with its state, or is forgotten", async () => {
  const { bodyNode, engine, getWidgetsRoot, process } = setUp(
    widgetPlugin(({ widgetState }) => ` ${widgetState?.text}`),
  );
  process("<b>one</b><b>two</b>");
  const widgetsEngine = engine.widgetsEngine;
  const [one = "", two = ""] = widgetsEngine?.widgetsMap.keys() ?? [];
  flushSync(() => {
    getWidgetsRoot().setWidgetsState([
      { widgetId: one, state: { text: "first", kept: true } },
      { widgetId: two, state: { text: "second" } },
    ]);
    // Merged into the state set just before: `text` changes from "first" to "changed", and `kept`
    // remains.
    getWidgetsRoot().setWidgetState(one, { text: "changed" });
  });
  expect(bodyNode.textContent).toBe("one changedtwo second");
  expect(getWidgetsRoot().state[one]).toEqual({ text: "changed", kept: true });

  await engine.runAsyncProcessor((body) => {
    // The attribute ties new markup to a known widget. The id of `one` stands here twice and that
    // of `two` not at all.
    body.innerHTML = `<p><b data-widget-id="${one}">eins</b></p><b data-widget-id="${one}">zwei</b>`;
  });
  await settle();
  // The first node with the id gets the widget, together with its state; the second stays plain
  // text.
  expect(bodyNode.textContent).toBe("eins changedzwei");
  expect([...(widgetsEngine?.widgetsMap.keys() ?? [])]).toEqual([one]);

  getWidgetsRoot().clearWidgetState(one);
  // Clearing the state does not redraw by itself, so the old text stands until the forced update
  // below.
  expect(bodyNode.textContent).toBe("eins changedzwei");
  flushSync(() => getWidgetsRoot().forceUpdate());
  expect(bodyNode.textContent).toBe("eins undefinedzwei");
});
