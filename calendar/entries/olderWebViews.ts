/*
 * Adds array, string, object and promise methods that an older browser lacks, and a ResizeObserver
 * that works by polling. It all happens on import, so code that uses these methods has to be
 * loaded afterwards. A method or class that is already there is left alone.
 */
import "../../mail/shared/queueMicrotask.ts";

/**
 * What the calendar and its libraries use and web views of 2017 lack. Imported first by each
 * program; a browser of today passes it without a change.
 */
function fill(owner: object, methods: Record<string, (...args: never[]) => unknown>): void {
  for (const [name, value] of Object.entries(methods)) {
    if (!(name in owner)) {
      // Properties defined this way aren't enumerable, so a for-in loop over an array doesn't meet
      // them.
      Object.defineProperty(owner, name, { value, configurable: true, writable: true });
    }
  }
}

function flatten(list: readonly unknown[], depth: number): unknown[] {
  const none: unknown[] = [];
  // concat itself opens one level, so recursion is needed only for deeper ones: [1, [2, [3]]]
  // gives [1, 2, [3]] at depth 1 and [1, 2, 3] at depth 2.
  return none.concat(
    ...list.map((entry) => (depth > 1 && Array.isArray(entry) ? flatten(entry, depth - 1) : entry)),
  );
}

fill(Array.prototype, {
  flat(this: unknown[], depth = 1) {
    return depth < 1 ? this.slice() : flatten(this, depth);
  },
  flatMap(this: unknown[], callback: (entry: unknown, place: number, list: unknown[]) => unknown) {
    return flatten(this.map(callback), 1);
  },
  at(this: unknown[], place: number) {
    return this[place < 0 ? this.length + place : place];
  },
});

fill(String.prototype, {
  *matchAll(this: string, pattern: RegExp) {
    // A copy keeps the caller's lastIndex untouched. The pattern needs its g flag, or exec would
    // find the first match again and again.
    const finder = new RegExp(pattern.source, pattern.flags);
    for (let match = finder.exec(this); match; match = finder.exec(this)) {
      yield match;
      // An empty match doesn't move lastIndex; without this step the loop would never end.
      finder.lastIndex += match[0] ? 0 : 1;
    }
  },
  replaceAll(this: string, pattern: string | RegExp, value: string) {
    // A string is searched for literally: "a.b" becomes /a\.b/g and doesn't match "axb".
    const all =
      typeof pattern === "string"
        ? new RegExp(pattern.replace(/[.*+?^${}()|[\]\\]/g, "\\$&"), "g")
        : pattern;
    return this.replace(all, value);
  },
  trimStart(this: string) {
    return this.replace(/^\s+/, "");
  },
  trimEnd(this: string) {
    return this.replace(/\s+$/, "");
  },
});

fill(Object, {
  fromEntries(entries: Iterable<[string, unknown]>) {
    const record: Record<string, unknown> = {};
    for (const [key, value] of entries) {
      record[key] = value;
    }
    return record;
  },
  hasOwn: (owner: object, key: string) => Object.getOwnPropertyDescriptor(owner, key) !== undefined,
});

fill(Promise, {
  // Both outcomes turn into a record, so Promise.all has no rejection to stop at.
  allSettled: (promises: Iterable<unknown>) =>
    Promise.all(
      [...promises].map((promise) =>
        Promise.resolve(promise).then(
          (value) => ({ status: "fulfilled", value }),
          (reason: unknown) => ({ status: "rejected", reason }),
        ),
      ),
    ),
});

fill(Promise.prototype, {
  // Waits for the callback, then passes on the first outcome; a callback that fails replaces it
  // with its own error.
  finally(this: Promise<unknown>, callback: () => unknown) {
    const settle = () => Promise.resolve(callback());
    return this.then(
      (value) => settle().then(() => value),
      (reason: unknown) =>
        settle().then(() => {
          throw reason;
        }),
    );
  },
});

/** Nothing tells these web views that an element has another size: it is looked up again and again. */
class SizeWatch {
  /**
   * The last size seen of each element, as "width height". The empty string equals no size, so the
   * first comparison reports a newly observed element.
   */
  private readonly sizes = new Map<Element, string>();
  private timer: number | undefined;

  constructor(private readonly onChange: (changes: object[]) => void) {}

  observe(element: Element): void {
    this.sizes.set(element, "");
    // One timer serves all elements and runs until disconnect, even when none is left.
    this.timer ??= window.setInterval(() => this.compare(), 100);
  }

  unobserve(element: Element): void {
    this.sizes.delete(element);
  }

  disconnect(): void {
    this.sizes.clear();
    window.clearInterval(this.timer);
    this.timer = undefined;
  }

  private compare(): void {
    const changes: object[] = [];
    for (const [target, last] of this.sizes) {
      const contentRect = target.getBoundingClientRect();
      const size = `${contentRect.width} ${contentRect.height}`;
      if (size !== last) {
        this.sizes.set(target, size);
        changes.push({ target, contentRect });
      }
    }
    if (changes.length > 0) {
      this.onChange(changes);
    }
  }
}

if (!("ResizeObserver" in window)) {
  Object.assign(window, { ResizeObserver: SizeWatch });
}
