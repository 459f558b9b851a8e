import { delay } from "es-toolkit";
import type { EventMember } from "../../core/events/EventData.ts";
import { getNames, pickMembers, removeNames, toQuery } from "./typedNames.ts";

export type TypingError = "memberUnableAdd" | "memberAlreadyAdded" | "defaultError";

interface Owner {
  /** Gives nothing when nobody could be asked. */
  find: (query: string, take: (found: EventMember[] | null) => Promise<void>) => void;
  isIncluded: (email: string) => boolean;
  add: (people: readonly EventMember[]) => void;
  show: (text: string, error: TypingError | null) => void;
}

/** Names that are being looked up. */
interface Search {
  names: readonly string[];
  /** Whoever pressed it is told when it adds nobody. */
  isByEnter: boolean;
  /** The input holds them no more: those who don't become people return to it. */
  isTaken: boolean;
}

/**
 * The text of an input for people. Names in it are looked up while the user types on, and those that
 * are found leave it.
 */
export class TypedMembers {
  private text = "";
  private searches: readonly Search[] = [];

  constructor(private readonly owner: Owner) {}

  readonly write = (text: string, error: TypingError | null = null): void => {
    this.text = text;
    // Whom the user has taken out of the text again he doesn't mean.
    this.searches = this.searches.filter(
      ({ names, isTaken }) => isTaken || removeNames(text, names) !== text,
    );
    this.owner.show(text, error);
  };

  /** Looks up what is not being looked up already. */
  readonly commit = ({ isByEnter = false } = {}): void => {
    const running = this.searches.filter(({ isTaken }) => !isTaken);
    const rest = removeNames(
      this.text,
      running.flatMap(({ names }) => names),
    );
    if (getNames(rest).length > 0) {
      this.search(rest, { isByEnter, isTaken: false });
    } else if (isByEnter) {
      for (const search of running) {
        search.isByEnter = true;
      }
    }
  };

  /** Empties the input. */
  readonly leave = (): void => {
    this.commit();
    for (const search of this.searches) {
      search.isTaken = true;
    }
    this.write("");
  };

  readonly choose = (email: string): void =>
    this.search(email, { isByEnter: false, isTaken: true });

  /** The form is gone, and the next one may bear its name. */
  readonly end = (): void => {
    this.searches = [];
  };

  private search(text: string, how: Omit<Search, "names">): void {
    const search = { names: getNames(text), ...how };
    this.searches = [...this.searches, search];
    this.owner.find(toQuery(text), async (found) => {
      // A remembered answer is here before the character of the very key that asked.
      await delay(0);
      if (this.searches.includes(search)) {
        this.searches = this.searches.filter((each) => each !== search);
        this.take(search, found);
      }
    });
  }

  private take({ names, isByEnter, isTaken }: Search, found: EventMember[] | null): void {
    if (!found) {
      if (isTaken || isByEnter) {
        this.write(isTaken ? joinNames(names, this.text) : this.text, "defaultError");
      }
      return;
    }
    const { added, unknown } = pickMembers(names, found, this.owner.isIncluded);
    if (added.length > 0) {
      this.owner.add(added);
    }
    const error = getError(added, unknown);
    if (isTaken && unknown.length > 0) {
      this.write(joinNames(unknown, this.text), error);
    } else if (!isTaken && (added.length > 0 || isByEnter)) {
      const text = added.length > 0 ? joinNames(unknown, removeNames(this.text, names)) : this.text;
      this.write(text, isByEnter ? error : null);
    }
  }
}

function getError(added: readonly EventMember[], unknown: readonly string[]): TypingError | null {
  if (unknown.length > 0) {
    return "memberUnableAdd";
  }
  return added.length > 0 ? null : "memberAlreadyAdded";
}

const joinNames = (names: readonly string[], text: string): string =>
  [...names, text].filter(Boolean).join(", ");
