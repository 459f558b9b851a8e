/*
 * Mounts the strip of attachments in a real browser and checks what it reports to the native side
 * through a mocked mail.onEvent. Widths are fixed, as the previews that are asked for follow from
 * the visible part of the row. Mounting a strip with files already sends a preview request, so
 * cases about other events clear the mock after mounting.
 */
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { page } from "vitest/browser";
import { mount } from "../../kit/mount.ts";
import "../../shared/pageScripts.ts";
import { VisualContext } from "../contexts.ts";
import type { ThreadAttachment } from "../types.ts";
import { Attachments, type AttachmentsProps } from "./Attachments.tsx";

const onEvent = vi.fn();
const visual = { darkTheme: false, isVoiceOverRunning: false, smartDarken: false };

// The mock is shared by the cases and therefore cleared before each one, while the global bridge
// is taken away again after it.
beforeEach(async () => {
  await page.viewport(390, 700);
  onEvent.mockClear();
  globalThis.mail = { onEvent, makeMobileRequest() {}, getProxiedJsParams: () => "[]" };
  onTestFinished(() => {
    globalThis.mail = undefined;
  });
});

/**
 * The hid is the index as a string, so the expected lists of ids can be read as positions in the
 * row.
 */
const files = (count: number): ThreadAttachment[] =>
  Array.from({ length: count }, (_, hid) => ({ hid: String(hid), name: `File ${hid}` }));

/**
 * The given props come last and overrule the defaults. Switching "save" off hides only the button
 * for saving, as showDownloadButton stays true.
 */
function strip(
  props: Partial<AttachmentsProps>,
  switches: { save?: boolean; speak?: boolean } = {},
) {
  const { save = true, speak = false } = switches;
  const context = { showKovraButton: save, showDownloadButton: true, isVoiceOverRunning: speak };
  return (
    <VisualContext.Provider value={{ ...visual, ...context }}>
      <div style={{ width: 360 }}>
        <Attachments
          mid="m"
          attachments={[]}
          attachmentsSize="2 MB"
          attachmentsCount={3}
          isLoading={false}
          {...props}
        />
      </div>
    </VisualContext.Provider>
  );
}

/**
 * Throws with the selector in the message, which tells more than a failure on null later on.
 */
function find(container: Element, selector: string): HTMLElement {
  const element = container.querySelector<HTMLElement>(selector);
  if (!element) {
    throw new Error(`No ${selector}`);
  }
  return element;
}

const previews = () => onEvent.mock.calls.filter(([name]) => name === "attachment.preview");

it("asks once for the previews near the visible part, also of attachments that come later", () => {
  // Starts without attachments, when nothing is drawn at all, so the row and its watcher have to
  // come with the later drawing.
  const { container, draw } = mount(strip({}));
  expect(container.textContent).toBe("");

  const attachments = files(20);
  draw(strip({ attachments }));
  // With a row 360 wide, a tile counts as near if it starts before 360 + 180 = 540. The fifth
  // starts at 480 and is asked for; the sixth, at 600, is not.
  expect(previews()).toEqual([["attachment.preview", ["m", "0", "1", "2", "3", "4"]]]);

  // Neither a resize nor a row that goes away and comes back may ask again for the same attachment
  // objects.
  window.dispatchEvent(new Event("resize"));
  draw(strip({ attachments: [] }));
  draw(strip({ attachments }));
  expect(previews()).toHaveLength(1);
});

