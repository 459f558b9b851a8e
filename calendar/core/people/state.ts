import type { PersolithCard } from "./PersolithCard.ts";

/** Entries of the people directory by login. */
export type MemberCardState = Readonly<
  Record<string, { readonly isLoading: boolean; readonly member?: PersolithCard | undefined }>
>;
