import type { Contact, Externals } from "../../viewer/types.ts";
import { AvatarComponent } from "./AvatarComponent.tsx";

export const avatarKeyGetter = ({ name, email = "" }: Contact): string =>
  name ? `"${name}" <${email}>` : `<${email}>`;

/** All that the thread page lends the viewer; without a transport it asks no server. */
export const EXTERNALS: Externals = {
  components: { AvatarComponent },
  formatDate: (ts) => new Date(ts).toLocaleString(),
  uid: "",
  helpers: { getRootOfStickyIntersection() {}, scrollToMessageBodyElement() {} },
  log() {},
  avatarKeyGetter,
  avatars: {},
};
