/*
 * Mounts the sidebar with the memories widget alone and without its data, so that the widget has
 * to ask for them. The tests watch when onLoad comes and which headings are drawn by then, first
 * with a faked server behind the real client, then with a client that doesn't answer.
 */
import type { ComponentProps } from "react";
import { afterEach, expect, test, vi } from "vitest";
import { mount } from "../../mail/kit/mount.ts";
import { fakeModels } from "../../mail/viewer/models/fakeServer.fixture.ts";
import { getServiceLinks } from "../getServiceLinks.ts";
import { createMobileApiClient, type MobileApiClient } from "./createMobileApiClient.ts";
import { createSidebarContent } from "./createSidebarContent.tsx";
import { getI18n } from "./getI18n.ts";
import { WidgetNames, Widgets } from "./Widgets.tsx";

type Props = ComponentProps<ReturnType<typeof createSidebarContent>>;

function show(api: MobileApiClient, onLoad: Props["onLoad"]) {
  const SidebarContent = createSidebarContent(api, "7", getI18n, "");
  const { container } = mount(
    <SidebarContent
      canExpand={false}
      links={getServiceLinks("")}
      widgets={[Widgets[WidgetNames.Memories]({ expanded: true }, {})]}
      sendMetric={() => {}}
      onLoad={onLoad}
    />,
  );
  // Reads the headings anew at each call, so it can be used before and after a change.
  return () => Array.from(container.getElementsByTagName("h2"), ({ textContent }) => textContent);
}

const PICTURE = "data:image/gif;base64,R0lGODlhAQABAAAAACw=";

afterEach(() => void vi.unstubAllGlobals());

test.each([
  ["has some", { data: { title: "Last May", pictures: [PICTURE] } }, ["Last May"]],
  ["has none", { data: { empty: true } }, []],
  ["fails", { error: "busy" }, ["Memories"]],
])(
  "memories come from a server that %s, before the panel counts as loaded",
  async (_, answer, titles) => {
    const requests = fakeModels(() => answer);
    const api = createMobileApiClient("/models", "7", "secret");
    const seen: (string | null)[][] = [];
    // getTitles is already assigned when this runs, since loading ends in a promise and never
    // within the mounting itself.
    const getTitles = show(api, () => seen.push(getTitles()));
    await expect.poll(() => seen).toEqual([titles]);
    // The uid appears twice: the client adds it to the body, and the model's own parameters carry
    // it too.
    expect(requests).toMatchObject([
      {
        url: "/models?_models=get-memories",
        headers: { authorization: "OAuth secret" },
        body: { uid: "7", models: [{ name: "get-memories", params: { uid: "7" } }] },
      },
    ]);
  },
);

test("a silent server holds up the panel only for a while; its late answer changes nothing", async () => {
  let answer = (_: unknown) => {};
  const onLoad = vi.fn();
  const load = () =>
    new Promise<unknown>((resolve) => {
      // Keeps the resolver outside, so that the test chooses when the answer comes.
      answer = resolve;
    });
  const getTitles = show({ load }, onLoad);
  await expect.poll(() => onLoad.mock.calls, { timeout: 5000 }).toHaveLength(1);
  answer({ title: "Late", pictures: [PICTURE] });
  // Leaves time for a wrong redrawing to show before the headings are compared.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(getTitles()).toEqual(["Memories"]);
});
