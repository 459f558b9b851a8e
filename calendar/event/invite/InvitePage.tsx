/** All rooms of an office on one day. */
export function InvitePage() {
  return null;
}

export default InvitePage;
