/** Address of one of the mailbox's pictures; the host and the page tests serve them. */
export function picture(name: string): string {
  return `/mailbox/pictures/${name}.svg`;
}
