/*
 * Draws whole messages in a real browser page and checks how bars, body, widgets and contexts work
 * together. Test plugins write their calls to a shared log, and a reader component collects the
 * context values it sees, so the tests can compare order and number of calls as well as the text
 * on the page. Drawing goes through `flushSync`, which lets a test look at the result in the next
 * line. Both records are emptied after each test.
 */
import { type ComponentProps, useContext, useLayoutEffect } from "react";
import { flushSync } from "react-dom";
import { createRoot, type Root } from "react-dom/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { BarsRoot } from "./BarsRoot.tsx";
import {
  ClicksContext,
  ExternalsContext,
  MessageActionsContext,
  MessageDataContext,
  PluginsContext,
} from "./contexts.tsx";
import { DEFAULT_EXTERNALS, DEFAULT_MESSAGE_DATA, DEFAULT_SETTINGS } from "./defaults.ts";
import { MessageBody } from "./MessageBody.tsx";
import { MessageViewerContextProvider } from "./MessageViewerContextProvider.tsx";
import { fakeModels } from "./models/fakeServer.fixture.ts";
import type { PluginData, ViewerPlugin } from "./plugin.ts";
import { ReactiveStorage, withReactiveStoragePlugin } from "./ReactiveStorage.tsx";
import type { DisplayOptions, Externals, MessageData, ViewerSettings } from "./types.ts";

const log: string[] = [];
/**
 * Reading empties the log, so each expectation covers just the calls since the last one.
 */
const logged = () => log.splice(0);
let root: Root;
let box: HTMLElement;

const settings: ViewerSettings = DEFAULT_SETTINGS;

beforeEach(() => {
  box = document.body.appendChild(document.createElement("div"));
  root = createRoot(box);
});
afterEach(() => {
  // Unmounting comes before the log is cleared, because the plugins' unmount hook still writes to
  // it.
  flushSync(() => root.unmount());
  box.remove();
  log.length = 0;
  seen.length = 0;
});

/** Shows a bar for a deleted message, as the bar plugins do. */
class BarPlugin implements ViewerPlugin {
  readonly storage = new (class extends ReactiveStorage<{ isShown: boolean }> {
    init({ messageData }: PluginData) {
      // Changes the state during processing, after the bars were first drawn with `isShown:
      // false`; this is what causes their second draw.
      this.setState({ isShown: messageData.isDeleted });
    }
  })({ isShown: false });
  readonly BarComponent = withReactiveStoragePlugin<{ isShown: boolean }, BarPlugin>(
    this,
    ({ data }) => {
      // Logged even when nothing is shown, so needless draws are noticed too.
      log.push(`${this.name} draws`);
      return data.isShown ? <p>{this.name}</p> : null;
    },
  );

  constructor(readonly name: string) {}
}

/** Follows every call and makes a widget of each `b`. */
class WatchingPlugin implements ViewerPlugin {
  readonly name = "watching";
  readonly storage = { init: () => log.push("init") };
  /**
   * Reads the subject from the context, so a changed subject reaches the widget without the body
   * being processed again.
   */
  Widget = () => {
    log.push("widget draws");
    return <i>{useContext(MessageDataContext).subject}</i>;
  };
  processBodyAsDOMTreeSync: ViewerPlugin["processBodyAsDOMTreeSync"] = (tree, widgetsEngine) => {
    // Just a fragment is searched; for another kind of tree `place` is false and no widget is
    // registered.
    const place = tree instanceof DocumentFragment && tree.querySelector("b");
    if (place) {
      widgetsEngine.registerWidget(this, place);
    }
    return tree;
  };
  onMessageBodyProcessed: ViewerPlugin["onMessageBodyProcessed"] = ({ bodyNode }) =>
    log.push(`processed ${bodyNode?.textContent}`);
  onMessageDataUpdated: ViewerPlugin["onMessageDataUpdated"] = ({ bodyNode }, { isNew }) =>
    log.push(`data ${isNew} over ${bodyNode?.textContent}`);
  onSettingsUpdated = () => log.push("settings");
  onDisplayOptionsUpdated = () => log.push("options");
  onMessageBodyWillUnmount: ViewerPlugin["onMessageBodyWillUnmount"] = (_, bodyNode) =>
    log.push(`unmount ${bodyNode.isConnected}`);
}

type Props = ComponentProps<typeof MessageViewerContextProvider>;

const message = (data?: Partial<MessageData>): MessageData => ({
  ...DEFAULT_MESSAGE_DATA,
  mid: "7",
  body: "text <b></b>",
  subject: "Hello",
  ...data,
});

