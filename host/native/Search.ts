/*
 * Answers what is typed in the native search field with a list of suggestions: earlier searches
 * while the field is blank, otherwise matching contacts followed by matching subjects. The id of a
 * tapped suggestion comes back from the page and becomes the newest earlier search, so it leads
 * the next blank list. Avatars follow the list in calls of their own.
 */
import type { ThreadRecipient } from "../../mail/thread/types.ts";
import type { Conversation } from "../mailbox/letter.ts";
import type { Phone } from "./Phone.ts";

const AVATAR_LOADING = 350;
const MOST_OF_A_KIND = 6;

/** The mail search: the native side finds suggestions, the page shows them. An id is what to search. */
export class Search {
  private earlier = ["piano", "invoice", "train tickets"];

  constructor(
    private readonly phone: Phone,
    private readonly mailbox: Conversation[],
  ) {}

  readonly native = {
    onEvent: (message: string, [id]: unknown[]) => {
      if (message === "DOMReady") {
        this.onSearch("");
      } else if (message === "suggest.item.click") {
        this.start(String(id));
      }
    },
  };

  readonly onSearch = (typed: string): void => {
    const wanted = typed.trim();
    if (!wanted) {
      // Nothing is wanted here, so these items carry empty highlights.
      this.send(this.earlier.map((text) => toItem("history", text, { show_text: text }, "")));
      return;
    }
    const contacts = this.people()
      .filter(({ name = "", email }) => find(name, wanted) || find(email, wanted))
      .slice(0, MOST_OF_A_KIND);
    const subjects = this.mailbox
      .filter(({ subject }) => find(subject, wanted))
      .slice(0, MOST_OF_A_KIND);
    this.send([
      ...contacts.map(({ name, email }) =>
        toItem("contact", email, { display_name: name || email, email }, wanted),
      ),
      ...subjects.map(({ subject, messages: { length } }) => ({
        ...toItem("subject", subject, { show_text: subject }, wanted),
        mail_count_localized: length === 1 ? "1 message" : `${length} messages`,
      })),
    ]);
    // The email is also the id under which the contact was sent, which ties the avatar to its
    // item.
    setTimeout(() => {
      for (const { email, avatar } of contacts) {
        this.phone.call("suggest.setAvatar", email, avatar);
      }
    }, AVATAR_LOADING);
  };

  private start(text: string): void {
    // A repeated search moves to the front instead of appearing twice: after “invoice” the list is
    // invoice, piano, train tickets.
    this.earlier = [text, ...this.earlier.filter((each) => each !== text)];
    this.phone.notify(`Searches for ${text}`);
  }

  private send(items: unknown[]): void {
    this.phone.call("suggest.setData", items);
  }

  private people(): ThreadRecipient[] {
    const people = new Map<string, ThreadRecipient>();
    for (const { record } of this.mailbox.flatMap(({ messages }) => messages)) {
      const { from, to, cc } = record.fields;
      for (const person of [...from, ...to, ...cc]) {
        // A person met again keeps the first place in the order but takes the latest record, and
        // that record's avatar decides whether the person is listed at all.
        people.set(person.email, person);
      }
    }
    return [...people.values()].filter(({ avatar }) => avatar);
  }
}

/**
 * Each text gets its own entry in the highlights. A contact found by its email alone has an empty
 * list for the name.
 */
function toItem(target: string, id: string, texts: Record<string, string>, wanted: string) {
  const highlights = Object.entries(texts).map(([field, text]) => [
    field,
    find(text, wanted) ?? [],
  ]);
  return { id, target, ...texts, highlights: Object.fromEntries(highlights) };
}

/** Where the text holds what is wanted, if it does. */
function find(text: string, wanted: string): [{ s: number; e: number }] | undefined {
  // The end is exclusive: “tick” in “Train tickets” gives s 6 and e 10. An empty search would
  // match at 0, so the next line rules it out.
  const s = text.toLowerCase().indexOf(wanted.toLowerCase());
  return wanted && s >= 0 ? [{ s, e: s + wanted.length }] : undefined;
}
