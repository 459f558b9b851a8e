import { getDueNotes, getSlotWait, readState, writeNoteState } from "./displayState.ts";
import type { Manifest, Note } from "./manifest.ts";

export interface InformerParams {
  /** Where the notes come from, a path of the page's own host. */
  route: string;
  node: string;
  lang: string;
  /** Ids of notes that are not shown. */
  lockedInformers: readonly string[];
}

export interface ShownNote {
  keyEpoch: Manifest["keyEpoch"];
  informer: Note;
}

const SECOND = 1000;
/** Browsers count no longer wait than 24 days. */
const LONGEST_WAIT = 24 * 60 * 60 * SECOND;

function debug(message: string): void {
  try {
    if (localStorage.getItem("LOG_LEVEL") === "debug") {
      console.debug(`[Informer] ${message}`);
    }
  } catch {
    // Notes are shown without a storage, too.
  }
}

const pickRandom = <Item>(items: readonly Item[]) =>
  items[Math.floor(Math.random() * items.length)];

/** Decides which note is shown and when; all tabs share what was shown through the storage. */
export class InformerManager {
  private shows: Promise<unknown> = Promise.resolve();
  private firstWait: Promise<void> | undefined;
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private refreshTimer: ReturnType<typeof setInterval> | undefined;
  private isEnded = false;

  constructor(readonly params: InformerParams) {}

  async fetchManifest(): Promise<Manifest> {
    const { route, node, lang } = this.params;
    const reply = await fetch(`${route}/informer?node=${node}&lang=${lang}`);
    const { result }: { result: Manifest } = await reply.json();
    return result;
  }

  /** The next note, once its time has come; nothing when there is none. */
  showInformer(): Promise<ShownNote | undefined> {
    const show = this.shows.then(() => this.findNote());
    this.shows = show.catch(() => {});
    return show;
  }

  hideInformer({ keyEpoch, informer }: ShownNote): void {
    clearInterval(this.refreshTimer);
    writeNoteState(keyEpoch, informer.id, { isClosed: true, lastShow: Date.now() });
  }

  /** Ends it: what still waits here neither shows nor writes anything. */
  clear(): void {
    this.isEnded = true;
    clearInterval(this.refreshTimer);
    this.timers.forEach(clearTimeout);
  }

  private async findNote(): Promise<ShownNote | undefined> {
    const manifest = await this.fetchManifest();
    const { keyEpoch, beforeShowTimeout } = manifest;
    this.firstWait ??= this.waitFirst(SECOND * (Number(beforeShowTimeout) || 0));
    await this.firstWait;
    const due = await this.waitForDueNotes(manifest);
    const informer = pickRandom(due.filter(({ id }) => !this.params.lockedInformers.includes(id)));
    if (!informer || this.isEnded) {
      return undefined;
    }
    const refresh = () => writeNoteState(keyEpoch, informer.id, { lastShow: Date.now() });
    refresh();
    this.refreshTimer = setInterval(refresh, SECOND);
    return { keyEpoch, informer };
  }

  private async waitForDueNotes(manifest: Manifest): Promise<Note[]> {
    const { keyEpoch, informerInterval, informers } = manifest;
    while (!this.isEnded) {
      const slotWait = getSlotWait(readState(keyEpoch), informerInterval, Date.now());
      if (slotWait > 0) {
        debug(`Wait for informer slot ${slotWait}ms`);
        await this.wait(slotWait);
        continue;
      }
      debug("Got informer slot");
      const { due, wait } = getDueNotes(readState(keyEpoch), informers, Date.now());
      if (wait === undefined) {
        debug(due.length > 0 ? `Got ${due.length} actual informers` : "No actual informers.");
        return due;
      }
      // Tabs that wait for the same moment must not meet there.
      const dueWait = wait + SECOND + Math.floor(Math.random() * (4 * SECOND + 1));
      debug(`Wait for actual informer ${dueWait}ms`);
      await this.wait(dueWait);
    }
    return [];
  }

  private async waitFirst(milliseconds: number): Promise<void> {
    debug(`Wait first show timeout ${milliseconds}ms`);
    for (let left = milliseconds; left > 0; left -= LONGEST_WAIT) {
      await this.wait(left);
    }
  }

  /** A day at the most: whoever waits looks again. */
  private wait(milliseconds: number): Promise<void> {
    return new Promise((resolve) => {
      if (this.isEnded) {
        return;
      }
      const timer = setTimeout(
        () => {
          this.timers.delete(timer);
          resolve();
        },
        Math.min(milliseconds, LONGEST_WAIT),
      );
      this.timers.add(timer);
    });
  }
}
