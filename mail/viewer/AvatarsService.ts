import type { AvatarData, Contact } from "./types.ts";

export interface AvatarsService {
  getAvatar(contact: Contact): Promise<AvatarData | undefined>;
}
