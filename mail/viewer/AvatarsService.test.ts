/*
 * Checks that the avatar service asks the server once per key while an answer is pending or kept,
 * and asks again when nothing was found. A faked server records the requests, so the tests can
 * compare their bodies and their number with what the listeners were told.
 */
import { afterEach, expect, test, vi } from "vitest";
import { AvatarsService } from "./AvatarsService.ts";
import { defaultAvatarKeyGetter } from "./defaults.ts";
import { fakeModels, fakeServer } from "./models/fakeServer.fixture.ts";

const ann = { name: "Ann", email: "ann@example.com" };
const key = '"Ann" <ann@example.com>';
const avatar = { color: "#f00", monogram: "A", url: "/a.png" };

const makeService = () =>
  new AvatarsService(
    { serverUri: "/models", modelsApiConfig: { modelsQueryParameter: "_m" }, authConfig: {} },
    defaultAvatarKeyGetter,
  );

afterEach(() => void vi.unstubAllGlobals());

test("an avatar is asked for once, kept and told to every listener", async () => {
  const requests = fakeModels(() => ({
    data: { [key]: { color: "#f00", mono: "A", url: "/a.png" } },
  }));
  const service = makeService();
  // The expectation inside the listener proves the order: the avatar is already in `avatars` when
  // listeners are called.
  const added = vi.fn(() => expect(service.avatars[key]).toEqual(avatar));
  const removed = vi.fn();
  service.onAvatarAdded(added);
  // Listeners are held in a set, so adding the same one twice still gives a single call.
  service.onAvatarAdded(added);
  service.onAvatarAdded(removed);
  service.offAvatarAdded(removed);

  const asked = await Promise.all([service.getAvatar(ann), service.getAvatar(ann)]);
  expect([...asked, await service.getAvatar(ann)]).toEqual([avatar, avatar, avatar]);
  expect(requests.map(({ body }) => body)).toEqual([
    { models: [{ name: "recipients", params: { recipientsIds: [key] } }] },
  ]);
  expect([added.mock.calls.length, removed.mock.calls.length]).toEqual([1, 0]);
});

test("a search without a find gives nothing and is repeated at the next call", async () => {
  vi.useFakeTimers();
  const replies = [{ data: {} }, { error: "no" }, undefined];
  const requests = fakeServer(() => {
    // Later tries index past the end of `replies`, get `undefined` and so meet the 500 answer too.
    const result = replies[requests.length - 1];
    return result ? Response.json({ models: [result] }) : new Response("", { status: 500 });
  });
  const service = makeService();
  const added = vi.fn();
  service.onAvatarAdded(added);
  for (const _ of replies) {
    const found = service.getAvatar(ann);
    await vi.runAllTimersAsync();
    expect(await found).toBeUndefined();
  }
  // The failing server was asked three times.
  expect(requests).toHaveLength(5);
  expect(added).not.toHaveBeenCalled();
  vi.useRealTimers();
});