const hostProps = (props?: Partial<Props>): Props => ({
  emitEvent: () => {},
  plugins: [],
  settings,
  externals: { ...DEFAULT_EXTERNALS },
  jsI18n: DEFAULT_EXTERNALS.jsI18n,
  messageData: message(),
  displayOptions: {},
  avatars: {},
  ...props,
});

const draw = (props: Props) =>
  flushSync(() =>
    root.render(
      <MessageViewerContextProvider {...props}>
        <BarsRoot className="bars" />
        {props.children ?? <MessageBody className="body" />}
      </MessageViewerContextProvider>,
    ),
  );

test("bars, body and widgets stand when the command returns, drawn no more than needed", () => {
  const plugins = [
    () => new BarPlugin("first"),
    () => new WatchingPlugin(),
    () => new BarPlugin("second"),
  ];
  draw(hostProps({ plugins, messageData: message({ isDeleted: true }) }));
  expect(box.textContent).toBe("firstsecondtext Hello");
  // Both bars draw empty first, then the body is processed while its `b` has no content, hence
  // "text " without a subject. The widget follows, and the bars draw once more because `init`
  // switched them on: two draws for each bar, not three.
  expect(logged()).toEqual([
    "first draws",
    "second draws",
    "init",
    "processed text ",
    "widget draws",
    "first draws",
    "second draws",
  ]);
});

test("the plugins hear of every change; only a new id or text is processed again", () => {
  const props = hostProps({ plugins: [() => new WatchingPlugin()] });
  draw(props);
  // Kept to compare by identity later: processing again would put a new `b` in its place.
  const body = box.querySelector("b");
  logged();

  // Pairs of a change and the calls it should cause. New externals alone reach no plugin hook, and
  // a new `isNew` redraws the widget through the context but does not run `init`.
  const changes: [Partial<Props>, string[]][] = [
    [{ externals: { ...props.externals } }, []],
    [{ settings: { ...settings }, displayOptions: {} }, ["settings", "options"]],
    [{ messageData: message({ isNew: true }) }, ["data true over text Hello", "widget draws"]],
  ];
  for (const [change, calls] of changes) {
    // `Object.assign` writes into `props`, so the changes add up and each step differs from the
    // last one just by its own change.
    draw(Object.assign(props, change));
    expect(logged()).toEqual(calls);
    expect(box.querySelector("b")).toBe(body);
  }

  draw({ ...props, messageData: message({ body: "new" }) });
  // The data hook still sees the old text, then the new body is processed. It has no `b`, so no
  // widget draws.
  expect(logged()).toEqual(["data false over text Hello", "init", "processed new"]);
  flushSync(() => root.unmount());
  expect(logged()).toEqual(["unmount true"]);
});

function FailingBar(): never {
  throw new Error("odd mail");
}

/**
 * Fails later than `FailingBar`: its paragraph has already been rendered when the layout effect
 * throws, and the boundary has to take it away again.
 */
function BarFailingOnMount() {
  useLayoutEffect(() => {
    throw new Error("odd mail");
  });
  return <p>gone</p>;
}

test("a bar that fails leaves its neighbours and the body", () => {
  // Keeps the expected errors out of the test output.
  const write = vi.spyOn(console, "error").mockImplementation(() => {});
  const plugins = [
    () => ({ name: "first", BarComponent: FailingBar }),
    () => ({ name: "second", BarComponent: BarFailingOnMount }),
    () => new BarPlugin("bar"),
  ];
  draw(hostProps({ plugins, messageData: message({ isDeleted: true }) }));
  // "bar" comes from the bar that works, "text " from the body. The `b` stays empty, as no plugin
  // here makes a widget of it.
  expect(box.textContent).toBe("bartext ");
  write.mockRestore();
});

test("bars stand in one container, also when there are none", () => {
  draw(hostProps());
  // An empty array of bars is still truthy, so the container is drawn. Were it missing, this would
  // be `undefined` and not an empty string.
  expect(box.querySelector(".bars")?.innerHTML).toBe("");
});

/** What the components of a message read; the last card wins. */
function useContexts() {
  return {
    clicks: useContext(ClicksContext),
    actions: useContext(MessageActionsContext),
    externals: useContext(ExternalsContext),
    engine: useContext(PluginsContext),
  };
}
const seen: ReturnType<typeof useContexts>[] = [];
function Reader() {
  // Adds one entry per render: the first entry shows the first draw and the last one the current
  // state.
  seen.push(useContexts());
  return null;
}

