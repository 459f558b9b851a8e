/*
 * Lists the work that the mail thread is timed on, with the page values and aims that belong to
 * it. Messages and newsletters are made once, when the module loads, so each run and both compared
 * pages get the same data. A row's run begins the work on a loaded page; waiting until the page
 * rests is left to the caller.
 */
import type { LoadedPage } from "../LoadedPage.ts";
import { findConversation } from "../mailbox/mailbox.ts";
import { newsletter } from "../mailbox/newsletter.ts";
import type { TemplateValues } from "../templates/fillTemplate.ts";

interface Row {
  name: string;
  values?: TemplateValues;
  /** The work that is timed, on a loaded page. */
  run(page: LoadedPage): Promise<unknown>;
  /** How many times the bare page's processor time the page may take. */
  aim?: number;
}

const toKilobytes = (text: string) => Math.round(Buffer.byteLength(text) / 1000);

const replies = findConversation("replies").messages.map(({ record }) => record);
const [first] = replies;
const club = findConversation("long").messages.map(({ record }) => record);

/**
 * Each body borrows the other fields of the first reply and gets its index as mid, so no two
 * messages of one call share it.
 */
function show(...bodies: string[]): Row["run"] {
  const messages = bodies.map((body, index) => ({ ...first, mid: String(index), body }));
  return (page) => page.call("thread.addMessages", messages, false);
}

const tenBodies = [
  ...replies.map(({ body }) => body),
  ...[8, 10, 10, 11, 11].map((stories) => newsletter(stories)),
];
const longNewsletter = newsletter(31);

export const rows: Row[] = [
  { name: "from navigation to DOMReady", run: (page) => page.view.reload() },
  {
    name: "from navigation to the first message",
    run: async (page) => {
      await page.view.reload();
      await page.call("thread.addMessages", [first], false);
    },
    aim: 1.3,
  },
  { name: `ten mails, ${toKilobytes(tenBodies.join(""))} KB`, run: show(...tenBodies), aim: 2 },
  {
    name: "200 collapsed messages",
    // The body is left out of a copy, so the messages in club keep theirs.
    run: (page) =>
      page.call(
        "thread.addMessages",
        club.map(({ body: _, ...message }) => ({ ...message, isCollapsed: true })),
        true,
      ),
  },
  { name: `a newsletter of ${toKilobytes(longNewsletter)} KB`, run: show(longNewsletter), aim: 2 },
  {
    name: `the same in the dark, ${longNewsletter.split(/<[a-z]/).length} elements`,
    values: { "dark-theme": true },
    run: show(longNewsletter),
  },
];
