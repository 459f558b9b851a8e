import type { TextTable } from "./TextTable.ts";

/** Texts of one tab. They come back with it from other pages, and no other tab sees them. */
export class TabTable implements Pick<TextTable, "getKeys" | "read" | "write"> {
  constructor(private readonly prefix: string) {}

  async getKeys(): Promise<string[]> {
    return Object.keys(window.sessionStorage)
      .filter((key) => key.startsWith(this.prefix))
      .map((key) => key.slice(this.prefix.length));
  }

  async read(keys: readonly string[]): Promise<[key: string, text: string | undefined][]> {
    return keys.map((key) => [key, window.sessionStorage.getItem(this.prefix + key) ?? undefined]);
  }

  async write(texts: readonly [key: string, text: string][]): Promise<void> {
    for (const [key, text] of texts) {
      window.sessionStorage.setItem(this.prefix + key, text);
    }
  }
}
