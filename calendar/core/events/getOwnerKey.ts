import { Session } from "../runtime/session.ts";

/** Names whose events an index keeps under it: the user's own without a login. */
export const getOwnerKey = (login?: string | null): string => login || Session.login || "";
