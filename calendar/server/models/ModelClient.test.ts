import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { ModelClient } from "./ModelClient.ts";

interface Sent {
  name: string;
  key: string | null;
  token: string | null;
  body: unknown;
}

type Answer = (sent: Sent) => Response | Promise<Response>;

let sent: Sent[];
let answer: Answer;

const reply = (model: object) =>
  Response.json({ models: [model], reqid: "r1", timestamp: 1, version: "1" });

const key = "x-zelmar-nira-ckey";

beforeEach(() => {
  sent = [];
  vi.stubGlobal("fetch", async (address: string, init: RequestInit) => {
    const request = {
      name: new URL(address, "http://calendar.test").searchParams.get("_models") ?? "",
      key: new Headers(init.headers).get(key),
      token: new Headers(init.headers).get("authorization"),
      body: JSON.parse(String(init.body)),
    };
    sent.push(request);
    return answer(request);
  });
});
afterEach(() => vi.unstubAllGlobals());

const namesOfSent = () => sent.map(({ name }) => name);

it("renews a stale key once for all calls, a late one too, and repeats each", async () => {
  let open = (_: Response) => {};
  const late = new Promise<Response>((resolve) => {
    open = resolve;
  });
  answer = ({ name, key }) => {
    if (name === "ckey") {
      return reply({ data: { ckey: "new" } });
    }
    if (key === "new") {
      return reply({ data: { name } });
    }
    return name === "get-offices" ? late : reply({ error: "ckey" });
  };
  const client = new ModelClient();
  const calls = [
    client.ask("get-user-status"),
    client.ask("get-status"),
    client.ask("get-offices", { includeOthers: false }),
  ];
  await Promise.all(calls.slice(0, 2));
  open(reply({ error: "ckey" }));

  expect(await Promise.all(calls)).toEqual([
    { name: "get-user-status" },
    { name: "get-status" },
    { name: "get-offices" },
  ]);
  expect(namesOfSent().filter((name) => name === "ckey")).toHaveLength(1);
  expect(sent).toHaveLength(7);
});

it("gives up a call whose new key is refused as well, and renews again for the next", async () => {
  answer = ({ name }) => reply(name === "ckey" ? { data: { ckey: "k" } } : { error: "ckey" });
  const client = new ModelClient();
  await expect(client.ask("get-status")).rejects.toEqual({ reqid: "r1" });
  expect(namesOfSent()).toEqual(["get-status", "ckey", "get-status"]);
});

it("rejects with the server's error and the request's id", async () => {
  answer = () => reply({ error: { name: "event-modified", code: "CALENDAR_ERROR" } });
  await expect(new ModelClient().ask("get-status")).rejects.toEqual({
    name: "event-modified",
    code: "CALENDAR_ERROR",
    reqid: "r1",
  });
});

it("tries three times, but never makes an event twice", async () => {
  answer = () => new Response("", { status: 502, statusText: "Bad Gateway" });
  const client = new ModelClient();
  await expect(client.ask("get-status")).rejects.toThrow("Bad Gateway");
  expect(sent).toHaveLength(3);
  await expect(client.ask("create-event", { start: "", end: "" })).rejects.toThrow("Bad Gateway");
  expect(sent).toHaveLength(4);
});

it("asks once for equal parameters, also while the answer is on its way, and forgets a failure", async () => {
  answer = () => reply({ error: { name: "busy" } });
  const client = new ModelClient();
  const ask = () => client.ask("get-locations", { part: "Ber" }, { cache: true });
  await expect(ask()).rejects.toMatchObject({ name: "busy" });
  answer = () => reply({ data: [] });
  const [one, other] = await Promise.all([ask(), ask()]);
  expect(one).toBe(other);
  expect(await ask()).toBe(one);
  expect(sent).toHaveLength(2);
});

async function openInApp() {
  vi.resetModules();
  const { toHost } = await import("../../../host/calendar/playedPage.ts");
  Object.assign(window.Nira?.environment ?? {}, { isStaticPage: true, isMobileApp: true });
  answer = ({ token, name }) =>
    reply(token === "OAuth new" ? { data: name } : { error: { code: "AUTH_NO_AUTH" } });
  const { BridgeManager } = await import("../../core/bridge/BridgeManager.ts");
  const { ModelClient: Client } = await import("./ModelClient.ts");
  return {
    client: new Client(),
    updateToken: BridgeManager.updateToken,
    getTold: () => toHost.map(([event]) => event),
  };
}

it("repeats each call once with the host's new token", async () => {
  const { client, updateToken, getTold } = await openInApp();
  const calls = [client.ask("get-status"), client.ask("get-user-status"), client.ask("ckey")];
  await vi.waitFor(() => expect(getTold()).toHaveLength(3));
  updateToken("new");
  expect(await Promise.all(calls)).toEqual(["get-status", "get-user-status", "ckey"]);
  expect(sent).toHaveLength(6);

  const refused = client.ask("get-status");
  answer = () => reply({ error: { code: "AUTH_NO_AUTH" } });
  await vi.waitFor(() => expect(getTold()).toHaveLength(4));
  updateToken("worse");
  await expect(refused).rejects.toMatchObject({ code: "AUTH_NO_AUTH" });
  expect(getTold()[4]).toBe("fatalError");
});

it("doesn't wait for ever for a host that is silent", async () => {
  const { client, getTold } = await openInApp();
  vi.useFakeTimers();
  const refused = expect(client.ask("get-status")).rejects.toThrow("no new token");
  await vi.advanceTimersByTimeAsync(30_000);
  await refused;
  expect(getTold()).toEqual(["updateToken"]);
  vi.useRealTimers();
});
