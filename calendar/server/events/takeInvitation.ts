/** What the user has answered to an invitation before the calendar opened. */
export interface InvitationAnswer {
  decision?: string;
  error?: unknown;
}

/** Reads a cookie that tells of it, and removes it first: one that can't be read is told of never again. */
export function takeInvitation(cookie: string): InvitationAnswer | undefined {
  const found = document.cookie.split("; ").find((text) => text.startsWith(`${cookie}=`));
  if (found === undefined) {
    return undefined;
  }
  // biome-ignore lint/suspicious/noDocumentCookie: older web views have no other way
  document.cookie = `${cookie}=; path=/; max-age=0`;
  return Object(JSON.parse(decodeURIComponent(found.slice(cookie.length + 1))));
}
