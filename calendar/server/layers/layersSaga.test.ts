import { expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { makeLayer } from "../../../host/calendar/sample/layers.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { layersSaga } from "./layersSaga.ts";

async function open() {
  const opened = await openStore("/week", [layersSaga]);
  const { getState, getTypes, server } = opened;
  return {
    ...opened,
    own: server.calendar.layers.filter(({ isOwner, type }) => isOwner && type === "user"),
    getNotices: () => getState().notifications.map(({ message }) => message),
    until: (type: string) => vi.waitFor(() => expect(getTypes()).toContain(type)),
  };
}

it("shows the settings and the secret address of the layer that was opened last", async () => {
  const { dispatch, getState, own, server } = await open();
  const [first, second] = own;
  for (const layer of own) {
    layer.token = null;
  }
  server.disturb("get-layer", { wait: 60 });
  dispatch(layersActions.getLayer(String(first?.id)));
  dispatch(layersActions.getLayer(String(second?.id)));
  await vi.waitFor(() => expect(getState().layer.data?.token).toBeTruthy());
  await new Promise((resolve) => setTimeout(resolve, 80));
  expect(getState().layer.data).toMatchObject({ name: second?.name, token: second?.token });
  expect(getState().notifications).toEqual([]);

  // Back to the first one: its token comes when the panel shows the second again.
  server.disturb("do-obtain-layer-private-token", { wait: 60 });
  dispatch(layersActions.getLayer(String(first?.id)));
  await vi.waitFor(() => expect(getState().layer.data?.name).toBe(first?.name));
  dispatch(layersActions.getLayer(String(second?.id)));
  await vi.waitFor(() => expect(first?.token).toBeTruthy());
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(getState().layer.data?.token).toBe(second?.token);
});

it("adds a layer, says so, shows it in its list, and answers the form last", async () => {
  const { dispatch, getState, getNotices, actions, server } = await open();
  await new Promise<void>((resolveForm) =>
    dispatch(
      layersActions.createLayer({
        values: { name: "Choir", color: "#123", defaultEventsDurationMinutes: "30" },
        resolveForm,
      }),
    ),
  );
  const { id } = server.calendar.layers.find(({ name }) => name === "Choir") ?? {};
  expect(getState().layers.byId.get(String(id))).toMatchObject({
    name: "Choir",
    color: "#123",
    defaultEventsDurationMinutes: 30,
  });
  expect(getNotices()).toEqual(["Calendar created."]);
  expect(actions).toContainEqual(
    expect.objectContaining({ payload: { values: { isCalendarsListExpanded: true } } }),
  );
});

it("tells of a refusal once: the form hears no reason", async () => {
  const { dispatch, getState, getNotices, own, server } = await open();
  const [layer] = own;
  const id = Number(layer?.id);
  server.disturb("do-delete-layer", { error: { name: "event-modified" } });
  const deletion = new Promise<void>((resolveForm, rejectForm) =>
    dispatch(layersActions.deleteLayer({ id, resolveForm, rejectForm })),
  );
  await expect(deletion).rejects.toBe(undefined);
  expect(getNotices()).toEqual([expect.stringContaining("Another user has already changed")]);
  expect(getState().layer.deleting).toBe(false);
  expect(getState().layers.byId.has(String(id))).toBe(true);
});

it("asks for a layer's events when it is switched on, not when it is switched off", async () => {
  const { dispatch, getTypes, getNotices, own, until, getState, server } = await open();
  const id = Number(own[0]?.id);
  dispatch(layersActions.toggleLayer(id, false));
  await until("Layers/TOGGLE_LAYER_SUCCESS");
  expect(getTypes()).not.toContain("Events/GET_EVENTS_FOR_LAYER");
  dispatch(layersActions.toggleLayer(id, true));
  await until("Events/GET_EVENTS_FOR_LAYER");

  server.disturb("do-toggle-layer", { error: { name: "down" } });
  dispatch(layersActions.toggleLayer(id, false));
  await vi.waitFor(() => expect(getNotices()).toHaveLength(1));
  expect(getState().layers.byId.get(String(id))?.isToggledOn).toBe(true);
});

it("leaves the server with the last choice of a layer's switch, though the first comes late", async () => {
  const { dispatch, getTypes, own, server } = await open();
  const [layer] = own;
  server.disturb("do-toggle-layer", { wait: 20 });
  for (const isOn of [false, true]) {
    dispatch(layersActions.toggleLayer(Number(layer?.id), isOn));
  }
  await vi.waitFor(() =>
    expect(getTypes().filter((type) => type === "Layers/TOGGLE_LAYER_SUCCESS")).toHaveLength(2),
  );
  expect(layer?.isToggledOn).toBe(true);
});

it("counts a layer as deleted whose deletion was done, and only the answer lost", async () => {
  const { dispatch, getNotices, getState, own, server } = await open();
  const id = Number(own[1]?.id);
  server.disturb("do-delete-layer", { isCut: true });
  await new Promise<void>((resolveForm, rejectForm) =>
    dispatch(layersActions.deleteLayer({ id, resolveForm, rejectForm })),
  );
  expect(getState().layers.byId.has(String(id))).toBe(false);
  expect(getNotices()).toEqual(["Calendar deleted."]);
});

it("counts a new layer as made though the answer was lost", async () => {
  const { dispatch, getNotices, getState, getSent, server } = await open();
  const create = () =>
    new Promise<void>((resolveForm, rejectForm) =>
      dispatch(layersActions.createLayer({ values: { name: "Choir" }, resolveForm, rejectForm })),
    );
  server.disturb("do-create-layer", { isCut: true });
  await create();
  expect(getSent("do-create-layer")).toHaveLength(1);
  expect(getState().layers.byId.filter(({ name }) => name === "Choir").size).toBe(1);
  expect(getNotices()).toEqual(["Calendar created."]);

  server.disturb("do-create-layer", { error: { name: "down" } });
  await expect(create()).rejects.toBe(undefined);
});

it("reads a second file although the first one's answer was lost", async () => {
  const { dispatch, getSent, server } = await open();
  const read = (file: File) =>
    new Promise<void>((resolveForm, rejectForm) => {
      const values = { ics: [file], layer: { reference: "new" as const, name: "Choir" } };
      dispatch(layersActions.importLayer({ values, resolveForm, rejectForm }));
    });
  const ics = "BEGIN:VEVENT\nSUMMARY:Solo\nDTSTART:20260611T100000\nEND:VEVENT";
  server.disturb("do-import-ics", { isCut: true });
  for (const _ of ["by the search", "by the list"]) {
    server.disturb("get-user-layers", { error: { name: "down" } });
  }
  await expect(read(new File([ics], "spring.ics"))).rejects.toBe(undefined);
  await read(new File([ics], "autumn.ics"));
  expect(getSent("do-import-ics")).toHaveLength(2);

  // Nor does it wait for a first one that takes long.
  const release = server.hold("do-import-ics");
  const readSummer = () => read(new File([ics], "summer.ics", { lastModified: 1 }));
  const summers = [readSummer(), readSummer()];
  await read(new File([ics], "winter.ics"));
  release();
  await Promise.all(summers);
  expect(getSent("do-import-ics")).toHaveLength(4);

  // One that has failed takes no layer that another file has made since.
  const solstice = new File([ics], "solstice.ics");
  server.disturb("do-import-ics", { status: 500 });
  await expect(read(solstice)).rejects.toBe(undefined);
  await read(new File([ics], "equinox.ics"));
  await read(solstice);
  expect(getSent("do-import-ics")).toHaveLength(7);
});

it("shows a subscription that is refused because it is there already", async () => {
  const { dispatch, getState, getTypes, server } = await open();
  server.calendar.layers.push(makeLayer({ id: 300, name: "Choir" }));
  server.disturb("do-import-ics", { error: { name: "ics-feed-already-subscribed-url" } });
  const names = await new Promise((resolve) =>
    dispatch(
      layersActions.importLayer({
        values: { url: "https://choir.example/", layer: { reference: "feed", name: "Choir" } },
        rejectForm: () => resolve([...getState().layers.byId.values()].map(({ name }) => name)),
      }),
    ),
  );
  expect(names).toContain("Choir");
  expect(getTypes()).toContain("Events/GET_EVENTS_FOR_LAYER");
});

it.each([
  ["a file's events are there at once", "new", true],
  ["the server reads a feed by itself", "feed", false],
])("imports: %s", async (_, reference, hasEvents) => {
  const { dispatch, getTypes, getSent, getNotices } = await open();
  const ics =
    "BEGIN:VEVENT\r\nSUMMARY:Rehearsal\r\nDTSTART:20260612T180000\r\nDTEND:20260612T190000\r\nEND:VEVENT";
  const url = "https://choir.example/dates.ics";
  const files = hasEvents ? { ics: [new File([ics], "choir.ics")] } : {};
  await new Promise<void>((resolveForm, rejectForm) =>
    dispatch(
      layersActions.importLayer({
        values: { ...files, url, layer: { reference, name: "Choir" } },
        resolveForm,
        rejectForm,
      }),
    ),
  );
  const [form] = getSent("do-import-ics") as FormData[];
  expect([form?.has("ics"), form?.has("url")]).toEqual([hasEvents, !hasEvents]);
  expect(getTypes().includes("Events/GET_EVENTS_FOR_LAYER")).toBe(hasEvents);
  expect(getNotices()).toEqual(["Events will be loaded soon."]);
});

it("says once what became of an answer given in a mail, and expands the list", async () => {
  const { dispatch, getNotices, getTypes, until } = await open();
  const page = { cookie: `a=1; layer_invitation=${encodeURIComponent('{"decision":"yes"}')}` };
  vi.stubGlobal("document", page);
  dispatch(layersActions.handleLayerInvitation());
  await until("Settings/UPDATE_SETTINGS");
  expect(getNotices()).toEqual(["Invitation accepted."]);
  expect(page.cookie).toBe("layer_invitation=; path=/; max-age=0");
  dispatch(layersActions.handleLayerInvitation());
  expect(getTypes().filter((type) => type === "Notifications/SHOW")).toHaveLength(1);
});
