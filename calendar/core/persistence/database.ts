import { type IDBPDatabase, openDB } from "idb";
import { Session } from "../runtime/session.ts";

const TABLES = ["configs", "events", "common", "migrations"] as const;
export type Table = (typeof TABLES)[number];
type Schema = Record<Table, { key: string; value: string }>;

let opened: Promise<IDBPDatabase<Schema>> | undefined;

/** All that the calendar keeps of one user; rejects where the browser allows no storage. */
export async function openDatabase(): Promise<IDBPDatabase<Schema>> {
  opened ??= openDB<Schema>(Session.storagePrefix, 1, {
    upgrade(database) {
      for (const table of TABLES) {
        database.createObjectStore(table);
      }
    },
  });
  return opened;
}
