import { afterEach, expect, test, vi } from "vitest";
import { mount } from "../../mail/kit/mount.ts";
import { fakeModels } from "../../mail/viewer/models/fakeServer.ts";
import { getServiceLinks } from "../getServiceLinks.ts";
import { createMobileApiClient } from "./createMobileApiClient.ts";
import { createSidebarContent } from "./createSidebarContent.tsx";
import { getI18n } from "./getI18n.ts";
import { WidgetNames, Widgets } from "./Widgets.tsx";

const PICTURE = "data:image/gif;base64,R0lGODlhAQABAAAAACw=";

afterEach(() => void vi.unstubAllGlobals());

test.each([
  ["has some", { data: { title: "Last May", pictures: [PICTURE] } }, ["Last May"]],
  ["has none", { data: { empty: true } }, []],
  ["fails", { error: "busy" }, []],
])(
  "memories come from a server that %s, before the panel counts as loaded",
  async (_, answer, titles) => {
    const requests = fakeModels(() => answer);
    const api = createMobileApiClient("/models", "7", "secret");
    const SidebarContent = createSidebarContent(api, "7", getI18n, "");
    const seen: (string | null)[][] = [];
    const { container } = mount(
      <SidebarContent
        canExpand={false}
        links={getServiceLinks("")}
        widgets={[Widgets[WidgetNames.Memories]({ expanded: true }, {})]}
        sendMetric={() => {}}
        onLoad={() => {
          const headings = container.getElementsByTagName("h2");
          seen.push(Array.from(headings, ({ textContent }) => textContent));
        }}
      />,
    );
    await expect.poll(() => seen).toEqual([titles]);
    expect(requests).toMatchObject([
      {
        url: "/models?_models=get-memories",
        headers: { authorization: "OAuth secret" },
        body: { uid: "7", models: [{ name: "get-memories", params: { uid: "7" } }] },
      },
    ]);
  },
);
