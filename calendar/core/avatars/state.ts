import type { Map as ImmutableMap } from "immutable";

/** Addresses of pictures by the people's e-mail addresses. */
export type AvatarsState = ImmutableMap<string, string>;