test("an override lies over the message data until it is taken back", () => {
  const children = [<MessageBody key="body" className="body" />, <Reader key="reader" />];
  draw(hostProps({ plugins: [() => new WatchingPlugin()], children }));
  const engine = seen[0]?.engine;
  flushSync(() => engine?.overrideMessageData({ subject: "Hallo" }));
  expect(box.textContent).toBe("text Hallo");
  // An absent value removes the override, and the host's "Hello" shows again.
  flushSync(() => engine?.overrideMessageData({ subject: undefined }));
  expect(box.textContent).toBe("text Hello");
  // The subject is neither id nor text, so both overrides leave the body as it was first
  // processed.
  expect(logged().filter((call) => call === "init")).toHaveLength(1);
});

test("every event carries the id of its message, though cards share the host's externals", () => {
  const emitEvent = vi.fn();
  const externals = { ...DEFAULT_EXTERNALS };
  const card = (mid: string) => (
    <MessageViewerContextProvider
      {...hostProps({ emitEvent, externals, messageData: message({ mid }) })}
    >
      <Reader />
    </MessageViewerContextProvider>
  );
  // Card 2 draws last and puts its own log on the shared record. Card 1 still reports its own id
  // because its context holds a copy taken before that.
  flushSync(() => root.render([card("1"), card("2")]));
  seen[1]?.externals.log();
  // The id in this payload must lose against the card's own, "1".
  seen[0]?.externals.log({ event: ["Quotes"], mid: "another" });
  seen[0]?.clicks.openCompose({ to: "ann@example.com" });
  seen[0]?.actions.onMarkNewClick({ isNew: true });
  seen[0]?.actions.onMarkNewClick({ isNew: false });
  seen[0]?.actions.onMarkImportantClick({ isImportant: true });
  seen[0]?.actions.onMarkPriorityClick({ isPriority: true });
  seen[0]?.actions.onMessageActionClick({ id: "msgAction-delete", node: null });
  // The first item of each call is the event type. Marking as new or not new gives two types, 0
  // and 1, and the flag itself is not passed on.
  expect(emitEvent.mock.calls).toEqual([
    [21, { mid: "2" }],
    [21, { event: ["Quotes"], mid: "1" }],
    [20, { to: "ann@example.com", mid: "1" }],
    [0, { mid: "1" }],
    [1, { mid: "1" }],
    [3, { mid: "1" }],
    [25, { mid: "1" }],
    [9, { id: "msgAction-delete", node: null, mid: "1" }],
  ]);
});

test("the provider completes the host's display options and externals", () => {
  const externals: Externals = { ...DEFAULT_EXTERNALS, avatarKeyGetter: undefined };
  const displayOptions: DisplayOptions = { showQuickHeaderActions: false };
  draw(hostProps({ externals, displayOptions, children: <Reader /> }));
  // Looks at the host's own object, since the options are completed in place. The given `false`
  // survives because its key is present.
  expect(displayOptions).toEqual({
    showQuickHeaderActions: false,
    showPrintInTitle: false,
    theme: { color: "zelmar-default", root: "default" },
  });
  expect(seen[0]?.externals.getAvatar).toBeUndefined();
  const contacts = [{ name: "Ann", email: "a@example.com" }, { email: "a@example.com" }, {}];
  // The getter was filled in on the host's record as well. A name is put in quotes before the
  // address in angle brackets; without a name the address stands alone.
  expect(contacts.map((contact) => externals.avatarKeyGetter?.(contact))).toEqual([
    '"Ann" <a@example.com>',
    "<a@example.com>",
    "",
  ]);
});

test("an avatar that the viewer finds itself lies over the host's of the same key", async () => {
  const key = "<ann@example.com>";
  const found = { color: "#f00", monogram: "A", url: "" };
  fakeModels(() => ({ data: { [key]: { color: "#f00", mono: "A", url: "" } } }));
  const transportConfig = {
    serverUri: "/models",
    modelsApiConfig: { modelsQueryParameter: "_m" },
    authConfig: {},
  };
  const other = { monogram: "B" };
  const avatars = { [key]: { monogram: "old" }, other };
  const externals: Externals = { ...DEFAULT_EXTERNALS, transportConfig };
  draw(hostProps({ externals, avatars, children: <Reader /> }));
  // The provider subscribes in an effect, and an avatar told before that would not reach its
  // state, so a frame is left for it.
  await new Promise(requestAnimationFrame);
  await seen[0]?.externals.getAvatar?.({ email: "ann@example.com" });
  // Polls, as the redraw after the answer is not forced by `flushSync`. The found avatar replaces
  // "old", while `other` has no rival and stays.
  await vi.waitFor(() => expect(seen.at(-1)?.externals.avatars).toEqual({ [key]: found, other }));
  // New avatars redraw the message but must not build a second engine, which would start the
  // plugins anew.
  expect(new Set(seen.map(({ engine }) => engine)).size).toBe(1);
  vi.unstubAllGlobals();
});
