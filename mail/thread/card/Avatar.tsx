import type { AvatarInfo } from "../types.ts";

export interface AvatarProps {
  avatar: AvatarInfo;
  className: string;
  imageClassName: string;
  monogramClassName: string;
  label?: string | undefined;
}

export function Avatar(_props: AvatarProps) {
  return null;
}
