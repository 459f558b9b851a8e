import { type IDBPDatabase, openDB } from "idb";
import { Session } from "../runtime/session.ts";

const TABLES = ["configs", "events", "common", "migrations"] as const;
export type Table = (typeof TABLES)[number];
type Schema = Record<Table, { key: string; value: string }>;

/** Milliseconds after which a storage that doesn't answer counts as refused: some web views forget to. */
const PATIENCE = 3000;

let opened: Promise<IDBPDatabase<Schema>> | undefined;

/** All that the calendar keeps of one user; rejects where the browser allows no storage. */
export async function openDatabase(): Promise<IDBPDatabase<Schema>> {
  opened ??= Promise.race([
    openDB<Schema>(Session.storagePrefix, 1, {
      upgrade(database) {
        for (const table of TABLES) {
          database.createObjectStore(table);
        }
      },
    }),
    new Promise<never>((_, reject) => {
      setTimeout(() => reject(new Error("The storage doesn't answer")), PATIENCE);
    }),
  ]);
  return opened;
}
