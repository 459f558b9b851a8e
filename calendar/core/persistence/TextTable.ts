import { openDatabase, type Table } from "./database.ts";

/** Texts of one table of the database whose keys begin with a prefix. Callers leave it out. */
export class TextTable {
  constructor(
    private readonly name: Table,
    private readonly prefix: string,
  ) {}

  async getKeys(): Promise<string[]> {
    const range = IDBKeyRange.bound(this.prefix, `${this.prefix}\uFFFF`);
    const keys = await (await openDatabase()).getAllKeys(this.name, range);
    return keys.map((key) => key.slice(this.prefix.length));
  }

  async read(keys: readonly string[]): Promise<[key: string, text: string | undefined][]> {
    const { store } = (await openDatabase()).transaction(this.name);
    return Promise.all(keys.map(async (key) => [key, await store.get(this.prefix + key)]));
  }

  /** All or nothing. */
  async write(texts: readonly [key: string, text: string][]): Promise<void> {
    const transaction = (await openDatabase()).transaction(this.name, "readwrite");
    const puts = texts.map(([key, text]) => transaction.store.put(text, this.prefix + key));
    // Some browsers freeze a page that the user leaves: what it hadn't ended would lock the table for
    // all pages to come. Old ones end it only by themselves.
    transaction.commit?.();
    await Promise.all([...puts, transaction.done]);
  }
}
