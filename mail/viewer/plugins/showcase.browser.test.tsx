/*
 * Mounts the whole showcase and waits for its message bars to be drawn in the expected order.
 */
import { expect, test, vi } from "vitest";
import { mount } from "../../kit/mount.ts";
import { MessagePlugins } from "./showcase.tsx";

test("every bar that hosts can choose is drawn, with a pointer and without", async () => {
  const { container } = mount(<MessagePlugins />);
  const bars = () =>
    [...container.querySelectorAll(".qa-MessageViewer-Widget")].map(
      ({ className }) => /qa-MessageViewer-(\w+Bar)/.exec(className)?.[1],
    );
  const all = [
    "TranslateMessageBar",
    "DownloadMessageBar",
    "PhishingMessageBar",
    "WaitingForReplyBar",
    "DeletedMessageBar",
    "SpamMessageBar",
    "SpamReasonBar",
  ];
  // The list is expected twice because the showcase draws its messages for desktop first and then
  // for touch.
  await vi.waitFor(() => expect(bars()).toEqual([...all, ...all]));
  await vi.waitFor(() => expect(container.querySelectorAll("[role=link]")).toHaveLength(4));
});
