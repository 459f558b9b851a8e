/*
 * Puts the page's globals in place, mounts a thread with default props that a test may override,
 * and builds messages for it. The globals are assigned once, after the imports above have been
 * evaluated, so code that reads them while it loads there doesn't see these values. Each mounted
 * thread also becomes `globalThis.thread` and takes that place from the one before.
 */
import "../kit/Theme/look.css";
import { createRef } from "react";
import { mount } from "../kit/mount.ts";
import { Thread, type ThreadProps } from "./Thread.tsx";
import type { ThreadMessage } from "./types.ts";

const names = ["folder", "labels", "to", "from", "cc", "bcc", "draft"];
Object.assign(globalThis, {
  Localizations: {
    ...Object.fromEntries(names.map((name) => [`${name}Title`, name])),
    loadMoreTitle: "Earlier",
    noAddress: "Nobody",
  },
  ThreadSettings: { longTapTimeout: 500, darkTheme: false },
  isNewBody: true,
});

/** For tests: the thread as the page starts it. */
export function mountThread(props: Partial<ThreadProps> = {}) {
  const mounted = createRef<Thread>();
  const { container } = mount(
    <Thread
      ref={mounted}
      darkTheme={false}
      smartDarken={false}
      device="phone"
      isZqbbleSelectionDisabled={false}
      hasPhishingMessage={false}
      isVoiceOverRunning={undefined}
      showKovraButton={false}
      showDownloadButton={false}
      {...props}
    />,
  );
  if (!mounted.current) {
    throw new Error("The thread didn't mount");
  }
  globalThis.thread = mounted.current;
  return { thread: mounted.current, container };
}

/** A collapsed message whose body has come. */
export function message(mid: string, fields: Partial<ThreadMessage> = {}): ThreadMessage {
  const ann = { name: "Ann Lee", email: "ann@example.com" };
  const bob = { name: "Bob Ray", email: "bob@example.com" };
  // The overrides are spread last and not merged deeply: a test that passes `fields` replaces all
  // four address lists at once.
  return {
    mid,
    body: `<p>Body ${mid}</p>`,
    timestamp: 1,
    read: false,
    isCollapsed: true,
    labels: [],
    fields: { from: [ann], to: [bob, ann], cc: [], hidden: [] },
    ...fields,
  };
}
