import { appHistory } from "./appHistory.ts";

/** A key that comes several times has a list. */
export type Query = Partial<Record<string, string | string[]>>;

type Value = string | number | boolean | null | undefined;
/** What has no value is left out. */
export type QueryValues = Partial<Record<string, Value | readonly Value[]>>;

export function parseQuery(search: string): Query {
  const params = new URLSearchParams(search);
  return Object.fromEntries(
    [...new Set(params.keys())].map((name) => {
      const [first = "", ...others] = params.getAll(name);
      return [name, others.length > 0 ? [first, ...others] : first];
    }),
  );
}

/** "?a=1&b=2" with sorted keys, so that equal queries are equal texts; the empty text for none. */
export function toSearch(query: QueryValues): string {
  const params = new URLSearchParams();
  for (const name of Object.keys(query).sort()) {
    for (const value of [query[name]].flat()) {
      if (value !== undefined && value !== null) {
        params.append(name, String(value));
      }
    }
  }
  const text = params.toString();
  return text && `?${text}`;
}

const toRecord = (name: string | QueryValues, value?: Value): QueryValues =>
  typeof name === "string" ? { [name]: value } : name;

/** The query of the page's address. */
export const queryParams = {
  getAll: (): Query => parseQuery(appHistory.location.search),

  get: (name: string): string | undefined =>
    new URLSearchParams(appHistory.location.search).get(name) ?? undefined,

  getList: (name: string): string[] => new URLSearchParams(appHistory.location.search).getAll(name),

  /** Changes the address alone: nobody who follows it is told. */
  update(name: string | QueryValues, value?: Value): void {
    appHistory.writeQuery(toSearch({ ...queryParams.getAll(), ...toRecord(name, value) }));
  },

  /** The same way. */
  drop: (name: string): void => queryParams.update(name, undefined),

  /** A new entry with this query only. */
  set(name: string | QueryValues, value?: Value): void {
    appHistory.push({ search: toSearch(toRecord(name, value)) });
  },
};
