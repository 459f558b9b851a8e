import type { AvatarComponentProps } from "../../viewer/types.ts";
import { Avatar } from "../card/Avatar.tsx";

/** The thread's avatar, as the viewer's widgets draw it. Their colours begin with "#". */
export function AvatarComponent({ url, monogram, color }: AvatarComponentProps) {
  return (
    <Avatar
      avatar={{ type: url ? "image" : "monogram", image: url, monogram, color: color?.slice(1) }}
      className="message-avatar"
      imageClassName="message-avatar__image"
      monogramClassName="message-avatar__monogram"
    />
  );
}