it("waits for the row to slow down", async () => {
  const { container } = mount(strip({ attachments: files(40) }));
  // Forgets the request for the first tiles, which mounting has already sent.
  onEvent.mockClear();
  const row = find(container, ".items");
  // Ten moves to offset 2000, close enough together to count as one movement. No request may go
  // out before it ends.
  for (let offset = 200; offset <= 2000; offset += 200) {
    row.scrollLeft = offset;
    await new Promise((done) => row.addEventListener("scroll", done, { once: true }));
    // Each move is measured before the next one.
    await new Promise((done) => setTimeout(done, 15));
  }
  expect(previews()).toEqual([]);
  await expect.poll(previews).toHaveLength(1);
  // Tile 15 is estimated to end at 1800 + 120 + 17 * 8 = 2056, past the offset of 2000, while tile
  // 14 ends at 1928. On the other side the limit is 2000 + 360 + 180 = 2540: tile 21 starts at
  // 2520, tile 22 at 2640. What the row passed on the way is not asked for.
  expect(previews()[0]?.[1]).toEqual(["m", "15", "16", "17", "18", "19", "20", "21"]);
});

it("reports a tapped tile with its place, unless it is busy", () => {
  const [file, busy] = files(2).map((each) => ({ ...each, mimeType: "text/plain" }));
  const onCardClick = vi.fn();
  const { container } = mount(
    // biome-ignore lint/a11y: stands for the card around the strip
    <div onClick={onCardClick}>
      {strip({
        attachments: [
          { ...file, hid: "a" },
          { ...busy, hid: "b", loader: true },
        ],
      })}
    </div>,
  );
  onEvent.mockClear();
  // Tile ids are the mid followed by the hid, hence "ma" and "mb". Only the first tap may be
  // reported.
  find(container, "#ma").click();
  find(container, "#mb").click();
  const { top, right, bottom, left } = find(container, "#ma").getBoundingClientRect();
  expect([right - left, bottom - top]).toEqual([120, 88]);
  expect(onEvent.mock.calls).toEqual([
    ["attachment.tapped", ["image", "m", "a", top, right, bottom, left, "text/plain"]],
  ]);
  // Holds for the busy tile too: its tap is dropped without opening the card.
  expect(onCardClick).not.toHaveBeenCalled();
});

it("saves and downloads all, but doesn't save twice", () => {
  const attachments = files(1);
  const { container, draw } = mount(strip({ attachments }));
  onEvent.mockClear();
  find(container, ".is-download").click();
  find(container, ".is-kovra").click();
  // The flag only blocks saving. Of the two clicks that follow, the one on the saving button adds
  // nothing and the download is reported again, which makes three events in all.
  draw(strip({ attachments, isLoading: true }));
  find(container, ".is-kovra.is-loading").click();
  find(container, ".is-download").click();
  expect(onEvent.mock.calls).toEqual([
    ["attachments.download.all", ["m"]],
    ["attachments.save.kovra.all", ["m"]],
    ["attachments.download.all", ["m"]],
  ]);
  draw(strip({ attachments }, { save: false }));
  expect(container.querySelectorAll(".link")).toHaveLength(1);
});

// The count may be a number or text that is already worded. A missing part takes its comma along,
// and the strip keeps its height of 144 even with an empty header.
it.each([
  [3, "2 MB", "3, 2 MB"],
  ["3 files", undefined, "3 files"],
  [undefined, "2 MB", "2 MB"],
  [undefined, undefined, ""],
])("words the header for %s and %s", (attachmentsCount, attachmentsSize, text) => {
  const { container } = mount(strip({ attachments: files(1), attachmentsCount, attachmentsSize }));
  expect(find(container, ".header").textContent).toBe(text);
  expect(find(container, ".message-attachments").offsetHeight).toBe(144);
});

it("speaks of a tile by name and size", () => {
  const attachments = [
    { hid: "a", name: "Report.pdf", size: "2 MB" },
    { hid: "b", name: "Plan" },
  ];
  const { container, draw } = mount(strip({ attachments }));
  const labels = () =>
    Array.from(container.querySelectorAll(".message-attachment"), (tile) => tile.ariaLabel);
  // Without a screen reader both tiles carry the same fixed name for automation; name and size are
  // only used when one runs.
  expect(labels()).toEqual(["WEMU_ReactMessageAttachment", "WEMU_ReactMessageAttachment"]);
  draw(strip({ attachments }, { speak: true }));
  expect(labels()).toEqual(["Report.pdf, 2 MB", "Plan"]);
});
