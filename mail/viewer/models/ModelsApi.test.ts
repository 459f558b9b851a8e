/*
 * Runs `ModelsApi` on a real `Api` over a faked server and checks what travels, what comes back
 * and what the interceptor sees. Each `makeClient` call starts with an empty cache, so a test
 * about caching has to keep one client for all its requests.
 */
import { afterEach, expect, test, vi } from "vitest";
import { Api } from "./Api.ts";
import { fakeModels, fakeServer } from "./fakeServer.fixture.ts";
import { ModelsApi, type ResponseInterceptor } from "./ModelsApi.ts";

const makeClient = (response?: ResponseInterceptor) =>
  new ModelsApi(new Api("/models"), { modelsQueryParameter: "_m" }, response && { response });

const a = (n: number) => ({ name: "a", params: { n } });

afterEach(() => void vi.unstubAllGlobals());

test("equal models travel once; results come in the order of the request", async () => {
  // `b` has no params, so its `data` is `undefined` and JSON drops it; that is why its result is
  // an empty record.
  const requests = fakeModels(({ params }) => ({ data: params?.n }));
  const results = await makeClient().request([a(2), { name: "b" }, a(1), a(2)]);
  expect(requests.map(({ url, body }) => [url, body])).toEqual([
    ["/models?_m=a,b,a", { models: [a(2), { name: "b" }, a(1)] }],
  ]);
  expect(results).toEqual([{ data: 2 }, {}, { data: 1 }, { data: 2 }]);
  // With nothing to ask, the client returns before it reaches the server, and the count stays at
  // 1.
  expect(await makeClient().request([])).toEqual([]);
  expect(requests).toHaveLength(1);
});

test("the cache answers what had data, whatever the order of its params", async () => {
  const requests = fakeModels(({ name, params }) =>
    name === "broken" ? { error: "no" } : { data: params },
  );
  const interceptor = vi.fn<ResponseInterceptor>(async (models) => models);
  const client = makeClient(interceptor);
  const options = { cache: true };
  const first = { name: "a", params: { x: 1, y: [2] } };
  await client.request([first, { name: "broken" }], options);
  const same = { name: "a", params: { y: [2], x: 1 } };
  // An answer from the cache is rebuilt from the name and the data, so it carries a `name` that
  // the server's record lacked.
  expect(await client.request([same], options)).toEqual([{ name: "a", data: first.params }]);
  // A request answered wholly from the cache skips the interceptor as well as the server.
  expect([requests.length, interceptor.mock.calls.length]).toEqual([1, 1]);

  // Only the models that the cache lacks are sent; `broken` is among them again because an error
  // is not stored.
  expect(await client.request([a(1), same, { name: "broken" }], options)).toEqual([
    { data: { n: 1 } },
    { name: "a", data: first.params },
    { error: "no" },
  ]);
  expect(requests[1]?.body).toEqual({ models: [a(1), { name: "broken" }] });
  // Without the `cache` option the stored entry is ignored and a third request goes out.
  await client.request([same]);
  expect(requests).toHaveLength(3);
});

test("the interceptor sees the whole request and decides on the results", async () => {
  // One record for two models: results are matched by position, so the second model gets
  // `undefined`.
  fakeServer(() => Response.json({ models: [{ data: 1 }], timestamp: 5 }));
  const interceptor = vi.fn<ResponseInterceptor>(async (models) =>
    models.map(({ params }) => ({ params, result: { data: "changed" } })),
  );
  const client = makeClient(interceptor);
  expect(await client.request([a(1), a(2)])).toEqual([{ data: "changed" }, { data: "changed" }]);
  expect(interceptor).toHaveBeenCalledWith(
    [
      { params: a(1), result: { data: 1 } },
      { params: a(2), result: undefined },
    ],
    client,
    { models: [{ data: 1 }], timestamp: 5 },
  );
});

test("form data carries its params in a header, in any script", async () => {
  const requests = fakeServer(() => Response.json({ models: [{ data: "stored" }] }));
  // Raw, this name would make the fixture's `Request` throw, so the test passes only if the header
  // holds escapes.
  const params = { name: "Отчёт – 🙂.pdf" };
  const result = await makeClient().postFormData("upload", new FormData(), params);
  expect(result).toEqual({ data: "stored" });
  expect(requests[0]?.url).toBe("/models?_m=upload");
  expect(JSON.parse(requests[0]?.headers["x-zelmar-header-params"] ?? "")).toEqual(params);
  expect(requests[0]?.headers["content-type"]).toBeUndefined();
});
