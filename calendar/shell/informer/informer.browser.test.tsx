/*
 * Mounts the informer in a real page with a stubbed fetch, and checks what it draws and what it
 * leaves in localStorage. The tests share one manifest object, which the stub reads at each
 * request, so a test changes it before drawing, or while the informer runs, to steer the next
 * answer. Calling draw again renders into the same root, so the mounted component gets new props
 * instead of starting from nothing.
 */
import { createRoot, type Root } from "react-dom/client";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import InformerContainer from "./InformerContainer.tsx";
import type { Manifest, Note } from "./manifest.ts";

/**
 * The spread comes last, so a test's fields win over these defaults. A nested field such as text
 * is replaced whole, not merged.
 */
const makeNote = (id: string, fields: Partial<Note> = {}): Note => ({
  id,
  currentInformerTimeout: 60,
  title: { en: `Title ${id}` },
  text: { en: `Text ${id}` },
  button: { text: { en: "Got it" } },
  iconUrl: "data:,",
  ...fields,
});

let manifest: Manifest;
let root: Root;
let container: HTMLElement;

beforeEach(() => {
  localStorage.clear();
  // Both waits are zero, so that a note may come at once. The keyEpoch of 1 is what makes the
  // storage key informers_1, which the tests below spell out.
  manifest = { keyEpoch: 1, beforeShowTimeout: 0, informerInterval: 0, informers: [makeNote("a")] };
  // Manifest is read and turned into text at each call, so later changes reach only later answers.
  vi.stubGlobal("fetch", async () => Response.json({ result: manifest }));
  container = document.createElement("div");
  document.body.append(container);
  root = createRoot(container);
});
afterEach(() => {
  root.unmount();
  container.remove();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const draw = (props = {}) =>
  root.render(<InformerContainer route="/r" node="/n" lang="en" {...props} />);
const readState = () => JSON.parse(localStorage.getItem("informers_1") ?? "{}").informers ?? {};
const waitForText = (text: string) =>
  vi.waitFor(() => expect(container.textContent).toContain(text));
/**
 * A test that expects nothing to appear has no change to wait for, so it gives the request and the
 * drawing some real time instead.
 */
const pause = () => new Promise((resolve) => setTimeout(resolve, 50));

it("shows a note, remembers that it was closed, and goes on to the next", async () => {
  const onClose = vi.fn();
  draw({ onClose });
  await waitForText("Text a");
  // The answer that brought a is already text, so b can only come from a request made after this
  // line.
  manifest.informers.push(makeNote("b"));
  container.querySelector<HTMLElement>("button:not([aria-label])")?.click();
  await waitForText("Text b");
  expect(onClose.mock.calls).toEqual([["a"]]);
  // A partial match, because lastShow may stand beside these and changes with the clock. The empty
  // object still demands that b has an entry.
  expect(readState()).toMatchObject({ a: { isClosed: true }, b: {} });
});

it("keeps quiet about notes that are locked or closed", async () => {
  manifest.informers.push(makeNote("b"));
  // Each note is held back for its own reason: a by the stored state, b by the prop.
  localStorage.setItem("informers_1", '{"informers":{"a":{"isClosed":true}}}');
  draw({ lockedInformers: ["b"] });
  await pause();
  expect(container.textContent).toBe("");
});

it("waits until the last note is long enough ago, and never shows what an ended wait had in mind", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  // In minutes, this is 30 days, or 2,592,000,000 ms. A browser's setTimeout holds at most
  // 2,147,483,647 ms, and a single timer of the full length would fire at once.
  manifest.informerInterval = 43_200;
  // The note old is not in the manifest, yet it counts: getSlotWait takes the latest lastShow of
  // all stored notes.
  localStorage.setItem("informers_1", `{"informers":{"old":{"lastShow":${Date.now()}}}}`);
  draw({ lockedInformers: [] });
  await vi.advanceTimersByTimeAsync(1000);
  const waiting = readState();
  // Another path: the old wait must not take the next one's turn.
  draw({ lockedInformers: [] });
  // With the second before it, this makes 29 days and one second, still short of the 30. The day
  // added further down carries the clock past them.
  await vi.advanceTimersByTimeAsync(29 * 86_400_000);
  // An unchanged state shows that no note was on screen even for a moment, as that would have
  // written its lastShow.
  expect(readState()).toEqual(waiting);
  expect(container.textContent).toBe("");
  await vi.advanceTimersByTimeAsync(86_400_000);
  await waitForText("Text a");
});

it("draws the dialect with its elements, but runs nothing", async () => {
  const en =
    '**bold** <img src=x onerror="window.hacked = 1"><iframe src="https://evil.example"></iframe>' +
    '<svg><animate attributeName="visibility" /><animate attributeName="x" /></svg>';
  manifest.informers = [makeNote("a", { qvd: true, text: { en } })];
  draw();
  // The dialect is loaded with its first text.
  await vi.waitFor(() => expect(container.querySelector(".qvd strong")).not.toBe(null), 5000);
  // Without a picture the chain would give undefined and fail against null, so this also proves
  // that the img itself has stayed.
  expect(container.querySelector(".qvd img")?.getAttribute("onerror")).toBe(null);
  expect(container.querySelector("iframe")).toBe(null);
  // Of the two animations only the one on visibility gets past the hook in renderQvd.
  expect(container.querySelectorAll("animate").length).toBe(1);
  expect(Reflect.get(window, "hacked")).toBe(undefined);
});

it("shows a text that the dialect can't read as it is", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  // The head of the text opens a list and never closes it, so it is not valid YAML.
  manifest.informers = [makeNote("a", { qvd: true, text: { en: "---\na: [\n---\nplain" } })];
  draw();
  await waitForText("plain");
  // The plain text may be on screen before the dialect's code has come and failed. The pause
  // leaves time for that, and the title then shows that the note has outlived it.
  await pause();
  expect(container.textContent).toContain("Title a");
});
