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
    const { store, done } = (await openDatabase()).transaction(this.name, "readwrite");
    await Promise.all([...texts.map(([key, text]) => store.put(text, this.prefix + key)), done]);
  }
}
